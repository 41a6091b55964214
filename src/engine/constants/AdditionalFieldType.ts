export const AdditionalFieldType = {
  SIMPLE_TEXT: 0,
  FORMATED_TEXT: 1,
  IMAGE: 2,
  JSON: 3,
} as const;

export type AdditionalFieldType = (typeof AdditionalFieldType)[keyof typeof AdditionalFieldType];
