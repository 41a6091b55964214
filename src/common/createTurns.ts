/**
 * Makes a function that runs what it is given one after the other, the first at once. For changes of the same thing: a
 * request may overtake an earlier one on its way, whose older value would then be the last.
 */
export function createTurns() {
  let last: PromiseLike<unknown> | undefined;
  return <Result>(work: () => PromiseLike<Result>): PromiseLike<Result> => {
    const turn = last ? last.then(work, work) : work();
    last = turn;
    const end = () => {
      if (last === turn) last = undefined;
    };
    turn.then(end, end);
    return turn;
  };
}
