import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { STAnswer } from './STAnswer';
import { STHttpException } from './STHttpException';
import type { STModel } from './STModel';
import type { STRequest } from './STRequest';

/** Looks at an answer before its request is settled. It may change the answer, or throw to reject the request. */
export type AnswerHandler = (answer: STAnswer, request: STRequest) => void;

/** Takes the messages that the remote page posts and settles the requests that they answer. */
export class STInterceptor {
  readonly handlers: AnswerHandler[] = [];

  constructor(readonly model: STModel) {
    this.use(interceptJSONBody);
    this.use(interceptApiError);
  }

  use(handler: AnswerHandler): void {
    this.handlers.push(handler);
  }

  onResponse({ nativeEvent }: { nativeEvent: { data: string } }): void {
    const answer = parseAnswer(nativeEvent.data);
    if (!answer) return;
    const { request, url, statusCode, headers } = answer;
    console.log('STResponse', `${request.method} ${url} ${statusCode}`);
    const matched = this.getMatchedRequest(answer);
    if (matched) this.resolveRequestPromise(matched, answer);
    else console.log('STResponse', `${headers?.Etag} ${url} ${statusCode} has no matched request`);
  }

  private getMatchedRequest({ headers }: STAnswer): STRequest | undefined {
    return this.model.requests.find((request) => request.headers.Etag === headers?.Etag);
  }

  private resolveRequestPromise(request: STRequest, answer: STAnswer): void {
    try {
      for (const handler of this.handlers) handler(answer, request);
    } catch (error) {
      request.reject(error);
      return;
    }
    request.resolve(answer);
  }
}

function interceptJSONBody(answer: STAnswer): void {
  if (answer.headers?.['Content-Type'] === 'application/json') answer.body = JSON.parse(answer.body as string);
}

function interceptApiError(answer: STAnswer, request: STRequest): void {
  if (answer.statusCode >= 400 && answer.statusCode <= 599) throw new STHttpException(request, answer);
}

/** Null, with a report, for messages that are no answers. */
function parseAnswer(data: string): STAnswer | null {
  try {
    const answer = JSON.parse(data) as STAnswer | null;
    if (answer?.request) return answer;
  } catch {
    // Reported below, like an answer without its request.
  }
  const event = 'Error while parsing response WebViewMessageEvent.';
  YolEditorEventLogger.handleEvent({ event, level: 'error', trackAsError: true });
  return null;
}
