import { afterEach, beforeEach, type RunnerTask } from 'vitest';

const testsOf = (task: RunnerTask): RunnerTask[] => ('tasks' in task ? task.tasks.flatMap(testsOf) : [task]);

/**
 * For test files that tell one story: each test continues where the previous one ended, so they can't run separately, and
 * the first failure skips the rest.
 */
export function oneStory(): void {
  let failed = '';
  beforeEach(({ task, skip }) => {
    if (failed) skip(`the story has ended with "${failed}"`);
    const all = testsOf(task.file);
    const left = all.slice(0, all.indexOf(task)).find(({ mode }) => mode === 'skip');
    if (left) throw new Error(`These tests are one story: run the whole file, not without "${left.name}".`);
  });
  afterEach(({ task }) => {
    if (task.result?.state === 'fail') failed ||= task.name;
  });
}
