export const SlideCompState = {
  NORMAL: 'normal',
  LOCKED: 'locked',
  PROMPT: 'prompt',
} as const;

export type SlideCompState = (typeof SlideCompState)[keyof typeof SlideCompState];
