import { type Node, now } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { NobilityConfig } from '#fish/Config/NobilityConfig';
import {
  ENUM_BATTERY_STATUS,
  ENUM_KNAPSACK_TYPE,
  ENUM_NOBLE_PAGE,
  KKCHANGETURRETINFO,
  type KKCHANGETURRETPACK,
  KKMAIL,
  KKMAILINFO,
  KKPACKINFO,
  KKTEAMROOMINFO,
} from '#fish/Core/AppDef';
import { tell } from '#fish/Mediators/dialog';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { KKFISHUSERINFO } from '#main/Core/BaseRecords';
import type { Samples } from '../main.ts';

const { using, needUse } = ENUM_BATTERY_STATUS;
const GIFT = { b: 18_000, o: 30, pr7: 1 };
const NICKS = ['浪里小白龙', '爱吃鱼的猫', '海边的阿宝', '夜航船'];

/** Waits for the game's data, because it contains the names and pictures of all props. */
const withData = (fill: (node: Node) => void) => (node: Node) =>
  GameConfig.init(() => {
    NobilityConfig.init();
    fill(node);
  });

const turret = (type: number, status: number, packs: KKCHANGETURRETPACK[] = []) =>
  Object.assign(new KKCHANGETURRETINFO(), { type, status, packs, tag: 1, remain: 100_800_000 });
const pack = (productType: number, productAmount: number) =>
  Object.assign(new KKPACKINFO(), { productType, productAmount, productUse: 1 });

function mail(node: Node): void {
  const status = { a: 2, s: 1, o: now() / 1000 + 86_400 };
  HallModel.mailListInfo = ['排行奖励', '系统邮件'].map((typeName, id) =>
    Object.assign(new KKMAIL(), { id, status: { ...status, s: 0 }, brief: { typeName } }),
  );
  const shown = Object.assign(new KKMAILINFO(), { status });
  Object.assign(shown.info, { mailId: 0, title: '收获榜第1名奖励', content: '奖励已随邮件发放，请及时领取。', awards: GIFT });
  tell(node, 'init', shown);
}

function nobility(page: ENUM_NOBLE_PAGE, status: number) {
  const gift = { get: status ? 3 : 0, awards: GIFT };
  const nobleInfos = Array.from({ length: 8 }, (_, i) => ({ ...gift, level: i + 1, desc: '', exp: 0 }));
  return withData(node => {
    HallModel.nobleLevelInfo = { status, level: 8, exp: 1_200_000, nobleInfos };
    Object.assign(HallModel.nobleWelfareInfo, { status, level: 8, dayInfo: gift, monInfo: gift });
    tell(node, 'swithPage', page);
  });
}

const ranking = (count: number) => (node: Node) => {
  const list = NICKS.slice(0, count).map((nick, i) => ({
    nick,
    rank: i + 1,
    userid: i,
    avatarurl: '',
    value: 1_500_000 / (i + 1),
    change: [0, 1500, -5, 2][i],
  }));
  tell(node, 'oInfo', { types: [], data: { type: 4, list, rank: 0 } });
};

export default {
  'prefab/sign/prefab_signview': withData(node => {
    const awards = [{ b: 150_000 }, { ac: 2 }, { vh7: 1 }, { pr0: 1 }, { unknown: 1 }];
    tell(node, 'refresh', {
      sl: Array.from({ length: 30 }, (_, i) => ({ a: awards[i % 5], e: i < 2, n: i > 5, t: i === 2 || undefined })),
    });
  }),
  'prefab/mail/prefab_mail_view': { full: withData(mail), empty: node => tell(node, 'init', null) },
  'prefab/knapsack/prefab_knapsack_view': {
    packs: withData(node => {
      HallModel.packInfos = [pack(1003, 12), pack(2000, 1), pack(1005, 2400), pack(9999, 1)];
      tell(node, 'selectType', ENUM_KNAPSACK_TYPE.backPack);
    }),
    recycle: withData(node => {
      HallModel.recycleList = { barters: [{ key: 'whe', value: 100 }], props: [{ key: 'pwb', num: 14, recv: 500 }] };
      tell(node, 'selectType', ENUM_KNAPSACK_TYPE.recycle);
    }),
    empty: node => tell(node, 'selectType', ENUM_KNAPSACK_TYPE.backPack),
  },
  'prefab/knapsack/prefab_knapsack_info_view': withData(node => tell(node, 'refresh', pack(2003, 2))),
  'prefab/knapsack/prefab_knapsack_batch_view': withData(node => tell(node, 'refresh', { product_type: 1011, myAmount: 25 })),
  'prefab/nobility/prefab_nobility_view': {
    highest: nobility(ENUM_NOBLE_PAGE.kNoblePageLevel, 0),
    frozen: nobility(ENUM_NOBLE_PAGE.kNoblePageLevel, 1),
    welfare: nobility(ENUM_NOBLE_PAGE.kNoblePageWelfare, 0),
  },
  'prefab/nobility/prefab_nobility_upgrade_dlg': {
    risen: node => tell(node, 'onRefresh', { type: 1, level: 1 }),
    restored: node => tell(node, 'onRefresh', { type: 2, level: 7, before: 7 }),
  },
  'prefab/rank/prefab_rank_dlg': { full: ranking(4), empty: ranking(0) },
  'prefab/rank/prefab_rank_award_des_dlg': withData(node =>
    tell(node, 'oInfo', {
      type: 2,
      list: [
        [1, 1],
        [4, 10],
      ].map(rank => ({ rank, award: GIFT })),
    }),
  ),
  'prefab/team/prefab_team_dlg': () => {
    HallModel.teamRoomList = ['渔村港湾', '沿海码头'].map((room_name, i) =>
      Object.assign(new KKTEAMROOMINFO(), { room_id: 2100 + i, room_name, condition: [50, i ? -1 : 1000], duration: 5400 }),
    );
  },
  'prefab/team/prefab_team_instructions_dlg': node => tell(node, 'setTime', '2小时'),
  'prefab/team/prefab_team_detail_dlg': node => {
    const members = [12_000, -3000].map((winChip, playerId) => ({ playerId, winChip }));
    for (const { playerId } of members) {
      const user = new KKFISHUSERINFO();
      Object.assign(user.userInfo, { nick: NICKS[playerId], tamsu_id: 100_001 + playerId });
      GameModel.userList.set(playerId, user);
    }
    GameModel.teamRoomDetail = { gameBegain: true, minPlayer: 2, teamId: 4207, time: 3400, members };
    tell(node, 'refreshView');
  },
  'game/prefabVORN/changeTurret/prefab_change_turret_dlg': withData(node => {
    HallModel.turretList = Array.from({ length: 12 }, (_, i) => turret(i + 1, i === 2 ? using : needUse));
    tell(node, 'updateView');
  }),
  'game/prefabVORN/changeTurret/prefab_turret_equip': withData(node => tell(node, 'refresh', turret(8, needUse))),
  'game/prefabVORN/changeTurret/prefab_turret_use': withData(node =>
    tell(
      node,
      'refresh',
      turret(2, needUse, [
        { type: 2003, amount: 2 },
        { type: 2000, amount: 1 },
      ]),
    ),
  ),
} satisfies Samples;
