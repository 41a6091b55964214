export const AnalyticsEventTag = {
  PUSH_NOTIFICATION_PRESSED: 'Push Notification Pressed',
  BUTTON_PRESSED: 'Button Pressed',
  BUTTON_LONG_PRESSED: 'Button Long Pressed',
  IMAGE_DRAG: 'Image Drag',
  IMAGE_ACTION: 'Image Action',
  PRESENTATION_ACTION: 'Presentation Action',
  IMAGE_EDITOR: 'Image Editor',
  EDITOR: 'Editor',
  OFFER: 'Offer',
  CROSS_SELLING: 'Cross Selling',
  MY_PROJECTS: 'My Projects',
  SUBMIT_ORDER: 'Submit Order',
  CART: 'Cart',
  UPLOAD: 'Upload',
  PAYMENT: 'Payment',
  GALLERY: 'Gallery',
  SMART: 'Smart',
} as const;

export type AnalyticsEventTag = (typeof AnalyticsEventTag)[keyof typeof AnalyticsEventTag];
