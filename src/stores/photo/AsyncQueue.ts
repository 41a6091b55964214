import { Utilities } from '@/common/Utilities';
import { TaskLane } from './TaskLane';

export type TaskExecutor = (data: never) => Promise<unknown>;

export interface TaskItem {
  readonly id: string;
  readonly taskName: string;
  readonly taskData: unknown;
  priority: number;
  readonly action: () => Promise<unknown>;
}

/**
 * Named tasks in three lanes with a single runner: priority 2 or more is high, exactly 1 medium, all else low.
 * A task is known by its id from the moment it is queued until it has run, so the same work is never queued twice.
 */
export class AsyncQueue {
  private readonly executors: Map<string, TaskExecutor>;
  private readonly lanes = [new TaskLane(), new TaskLane(), new TaskLane()] as const;
  private readonly waiting = new Map<string, TaskItem>();
  private readonly runningIds = new Set<string>();
  private run: Promise<void> | undefined;

  constructor(
    executors: ReadonlyMap<string, TaskExecutor> = new Map(),
    private readonly debug = false,
  ) {
    this.executors = new Map(executors);
    this.log(`Initialized with ${this.size()} items`);
  }

  registerTask(name: string, executor: TaskExecutor, override = false): void {
    if (this.executors.has(name) && !override) throw new Error(`Task "${name}" is already registered`);
    this.executors.set(name, executor);
    this.log(`Registered task executor: ${name}`);
  }

  enqueue(taskName: string, taskData: unknown, priority = 0, id?: string | null, autoStart = false): void {
    if (!this.executors.has(taskName)) {
      throw new Error(`Task "${taskName}" is not registered. Please register it first using registerTask().`);
    }
    const taskId = id ?? generateTaskId(taskName, taskData);
    if (this.hasItemWithId(taskId)) {
      this.log(`Task with ID ${taskId} already exists in the queue. Skipping…`);
      return;
    }
    // Looked up when the task runs, so a replaced executor also serves the tasks that wait already.
    const action = async () => this.executors.get(taskName)?.(taskData as never);
    this.addQueueItemToPriorityGroup({ id: taskId, taskName, taskData, priority, action });
    this.log(`Task with ID ${taskId} added to queue with priority ${priority}`);
    // Whoever waits for the run hears of a failure; here nobody does.
    if (autoStart) this.processQueue().catch(() => undefined);
  }

  /** Adds without any check. */
  addQueueItemToPriorityGroup(item: TaskItem): void {
    this.laneOf(item.priority).add(item);
    this.waiting.set(item.id, item);
  }

  /** Joins the run in progress, if there is one; tasks that are queued meanwhile are part of it. */
  processQueue(): Promise<void> {
    if (this.run) this.log('processQueue called while already processing — joining existing run');
    this.run ??= this.runAll();
    return this.run;
  }

  private async runAll(): Promise<void> {
    this.log(`Starting to process queue with ${this.size()} tasks`);
    const start = performance.now();
    let count = 0;
    try {
      do {
        if (count > 0) await Utilities.sleep(0);
        if (await this.dequeueAndExecute()) count += 1;
      } while (!this.isEmpty());
      this.log(`Processed ${count} tasks in ${(performance.now() - start).toFixed(2)}ms`);
    } finally {
      // In the same step as the look at the lanes, or a task queued between the two would join a run that is over.
      this.run = undefined;
    }
  }

  /** True when a task ran. */
  async dequeueAndExecute(): Promise<boolean> {
    const item = this.lanes.find((lane) => lane.size > 0)?.first;
    if (!item) {
      this.log('Queue is empty, nothing to execute');
      return false;
    }
    this.remove(item);
    this.runningIds.add(item.id);
    this.log(`Executing task: ${item.taskName} (remaining: ${this.size()})`);
    const start = performance.now();
    try {
      await item.action();
      this.log(`Task ${item.taskName} completed in ${(performance.now() - start).toFixed(2)}ms`);
      return true;
    } catch (error) {
      if (this.debug) console.error(`[AsyncQueue] Task ${item.taskName} failed:`, error);
      throw error;
    } finally {
      this.runningIds.delete(item.id);
    }
  }

  /** In the order in which they will run. */
  get items(): TaskItem[] {
    return this.lanes.flatMap((lane) => lane.items);
  }

  getPendingTasks(): Pick<TaskItem, 'id' | 'taskName' | 'priority'>[] {
    return this.items.map(({ id, taskName, priority }) => ({ id, taskName, priority }));
  }

  removeTasksByName(name: string): number {
    const tasks = this.items.filter(({ taskName }) => taskName === name);
    tasks.forEach((item) => this.remove(item));
    if (tasks.length > 0) this.log(`Removed ${tasks.length} tasks of type: ${name}`);
    return tasks.length;
  }

  removeTaskById(id: string): boolean {
    const item = this.waiting.get(id);
    if (!item) return false;
    this.remove(item);
    this.log(`Removed task with ID: ${id}`);
    return true;
  }

  /** Moves a waiting task to the front of its new lane; false when there was nothing to move. */
  setTaskPriority(id: string, priority: number): boolean {
    const item = this.waiting.get(id);
    if (!item) {
      if (this.debug) console.warn(`[AsyncQueue] Task ${id} is not waiting`);
      return false;
    }
    if (item.priority === priority) return false;
    this.laneOf(item.priority).remove(item);
    item.priority = priority;
    this.laneOf(priority).addFirst(item);
    this.log(`Task ${id} priority bumped to ${priority}`);
    return true;
  }

  /** Also frees the id of a running task. */
  clear(): void {
    const count = this.size();
    this.lanes.forEach((lane) => lane.clear());
    this.waiting.clear();
    this.runningIds.clear();
    if (count > 0) this.log(`Cleared ${count} tasks from queue`);
  }

  isEmpty(): boolean {
    return this.size() === 0;
  }

  /** Without the running task. */
  size(): number {
    return this.lanes.reduce((sum, lane) => sum + lane.size, 0);
  }

  hasItemWithId(id: string): boolean {
    return this.waiting.has(id) || this.runningIds.has(id);
  }

  private laneOf(priority: number): TaskLane {
    const [high, medium, low] = this.lanes;
    if (priority >= 2) return high;
    return priority === 1 ? medium : low;
  }

  private remove(item: TaskItem): void {
    this.laneOf(item.priority).remove(item);
    this.waiting.delete(item.id);
  }

  private log(text: string): void {
    if (this.debug) console.log(`[AsyncQueue] ${text}`);
  }
}

/** The same name and data always give the same id: a hash of both in at most 8 hexadecimal digits. */
export function generateTaskId(taskName: string, taskData: unknown): string {
  const text = taskName + String(JSON.stringify(taskData));
  let hash = 0;
  for (let index = 0; index < text.length; index += 1) hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  return Math.abs(hash).toString(16);
}
