/*
 * Shows the horn banner with queued messages and the loading scene with its progress held at a
 * fixed value. Both fill shared models before touching the view.
 */
import { ENUM_HORN_TYPE } from '#fish/Core/AppDef';
import { LoadingScene } from '#fish/LoadingScene';
import { HallModel } from '#fish/Models/HallModel';
import { HornLayer } from '#fish/View/Horn/HornLayer';
import { FaceConfig } from '#main/Config/FaceConfig';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main.ts';

const content = {
  t: 1781000000,
  u: { nick: '小渔夫', multi: 500, bnick: '深海火炮' },
  f: { rname: '沿海码头', score: 120, name: '黄金鲨鱼' },
  g: { chip: 1000000 },
};

export default {
  'prefab/common/prefab_horn'(node) {
    // Queues three messages that share one content object, before the layer is told to update.
    for (let i = 0; i < 3; i++)
      HallModel.addHorn(ENUM_HORN_TYPE.CATCH_FISH, { type: ENUM_HORN_TYPE.CATCH_FISH, interval: 1, content });
    node.get(HornLayer)?.updateHorn();
  },
  'scene/loading'(node) {
    // The face table is initialised before the avatar lookup; if face 3 is not found, `avatar`
    // becomes undefined instead of throwing.
    FaceConfig.init();
    Object.assign(AccountModel.myUserInfo, { user_id: 1, avatar: FaceConfig.getFaceAvatarName(3)?.avatar });
    const loading = node.get(LoadingScene)!;
    // Shadows the scene's own method on this instance, so calling it sets the progress to 62 and
    // loads nothing.
    Object.assign(loading, { loadGamePrefab: () => Object.assign(loading, { _realProgress: 62 }) });
  },
} satisfies Samples;
