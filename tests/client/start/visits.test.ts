import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test, vi } from 'vitest';
import { newPhone, type Phone } from '../support/phone.ts';

const folder = mkdtempSync(join(tmpdir(), 'visits-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** Starts the game with new modules, like after a reload of the page. The server is restarted, too. */
async function visit(phone: Phone) {
  vi.resetModules();
  const [{ startClient }, { scene }, { until }, { sees }, { hear }, { AccountModel }] = await Promise.all([
    import('../support/harness.ts'),
    import('#engine'),
    import('#engine/testing'),
    import('../support/player.ts'),
    import('#main/testing'),
    import('#main/Models/AccountModel'),
  ]);
  const complaints = hear(
    'NTF_SHOW_PROMPT',
    'NTF_SHOW_TIP',
    'NTF_SHOW_COMMON_TIP',
    'VIEW_OPEN_COMMONERROR',
    'VIEW_SHOW_LOGIN_TIP',
  );
  const { shell, game } = await startClient({ phone, server: { data: join(folder, 'game.json') } });
  return {
    shell,
    complaints,
    until,
    async reachHall() {
      await until(() => scene.name === 'hall' && ['渔村港湾', '沿海码头', '海域神殿', '深海探险', '≥8万'].every(sees), 20);
      await until(() => false, 20).catch(() => {});
      game.close();
      const { user_id, nick, bean } = AccountModel.myUserInfo;
      return { user_id, nick, bean };
    },
  };
}

test('the first visit asks until the agreement is accepted, and the second recognises the player', async () => {
  const phone = newPhone();
  const first = await visit(phone);
  first.shell.player.agrees = false;
  await first.until(() => first.shell.shown.filter(what => what === 'consent').length === 3);
  expect(first.shell.record).toEqual([]);
  first.shell.player.agrees = true;
  const newcomer = await first.reachHall();

  const second = await visit(phone);
  expect(await second.reachHall()).toEqual(newcomer);
  expect(second.shell.shown).not.toContain('consent');
  expect([first.complaints, second.complaints]).toEqual([[], []]);
});
