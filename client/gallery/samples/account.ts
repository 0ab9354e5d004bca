/*
 * Puts the login, account and healthy-play views into chosen states, keyed by prefab path. An
 * entry is either one sample or a set of named variants. Some samples call a method on the view
 * that already exists, others only write to a model, and those wrapped in `after` write to the
 * models and then build the view again. The models are shared by all samples, so a value set by
 * one stays until something replaces it.
 */
import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKANTIADDIINFO, KKPLAYERBOARDINFO } from '#fish/Core/AppDef';
import { tell } from '#fish/Mediators/dialog';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { AppointHintDialog } from '#fish/View/Game/Tips/AppointHintDialog';
import { AgreeConfirmView } from '#fish/View/Hall/HealthyPlay/AgreeConfirmView';
import { AgreeRuleView } from '#fish/View/Hall/HealthyPlay/AgreeRuleView';
import { FaceConfig } from '#main/Config/FaceConfig';
import { FACES } from '#main/Config/Faces';
import { KKACCOUNTINFO, KKREALNAMEINFO, KKUSERINFO, MOBILEVALIDINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { settings } from '#platform';
import type { Sample, Samples } from '../main.ts';

const LOGIN = 'start/prefabVORN/login/';
const MOBILE = '13800138000';

/** Some views read the models only when they load. This sets the models first, then creates the view again. */
const after =
  (set: () => void, build: () => Promise<{ default: () => Node }>): Sample =>
  node => {
    // Parent and position are read before the node is destroyed, because the new node takes over
    // its place.
    const { parent, x, y } = node;
    node.destroy();
    // The order matters: the config and the faces are ready first, then `set` fills the models,
    // and only then is the view built, so that it finds the state while loading. Importing the
    // same module again returns the cached one, but calling its default export makes a new node
    // tree each time.
    GameConfig.init(async () => {
      FaceConfig.init();
      set();
      const fresh = (await build()).default();
      fresh.setPosition(x, y);
      parent!.add(fresh);
    });
  };

function signIn(): void {
  settings.logins = 'accounts';
  BaseModel.newRealNameLevel = 2;
  const user = { user_id: 7, tamsu_id: 100207, nick: '追浪船长', avatar: FACES[3], bean: 1_286_000, coin: 680, multiple: 1000 };
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), user, { exp: 52_000, score: 8600 });
  // The mobile number sits in a nested object that KKUSERINFO brings along. Passing tamsu_info to
  // Object.assign above would replace that whole object, so the one field is set afterwards.
  AccountModel.myUserInfo.tamsu_info.mobile = MOBILE;
}

/**
 * Returns a function without arguments, so the result fits `after` as its `set` step and also
 * works directly as a sample. Type 3 is the case that can be removed but not agreed again:
 * agreed(3, 7, 2) gives can_agree false and can_remove true, and its amount 7 is one of the
 * choices listed under key 3.
 */
const agreed = (type: number, amount: number, schedule: number) => (): void => {
  // The second step matches the times below: 5400 played plus 12,600 remaining make 18,000.
  const level = [
    { game: 10_800, rest: 0 },
    { game: 18_000, rest: 1800 },
  ];
  HallModel.antiAddiInfo = Object.assign(new KKANTIADDIINFO(), {
    aa_cfg: { 2: [1_000_000, 100_000, 5_000_000], 3: [1, 3, 7] },
    now_agree: { type, amount, schedule },
    can_agree: type !== 3,
    can_remove: type === 3,
    aa_rest: { game: 5400, remaining: 12_600, rested: 0, resting: 0, status: 0, level },
  });
};
/**
 * Passed on uncalled, so that `after` can start the import once the models are set.
 */
const healthy = () => import('#res/prefab/set/prefab_anti_addict_view');

const limit =
  (antia: boolean, stage: number): Sample =>
  node => {
    // Replaces the whole list with one entry for the current account, so no entries from an
    // earlier sample remain. It has to happen before refreshView, which is called on the existing
    // view.
    GameModel.allPlayerBoardInfo = [Object.assign(new KKPLAYERBOARDINFO(), { player_id: AccountModel.myId, antia })];
    node.get(AppointHintDialog)!.refreshView(stage);
  };
/**
 * The spread copies the default fields of a new KKREALNAMEINFO into a plain object, and the fields
 * after it override them. Only the status differs between the submitted, passed and failed
 * variants.
 */
const result =
  (status: number): Sample =>
  node =>
    tell(node, 'updateView', {
      ...new KKREALNAMEINFO(),
      status,
      freshTime: '2026-08-15',
      name: '王**',
      id: '110*************2X',
    });
/**
 * Changes one field of the existing experience model and leaves the rest alone. The void drops the
 * value of the assignment, so the function returns nothing.
 */
const trial = (seconds: number) => (): void => void (AccountModel.experienceModelInfo.liftTime = seconds);
/**
 * The caller's fields are spread last, so they win over both the class defaults and the label
 * given here.
 */
