/** The codes of the shop back end's refusals. */
export const AuthErrorCode = {
  PASSWORD_VALIDATION_FAILED: 1000,
  USER_DOES_NOT_EXIST_OR_WRONG_PASSWORD: 2000,
  EMAIL_ALREADY_EXISTS: 2001,
} as const;
