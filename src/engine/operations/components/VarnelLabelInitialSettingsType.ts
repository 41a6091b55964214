/** Where the first look of a new text comes from. */
export const VarnelLabelInitialSettingsType = {
  DEFAULT: 'default',
  PRESET: 'preset',
  HISTORY_AWARE_TEXT: 'historyAwareText',
  STYLE_AUTOMATION: 'styleAutomation',
  THEME_AWARE_TEXT: 'themeAwareText',
} as const;

export type VarnelLabelInitialSettingsType =
  (typeof VarnelLabelInitialSettingsType)[keyof typeof VarnelLabelInitialSettingsType];
