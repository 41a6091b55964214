/** In milliseconds. */
const settlingTime = 60;
const picturesAtOnce = 6;

const waiting = new Set<() => void>();
let loadingCount = 0;

function startNext(): void {
  for (const start of waiting) {
    if (loadingCount >= picturesAtOnce) return;
    waiting.delete(start);
    start();
  }
}

/**
 * Loads a few of the grid's pictures at a time: a screenful that arrives together would hold up the next frame. A long
 * scroll draws hundreds of cells that are gone again a frame or two later; what this answers drops their pictures, or
 * those of the place where it ends would come last.
 */
export function loadInTurn(picture: HTMLImageElement, uri: string): () => void {
  let isLoading = false;
  const start = () => {
    isLoading = true;
    loadingCount += 1;
    picture.src = uri;
  };
  const end = () => {
    if (!isLoading) return;
    isLoading = false;
    loadingCount -= 1;
    startNext();
  };
  picture.addEventListener('load', end);
  picture.addEventListener('error', end);
  const timer = setTimeout(() => {
    waiting.add(start);
    startNext();
  }, settlingTime);
  return () => {
    clearTimeout(timer);
    waiting.delete(start);
    if (isLoading) picture.removeAttribute('src');
    end();
  };
}
