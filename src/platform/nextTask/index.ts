import type { NextTask } from './types';

export const nextTask: NextTask = () => new Promise((resolve) => setTimeout(resolve, 0));
