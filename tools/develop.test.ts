import { mkdirSync, mkdtempSync, realpathSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { expect, onTestFinished, test, vi } from 'vitest';
import { develop } from './develop.ts';

test('the game server restarts at the same address when code or data that it uses is saved', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'develop-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  vi.stubEnv('DATA', join(folder, 'game.db'));
  vi.stubEnv('PORT', '0');
  onTestFinished(() => void vi.unstubAllEnvs());
  const save = (file: string) => utimesSync(file, new Date(), new Date());
  const starting = develop();
  // saving while the server starts must not stop it
  for (let times = 0; times < 10; times++) {
    await sleep(100);
    save('server/world.ts');
  }
  const server = await starting;
  onTestFinished(() => server.close());
  const command = async (name: string) => (await fetch(`http://127.0.0.1:${server.port}/dev/${name}`, { method: 'POST' })).text();

  const files = ['server/world.ts', 'client/fish/Net/Socket/ProtocolDef.ts', 'client/resources/common/dataVORN/fish.json'];
  for (const file of files) {
    await command('ratio?value=0.5');
    expect(await command('state')).toContain('"ratio":0.5');
    save(file);
    // a new server has forgotten the ratio
    await vi.waitFor(async () => expect(await command('state'), file).toContain('"ratio":0.97'), {
      timeout: 60_000,
      interval: 100,
    });
  }
});

test('a missing file is used as soon as it is created, and one that is deleted and created again has its new content', async () => {
  const folder = realpathSync(mkdtempSync(join(tmpdir(), 'develop-')));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  vi.spyOn(process, 'cwd').mockReturnValue(folder);
  const failures = vi.spyOn(console, 'error').mockReturnValue();
  const loaded: string[] = [];
  vi.stubGlobal('loaded', loaded);
  onTestFinished(() => {
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  });
  const main = join(folder, 'server/main.ts');
  const open = 'export const openServer = () => ({ port: 0, close() {} });';
  mkdirSync(join(folder, 'server'));
  writeFileSync(main, open);
  const server = await develop();
  onTestFinished(() => server.close());

  const patience = { timeout: 60_000 };
  writeFileSync(main, `import { text } from './new/text.ts'; loaded.push(text); ${open}`);
  for (const text of ['first', 'second']) {
    await vi.waitFor(() => expect(failures).toHaveBeenCalled(), patience);
    mkdirSync(join(folder, 'server/new'));
    writeFileSync(join(folder, 'server/new/text.ts'), `export const text = '${text}';`);
    await vi.waitFor(() => expect(loaded.at(-1)).toBe(text), patience);
    failures.mockClear();
    rmSync(join(folder, 'server/new'), { recursive: true });
  }
});
