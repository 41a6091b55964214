/** In milliseconds. */
const timeOfOneText = 3000;

/** Shows what a long action is doing, each text long enough to be read. */
export class ProgressTexts {
  private readonly waiting: string[] = [];
  private isComplete = false;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(private readonly show: (text: string) => void) {}

  /** Resolves once the last text has had its time. */
  start(firstText: string): Promise<void> {
    this.show(firstText);
    return new Promise((resolve) => {
      this.timer = setInterval(() => {
        const text = this.waiting.shift();
        if (text !== undefined) this.show(text);
        else if (this.isComplete) resolve();
      }, timeOfOneText);
    });
  }

  add(text: string): void {
    this.waiting.push(text);
  }

  /** No more texts will come. */
  complete(): void {
    this.isComplete = true;
  }

  stop(): void {
    clearInterval(this.timer);
  }
}
