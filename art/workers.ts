// Runs jobs on all processor cores. It uses processes, not threads, because some faulty drawings crash the renderer's whole process.
import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Job } from './render.ts';

const script = fileURLToPath(new URL('./render.ts', import.meta.url));

/** Milliseconds between two progress messages. */
const PATIENCE = 10_000;

/** The first run takes a minute or more, so it prints its progress from time to time. */
const progressOf = (what: string, total: number) => {
  let told = performance.now();
  return (left: number) => {
    if (performance.now() - told < PATIENCE || !left) return;
    told = performance.now();
    console.log(`art: ${total - left} of ${total} ${what} done`);
  };
};

export const runJobs = async (jobs: Job[], what: string) => {
  const queue = [...jobs];
  const tell = progressOf(what, jobs.length);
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
        tell(queue.length);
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
