import { afterEach, beforeEach, type RunnerTask } from 'vitest';

const testsOf = (task: RunnerTask): RunnerTask[] => ('tasks' in task ? task.tasks.flatMap(testsOf) : [task]);

/**
 * For a file whose tests tell one story, each going on where the one before it ended: none of them runs alone, and the
 * first failure ends the story.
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
