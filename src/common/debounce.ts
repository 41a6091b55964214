/** Runs the work once the calls have ceased for that long, with the arguments of the last one. */
export function debounce<Request extends unknown[]>(
  work: (...request: Request) => void,
  milliseconds: number,
): (...request: Request) => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...request) => {
    clearTimeout(timer);
    timer = setTimeout(() => work(...request), milliseconds);
  };
}
