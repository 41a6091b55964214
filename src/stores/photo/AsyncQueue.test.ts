import { expect, test } from 'vitest';
import { AsyncQueue, generateTaskId } from './AsyncQueue';

/** A queue whose tasks write down their data; the data "fail" throws. */
function createQueue() {
  const done: unknown[] = [];
  const write = async (data: unknown) => {
    if (data === 'fail') throw new Error('failed');
    done.push(data);
  };
  const queue = new AsyncQueue(new Map([['write', write]]));
  const add = (id: string, priority?: number) => queue.enqueue('write', id, priority, id);
  return { done, queue, add };
}
const idsOf = (queue: AsyncQueue) => queue.getPendingTasks().map(({ id }) => id);

test('tasks run by lane, in each lane in the order in which they were queued', async () => {
  const { done, queue, add } = createQueue();
  add('none');
  add('fraction', 1.5);
  add('medium', 1);
  add('high', 2);
  add('highest', 7);
  await queue.processQueue();
  expect(done).toEqual(['high', 'highest', 'medium', 'none', 'fraction']);
});

test.each([
  ['updatePhotoScore', '42', '4ce0eab'],
  ['x', 7, 'ebf'],
])('the default id of %s with %s is %s', (name, data, id) => expect(generateTaskId(name, data)).toBe(id));

test('the same task is queued once until it has run', async () => {
  const { queue } = createQueue();
  let finish = () => {};
  queue.registerTask('slow', () => new Promise<void>((resolve) => (finish = resolve)));
  queue.enqueue('slow', 1);
  queue.enqueue('slow', 1);
  expect(queue.size()).toBe(1);
  const run = queue.processQueue();
  queue.enqueue('slow', 1);
  expect(queue.isEmpty()).toBe(true);
  expect(queue.removeTaskById(generateTaskId('slow', 1))).toBe(false);
  finish();
  await run;
  queue.enqueue('slow', 1);
  expect(queue.size()).toBe(1);
});

test('a moved task goes to the front of its new lane, and only once', () => {
  const { queue, add } = createQueue();
  add('a', 2);
  add('b', 1);
  add('c', 1);
  expect([queue.setTaskPriority('c', 2), queue.setTaskPriority('b', 2)]).toEqual([true, true]);
  expect(idsOf(queue)).toEqual(['b', 'c', 'a']);
  expect(queue.setTaskPriority('a', 2)).toBe(false);
  expect(queue.setTaskPriority('a', 3)).toBe(true);
  expect(idsOf(queue)).toEqual(['a', 'b', 'c']);
  expect(queue.setTaskPriority('unknown', 2)).toBe(false);
  expect(queue.removeTaskById('b')).toBe(true);
  expect(idsOf(queue)).toEqual(['a', 'c']);
});

test('a failure ends the run for all who wait for it and leaves the other tasks queued', async () => {
  const { done, queue, add } = createQueue();
  ['1', 'fail', '3', '4'].forEach((id) => add(id));
  const answers = await Promise.allSettled([queue.processQueue(), queue.processQueue()]);
  expect(answers.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(idsOf(queue)).toEqual(['3', '4']);
  expect(queue.hasItemWithId('fail')).toBe(false);
  await queue.processQueue();
  expect(done).toEqual(['1', '3', '4']);
});

test('tasks need an executor, and one that is there is replaced only on purpose', async () => {
  const { done, queue, add } = createQueue();
  expect(() => queue.enqueue('unknown', 1)).toThrow(
    'Task "unknown" is not registered. Please register it first using registerTask().',
  );
  const shout = async (text: string) => done.push(`${text}!`);
  expect(() => queue.registerTask('write', shout)).toThrow('Task "write" is already registered');
  add('waiting');
  queue.registerTask('write', shout, true);
  await queue.processQueue();
  expect(done).toEqual(['waiting!']);
});

test('a task queued at the very moment when a run ends is run as well', async () => {
  const { done, queue, add } = createQueue();
  for (let steps = 0; steps < 10; steps += 1) {
    add(`last ${steps}`);
    void queue.processQueue();
    for (let step = 0; step < steps; step += 1) await Promise.resolve();
    add(`late ${steps}`);
    await queue.processQueue();
    expect(done.at(-1)).toBe(`late ${steps}`);
  }
});
