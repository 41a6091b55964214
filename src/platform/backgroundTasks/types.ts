export interface RegisteredTask {
  readonly taskName: string;
  readonly options: { readonly minimumInterval?: number };
}

/** The system's scheduler of work without screens. Tasks are defined at every start; registrations last. */
export interface BackgroundTasks {
  define(taskName: string, executor: () => Promise<void>): void;
  isDefined(taskName: string): boolean;
  isRegistered(taskName: string): Promise<boolean>;
  /** `minimumInterval` in minutes, at least 15. */
  register(taskName: string, options: { readonly minimumInterval: number }): Promise<void>;
  unregister(taskName: string): Promise<void>;
  getRegistered(): Promise<RegisteredTask[]>;
}
