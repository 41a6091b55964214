/** The app's own templates, by the names that product families use. */
export const TemplateComponentName = {
  THEME_SELECTOR: 'yolMobileThemeSelector',
  SELECTOR: 'yolMobileSelector',
  /** Each print has its own value. */
  SLIDE_ATTRIBUTE_SELECTOR: 'yolMobileSlideAttributeSelector',
  STARTING_MONTH_SELECTOR: 'yolMobileStartingMonthSelector',
} as const;

export type TemplateComponentName = (typeof TemplateComponentName)[keyof typeof TemplateComponentName];
