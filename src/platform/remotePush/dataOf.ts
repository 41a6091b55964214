import { isRecord } from '@/common/isRecord';
import type { DataMessage } from './types';

/** The message's data record. Systems wrap it differently: as it is, or as JSON text under "dataString". */
export function dataOf(payload: unknown): DataMessage['data'] {
  const data = isRecord(payload) ? payload['data'] : undefined;
  if (!isRecord(data)) return undefined;
  const text = data['dataString'];
  if (typeof text !== 'string') return data as Record<string, string>;
  try {
    const parsed: unknown = JSON.parse(text);
    return isRecord(parsed) ? (parsed as Record<string, string>) : undefined;
  } catch {
    return undefined;
  }
}
