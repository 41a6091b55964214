import type { TaskItem } from './AsyncQueue';

/** Waiting tasks in order. Taking one out is quick anywhere: picked photos leave the middle of 20,000. */
export class TaskLane {
  /** Put at the front; the last one comes first. */
  private readonly moved: TaskItem[] = [];
  private readonly waiting = new Set<TaskItem>();

  get size(): number {
    return this.moved.length + this.waiting.size;
  }

  get first(): TaskItem | undefined {
    return this.moved.at(-1) ?? this.waiting.values().next().value;
  }

  get items(): TaskItem[] {
    return [...this.moved].reverse().concat([...this.waiting]);
  }

  add(item: TaskItem): void {
    this.waiting.add(item);
  }

  addFirst(item: TaskItem): void {
    this.moved.push(item);
  }

  remove(item: TaskItem): void {
    if (this.waiting.delete(item)) return;
    const index = this.moved.lastIndexOf(item);
    if (index >= 0) this.moved.splice(index, 1);
  }

  clear(): void {
    this.moved.length = 0;
    this.waiting.clear();
  }
}
