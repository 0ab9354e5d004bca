import { mkdtempSync, rmSync, utimesSync } from 'node:fs';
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
