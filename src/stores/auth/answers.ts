import { anything, type Infer, number, object, string } from '@/common/schema';

const tokenFields = { accessToken: string, refreshToken: string, tokenType: string, expiresIn: number.optional() };

export const TokenSchema = object(tokenFields);

export const ProviderTokenSchema = object({
  ...tokenFields,
  /** Says something when the account was just created. */
  registrationAction: anything,
});

export type TokenAnswer = Infer<typeof TokenSchema>;

/** Of the editor back end. */
export const SessionSchema = object({ sessionId: string.or(null) }).orNothing();
