// Spreads jobs over all processor cores. Processes, not threads: the renderer ends its whole process on some faulty drawings.
import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Job } from './render.ts';

const script = fileURLToPath(new URL('./render.ts', import.meta.url));

export const runJobs = async (jobs: Job[]) => {
  const queue = [...jobs];
  const errors: string[] = [];
  const work = () =>
    new Promise<void>(done => {
      const worker = fork(script, { execArgv: ['--import', 'tsx'] });
      let job: Job | undefined;
      const next = () => {
        job = queue.shift();
        if (job) worker.send(job);
        else worker.disconnect();
      };
      worker.on('message', (error: string) => {
        if (error) errors.push(`${job!.name}: ${error}`);
        next();
      });
      worker.on('exit', () => {
        if (job) errors.push(`${job.name}: the renderer broke down (a filter or clip around something outside of the picture?)`);
        done();
      });
      next();
    });
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), jobs.length) }, work));
  if (errors.length) throw Error(errors.join('\n'));
};
