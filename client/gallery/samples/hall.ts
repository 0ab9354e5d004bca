/*
 * Opens the hall scene in a gallery as a rich, a poor or a new player would see it. A sample marks
 * the session as connected, fills the account and hall models, has the scene's parts read them,
 * and then sends the events that update red dots, pool, rooms, gift packs and horn. The models
 * must be filled before those calls and events. Two timers finish the work after the scene has
 * opened.
 */
import type { Node } from '#engine';
import { FishFuncOpen } from '#fish/Common/FishFuncOpen';
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_GIFT_PACK_TYPE, ENUM_HORN_TYPE, ENUM_RED_DOT_TYPE, KKGIFTPACKINFO, KKROOMINFO } from '#fish/Core/AppDef';
import { HallScene } from '#fish/HallScene';
import { HallModel } from '#fish/Models/HallModel';
import { session } from '#fish/Net/Socket/Session';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main.ts';

const FUNS = {
  fortune_multiple: 50,
  daily_task_multiple: 100,
  build_battery_multiple: 150,
  build_battery_power: 300,
  activity: 1,
  team: 1,
  rank: 1,
  daily_task: 1,
  wish: 1,
  exchange: 1,
  angling: 1,
};
/**
 * The order matters: `answer` numbers the rooms from 1100 by position, so a room inserted in the
 * middle shifts the ids after it. The ranges overlap: a multiple of 50 fits the first two rooms,
 * 800 only the third and 1 only the first.
 */
const ROOMS: [name: string, multiples: [number, number], beans: number][] = [
  ['渔村港湾', [1, 50], 0],
  ['沿海码头', [50, 500], 10_000],
  ['海域神殿', [500, 2000], 500_000],
  ['深海探险', [1000, 5000], 2_000_000],
];

/** Simulates the server's responses when a player enters the hall. */
function answer(multiple: number): void {
  GameConfig.initGiftPackRes();
  Object.assign(AccountModel.myUserInfo, {
    nick: '海上明月',
    bean: 1_258_600,
    exchange_card: 3280,
    multiple,
    nobleInfo: { level: 3, status: 0, exp: 0 },
  });
  HallModel.saveHallSwitch({ funs: FUNS });
  HallModel.roomList = ROOMS.map(([room_name, [min_multiple, max_multiple], least], i) =>
    Object.assign(new KKROOMINFO(), {
      room_id: 1100 + i,
      room_name,
      beanLimit: [least, -1],
      enter_condition: { min_multiple, max_multiple },
    }),
  );
  const { beginer_welfare, growth_fund, newPlayer, rechargeOffer } = ENUM_GIFT_PACK_TYPE;
  // Position selects the variation: the first and third packs have the red mark, and only the
  // second, `growth_fund`, has a countdown of 7000; the others have -1.
  HallModel.setGiftPackList(
    [beginer_welfare, growth_fund, rechargeOffer, newPlayer].map((type, i) =>
      Object.assign(new KKGIFTPACKINFO(), { type, red: i % 2 ? 0 : 1, countdown: i === 1 ? 7000 : -1 }),
    ),
  );
  const content = {
    t: 1781000000,
    u: { nick: '小渔夫', multi: 500, bnick: '深海火炮' },
    f: { rname: '深海探险', score: 120, name: '黄金鲨鱼' },
    g: { chip: 1_000_000 },
  };
  // Only stores the message in the model; the `NTF_UPDATE_HORN` event at the end of `hall` follows
  // once it is there.
  HallModel.addHorn(ENUM_HORN_TYPE.CATCH_FISH, { type: ENUM_HORN_TYPE.CATCH_FISH, interval: 1, content });
}

const hall =
  (multiple: number, boss: boolean) =>
  (node: Node): void => {
    // Replaces the method on the shared session object, and nothing here restores it, so it still
    // answers true after this sample.
    session.getConnected = () => true;
    answer(multiple);
    const scene = node.get(HallScene)!;
    scene.header.initMyInfo();
    scene.bars.checkReviewDeal();
    // the hall updates its locks shortly after it opens, when the old multiple is still set
    scene.scheduleOnce(() => {
      scene.bars.onCheckMultiple();
      // The unlock call depends on the open check, so a sample whose multiple leaves this function
      // closed skips it.
      if (FishFuncOpen.getFuncOpen('build_battery_multiple')) scene.bars.funcOpen('build_battery_multiple');
    }, 0.3);
    const { active, mail, sign, monthCard } = ENUM_RED_DOT_TYPE;
    for (const nType of [active, mail, sign, monthCard]) dispatchEvent('NTF_UPDATE_RED_ROT', { nType, isShow: true });
    dispatchEvent('NTF_UPDATE_HALL_POOL', 12_860_500);
    if (boss) dispatchEvent('NTF_UPDATE_HALL_WORLD_BOSS_TIME', 505);
    dispatchEvent('NTF_UPDATE_HALL_ROOM');
    dispatchEvent('NTF_UPDATE_GIFT_PACK_LIST');
    dispatchEvent('NTF_UPDATE_HORN', null as never);
  };

export default {
  'scene/hall': {
    rich: hall(800, true),
    poor: hall(1, false),
    newcomer(node) {
      // Runs the ordinary hall sample first, so the models are filled before the guide starts. The
      // guide's delay of 0.2 is shorter than the 0.3 of the lock update, so the guide starts
      // first.
      hall(50, false)(node);
      const scene = node.get(HallScene)!;
      scene.scheduleOnce(() => scene.arrival.startRoomGuide(), 0.2);
    },
  },
} satisfies Samples;
