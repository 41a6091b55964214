import { endStandstill, type Send } from '@/common/endStandstill';
import { toError } from '@/common/toError';

/** Says of every failure whether it followed a standstill, in the words that `UploadFile` promises. */
export async function sendFile<Answer>(send: Send<Answer>): Promise<Answer> {
  try {
    return await endStandstill(send);
  } catch (error) {
    const { message, code } = toError(error) as Error & { readonly code?: string };
    throw new Error(`Code=${code === 'ECONNABORTED' ? -1001 : -1005} ${message}`, { cause: error });
  }
}
