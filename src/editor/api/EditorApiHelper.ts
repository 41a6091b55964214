import { Utilities } from '@/common/Utilities';
import { type HttpClient, type HttpRequest, isHttpClientError } from '@/platform/http';

const retries = 3;
const retriedCodes = ['ECONNABORTED', 'ECONNRESET', 'ECONNREFUSED', 'ETIMEDOUT', 'ERR_NETWORK', 'ERR_BAD_RESPONSE'];
/** Before the first repetition, in milliseconds. Later ones wait longer, yet a start without a network stays short. */
const firstDelay = 100;

interface RepeatedRequest extends HttpRequest {
  /** How often it was sent again. The HTTP client copies its requests, so the count travels with them. */
  repetitions?: number;
}

export const EditorApiHelper = {
  /** In milliseconds. */
  timeout: 180_000,

  /** Sends a request again when no answer came at all; an answer stands, whatever its status. */
  retryWithoutAnswer(client: HttpClient): void {
    client.interceptors.response.use(undefined, async (error: unknown) => {
      if (!isHttpClientError(error) || !error.config || error.response) throw error;
      const request: RepeatedRequest = error.config;
      const repetitions = (request.repetitions ?? 0) + 1;
      if (repetitions > retries || !retriedCodes.includes(error.code ?? '')) throw error;
      await Utilities.sleep(firstDelay * repetitions);
      const again: RepeatedRequest = { ...request, repetitions };
      return client.request(again);
    });
  },
};
