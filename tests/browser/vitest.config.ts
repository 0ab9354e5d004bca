import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Starts the memory test first, because it takes as long as all others together. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isLong = ({ moduleId }: TestSpecification): number => Number(moduleId.endsWith('memory.test.ts'));
    return (await super.sort(files)).sort((a, b) => isLong(b) - isLong(a));
  }
}

/** Tests the built game in a real browser with the real server. `npm test` builds it first. */
export default defineConfig({
  test: {
    include: ['tests/browser/**/*.test.ts'],
    // only for tests that hang: a busy machine can be slow
    testTimeout: 600_000,
    hookTimeout: 600_000,
    // if the built game doesn't start, all tests would wait in vain
    bail: 1,
    // threads end with the command, and their browsers with them
    pool: 'threads',
    // the memory test beside all others; more browsers would only keep each other waiting, since they draw in software
    maxWorkers: 2,
    sequence: { sequencer: LongestFirst },
    globalSetup: 'tools/unpackBrowser.ts',
  },
});
