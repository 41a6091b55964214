import { Reply } from '../http/Router';
import type { Interruption } from '../http/serve';

/** One prepared answer for the next calls to a path. */
export interface Staged {
  /** Only calls whose path begins with this. */
  path: string;
  method?: string;
  /** 0 closes the connection without an answer, as a lost network does. */
  status?: number;
  /** A text goes out as it is, everything else as JSON. */
  body?: unknown;
  /** The work is done first, and only its answer is lost or replaced. */
  isAfterWork?: boolean;
  /** The connection breaks once so many bytes of the request's body have arrived. */
  cutAfter?: number;
  /** Milliseconds to wait first. Without `status` the call then goes on as usual. */
  delay?: number;
  /** How many calls; 1 unless given. */
  times?: number;
}

const days = 24 * 60 * 60;

/** The switches of the test controls. They live in memory: a restart puts all back. */
export class Controls {
  /** Seconds. The app renews any token with less than a month left before every call. */
  tokenLife = 60 * days;
  /** Seconds during which a used refresh token is still taken. */
  refreshGrace = 10;
  /** Milliseconds before every answer. */
  delay = 0;
  /** What the shop says of an ordered express delivery before it is paid. */
  express: 'kept' | 'changed' | 'gone' = 'kept';
  /** A text that keeps the cart from being ordered. */
  exclusion = '';
  requiredVersion = 1;
  recommendedVersion = 1;
  /** By which rules the app makes projects of its own. "sample" stands for the sample shop's. */
  autoCreations: unknown[] | 'sample';
  private staged: Staged[] = [];

  constructor(private readonly firstAutoCreations: unknown[] | 'sample' = []) {
    this.autoCreations = firstAutoCreations;
  }

  stage(answer: Staged): void {
    this.staged.push({ times: 1, ...answer });
  }

  reset(): void {
    Object.assign(this, new Controls(this.firstAutoCreations));
  }

  async intercept(method: string, path: string): Promise<Interruption | undefined> {
    if (path.startsWith('/control')) return undefined;
    const answer = this.staged.find(
      (candidate) => path.startsWith(candidate.path) && (!candidate.method || candidate.method === method),
    );
    if (answer) {
      answer.times = (answer.times ?? 1) - 1;
      if (answer.times <= 0) this.staged = this.staged.filter((other) => other !== answer);
    }
    const wait = this.delay + (answer?.delay ?? 0);
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait));
    if (!answer) return undefined;
    const { status, body, isAfterWork = false, cutAfter } = answer;
    if (cutAfter !== undefined || status === 0) {
      return { reply: 'lost', isAfterWork, ...(cutAfter !== undefined && { cutAfter }) };
    }
    return status === undefined ? undefined : { reply: replyWith(status, body), isAfterWork };
  }
}

function replyWith(status: number, body: unknown = {}): Reply {
  const isText = typeof body === 'string';
  const type = isText ? (body.startsWith('<') ? 'application/xml' : 'text/plain; charset=utf-8') : 'application/json';
  return new Reply(status, isText ? body : JSON.stringify(body), { 'content-type': type });
}