const valid =
  (more: Partial<MOBILEVALIDINFO>): Sample =>
  node =>
    tell(node, 'updateView', { ...new MOBILEVALIDINFO(), label: '验 证', ...more });

export default {
  'prefab/userCenter/prefab_user_center_view': after(signIn, () => import('#res/prefab/userCenter/prefab_user_center_view')),
  'prefab/userCenter/prefab_general_infomation': after(signIn, () => import('#res/prefab/userCenter/prefab_general_infomation')),
  'prefab/userCenter/prefab_account_security': after(signIn, () => import('#res/prefab/userCenter/prefab_account_security')),
  'prefab/userCenter/prefab_set_face_view': after(signIn, () => import('#res/prefab/userCenter/prefab_set_face_view')),
  'prefab/prefab_realname_award_dlg': after(
    () => (AccountModel.realNameAwardInfo = { b: 5000, ac: 2 }),
    () => import('#res/prefab/prefab_realname_award_dlg'),
  ),
  'prefab/set/prefab_anti_addict_view': {
    rest: after(agreed(0, 0, 0), healthy),
    resting: after(() => {
      // This call has to come first, because it stores a new antiAddiInfo object and would wipe
      // out the changes on the next line.
      agreed(0, 0, 0)();
      // Matches the second level from `agreed`: 18,000 played calls for a rest of 1800, of which
      // 600 is done. Fields not named here, such as remaining, keep their values.
      Object.assign(HallModel.antiAddiInfo.aa_rest, { game: 18_000, rested: 600, resting: 1800, status: 1 });
    }, healthy),
    loss: after(agreed(2, -1_000_000, -350_000), healthy),
    freeze: after(agreed(3, 7, 2), healthy),
  },
  'prefab/set/prefab_agree_confirm_view': node =>
    node
      .get(AgreeConfirmView)!
      .refresh({ nowAgree: { type: 0, amount: 0, schedule: 0 }, selectAgree: { type: 2, amount: 1_000_000 } }),
  'prefab/set/prefab_agree_remove': agreed(3, 7, 2),
  'prefab/set/prefab_agree_rule_view': node => node.get(AgreeRuleView)!.initView(),
  'game/prefabVORN/prefab_anti_time_reminder_dlg': () => {
    GameModel.antiTimeLimitInfo = { type: 5, time: 1800, gameTime: 18_000, nextTime: 0 };
  },
  'game/prefabVORN/prefab_appoint_hint': { system: limit(true, 0), agreed: limit(true, 2), capped: limit(false, -1) },
  [`${LOGIN}prefab_realname_result_dlg`]: { submitted: result(1), passed: result(2), failed: result(3) },
  [`${LOGIN}prefab_experience_mode_real_name_dlg`]: { running: trial(3540), over: trial(0) },
  [`${LOGIN}prefab_experience_hint_dlg`]: trial(120),
  [`${LOGIN}prefab_mobile_valid_dlg`]: valid({ title: '验证手机', tip: '验证手机号成功后可进行下一步操作', telNum: MOBILE }),
  [`${LOGIN}prefab_email_valid_dlg`]: valid({ title: '绑定邮箱', tip: '绑定邮箱可提升账号安全性并用于找回密码。' }),
  [`${LOGIN}prefab_account_check_dlg`]: node =>
    tell(node, 'updateView', { tip: '正在进行账号安全检查', delay: 2, sEndEvent: '' }),
  [`${LOGIN}prefab_reset_pwd_dlg`]: node => tell(node, 'updateView', 'captain7', MOBILE, ''),
  [`${LOGIN}prefab_modify_user_name_confirm_dlg`]: after(
    () => (AccountModel.curModifyUserName = 'captain7'),
    () => import('#res/start/prefabVORN/login/prefab_modify_user_name_confirm_dlg'),
  ),
  [`${LOGIN}prefab_switch_account_dlg`]() {
    FaceConfig.init();
    // Saves three accounts with the user ids 0 to 2 and the tamsuId values 100207 to 100209, each
    // with a different face.
    for (const [i, userName] of ['captain7', '13900139000', MOBILE].entries()) {
      const account = { userId: i, tamsuId: 100207 + i, userName, nickName: '追浪船长', avatar: FACES[i] };
      BaseStorageModel.saveRecordAccountInfo(Object.assign(new KKACCOUNTINFO(), account));
    }
    // Takes the current account from the saved records, so it is one of those in the list. This
    // must follow the loop, which fills the records.
    BaseStorageModel.setCurLoginAccount(BaseStorageModel.getRecordAccountInfo()[0]);
  },
  'start/prefabVORN/prefab_update_tip_dlg': node =>
    tell(node, 'refreshView', {
      updateLog: '1.9.0 版本更新内容：\n1. 新的海域和鱼群\n2. 修复了已知问题',
      apkSize: 48_500_000,
    }),
} satisfies Samples;
