import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type UpdateConfig, UpdateRefusal } from '#main/Net/Web/Account/types';
import type { AppUpdate } from '#platform/settings';
import { staysInside } from '#platform/update/manifest';
import type { Feature } from '../feature.ts';
import { shared } from '../store/kept.ts';
import type { World } from '../world.ts';
import { addressAt } from '../world.ts';
import { type Answer, openRequest, refuse } from './requests.ts';

/** Updates of the client. `npm run release` puts them next to the database. New versions of the app are only simulated. */

const MANIFEST = 'project.manifest';
const VERSION_FILE = 'version.manifest';

/** `refusal` is the error code of the next check. */
const ordered = shared('updates', () => ({ refusal: 0, app: null as AppUpdate | null }));

/** A published or uploaded file by its URL path. */
export function servedFile({ folder }: World, path: string): Buffer | undefined {
  if (!folder || !/^\/(updates|paths)\//.test(path)) return undefined;
  try {
    const name = decodeURIComponent(path.slice(1));
    return staysInside(name) ? readFileSync(join(folder, name)) : undefined;
  } catch {
    return undefined;
  }
}

/** The new version in the simulated app store. */
export const offeredApp = (world: World): AppUpdate | null => ordered(world).app;

function updateConfig(world: World): Answer<UpdateConfig> {
  const { refusal } = ordered(world);
  ordered(world).refusal = 0;
  if (refusal) return refuse(refusal, refusal === UpdateRefusal.newApp ? '请更新应用' : '环境版本号错误');
  const root = addressAt(world, 'updates/');
  const published = !!world.folder && existsSync(join(world.folder, 'updates', VERSION_FILE));
  return {
    update_info: {
      packageUrl: root,
      remoteManifestUrl: root + MANIFEST,
      remoteVersionUrl: root + VERSION_FILE,
      // If nothing is published, this version number stops the client from searching for updates.
      minUpdateVersion: published ? '1.0.0' : '999.0.0',
    },
  };
}

export const updates: Feature = {
  name: 'Updates',
  requests: { 'GET /app/update/fish/h5': openRequest({}, updateConfig) },
  commands: {
    'wrong-environment': {
      does: 'Makes the next check for updates fail, because of a wrong environment',
      args: {},
      run(world) {
        ordered(world).refusal = UpdateRefusal.wrongEnvironment;
        return 'Reload the game.';
      },
    },
    'new-app': {
      does: 'Offers a new version of the app in the phone’s app store. Without a version, the offer ends',
      args: { version: '1.9.0' },
      run(world, { version }) {
        const log = `${version} 版本更新内容：\n1. 新的海域和鱼群\n2. 开炮更流畅，加载更快\n3. 修复了已知问题`;
        const address = addressAt(world, `app-${version}.apk`);
        const app = version ? { log, version, address, size: 48_500_000 } : null;
        Object.assign(ordered(world), { refusal: app ? UpdateRefusal.newApp : 0, app });
        return app ? 'Reload the game.' : 'No new app.';
      },
    },
  },
};
