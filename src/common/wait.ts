/**
 * Waits inside a flow and keeps the type of the answer, which a plain `yield` loses:
 * `const response = yield* wait(api.getOffer());`
 */
export function* wait<T>(promise: PromiseLike<T>): Generator<PromiseLike<T>, T, unknown> {
  return (yield promise) as T;
}
