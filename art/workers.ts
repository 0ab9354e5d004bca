// Spreads jobs over all processor cores.
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { Job } from './render.ts';

// a worker starts without the TypeScript loader
const boot = `import('tsx/esm/api').then(tsx => { tsx.register(); return import('${new URL('./render.ts', import.meta.url)}'); })`;

export const runJobs = async (jobs: Job[]) => {
  const queue = [...jobs];
  const errors: string[] = [];
  const work = () =>
    new Promise<void>((done, failed) => {
      const worker = new Worker(boot, { eval: true });
      const next = () => {
        const job = queue.shift();
        if (job) worker.postMessage(job);
        else worker.terminate().then(() => done(), failed);
      };
      worker.on('message', (error: string | null) => {
        if (error) errors.push(error);
        next();
      });
      worker.on('error', failed);
      next();
    });
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), jobs.length) }, work));
  if (errors.length) throw Error(errors.join('\n'));
};
