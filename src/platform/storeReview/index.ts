import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The system decides whether its prompt appears. Browsers have none. */
export async function askForStoreReview(): Promise<void> {
  if (await isAvailableAsync()) await requestReview();
}
