/*
 * Plays the effects of a game room with four seated players. Each sample gives `table` a callback;
 * `table` waits for the config, fills the account and game models, seats the players and then
 * calls the callback with the effects layer of the room. The effect starts after half a second, or
 * earlier when a script calls the global `fx.go`. Samples refer to players by seat and user id, so
 * both must fit the seating made there.
 */
import { isValid, type Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { FISH, KKPLAYERBOARDINFO, KKSTARTGAMEINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { MainLayer } from '#fish/MainLayer';
import { GameModel } from '#fish/Models/GameModel';
import type { ActionLayer } from '#fish/View/Game/ActionLayer';
import type { Bingo } from '#fish/View/Game/Room/layers';
import { FaceConfig } from '#main/Config/FaceConfig';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import type { Samples } from '../main.ts';

/**
 * The current user gets this id in seat `mine`, and the others get 100 plus their seat. With the
 * default seat 0 the ids are 7, 101, 102 and 103; with seat 2 they are 100, 101, 7 and 103.
 */
const ME = 7;

/** Seats four players at the table, then shows an effect. */
function table(act: (layer: ActionLayer) => void, mine = 0) {
  return (node: Node): void => {
    node.setPosition(0, 0);
    // Relies on the second child of the gallery node carrying MainLayer, so the order of the
    // children matters.
    const room = node.children[1].get(MainLayer)!;
    FaceConfig.init();
    GameConfig.init(() => {
      // The config may arrive after the page was closed. Returning here keeps the models and the
      // destroyed room untouched.
      if (!isValid(room)) return;
      AccountModel.myId = ME;
      BaseModel.myLocation = ENUM_SELF_LOCATION.game;
      GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, table_id: 1, seat_no: mine });
      // Sent when the start info is complete, but before the players of this run are added below.
      dispatchEvent(AppEvent.NTF_GOTO_GAME);
      for (const seat of [0, 1, 2, 3]) {
        const user_id = seat === mine ? ME : 100 + seat;
        const user = {
          user_id,
          battery: [1, 2, 3, 7][seat],
          chip: 125860,
          conch: 366,
          nick: '深海小霸王',
          avatar: `${seat + 1}`,
          avatarurl: 'x',
        };
        const userInfo = Object.assign(new KKUSERINFO(), user);
        // Each player is entered in the user list and the board list and seated in the room before
        // the update event names the id, so that listeners can look it up.
        GameModel.userList.set(user_id, Object.assign(new KKFISHUSERINFO(), { seatId: seat, userInfo }));
        GameModel.allPlayerBoardInfo.push(Object.assign(new KKPLAYERBOARDINFO(), { player_id: user_id, canon_mul: 100 }));
        room.seats.initPlayerInfo(seat, userInfo);
        dispatchEvent(AppEvent.NTF_UPDATE_PALYER_BOARD_INFO, user_id);
      }
      const go = (): void => {
        // Cancels the pending timer when a script calls `go` early; without this the effect would
        // play a second time.
        room.unschedule(go);
        act(room.effects as ActionLayer);
      };
      // scripts that record the effect start it with `fx.go()`
      Object.assign(globalThis, { fx: { go } });
      room.scheduleOnce(go, 0.5);
    });
  };
}

const AT = { x: 700, y: 420 };
/**
 * By default the current user wins in seat 0. To give the win to someone else, change both player
 * and userId, as in player 2 with userId 102.
 */
const win = (bingo: number, fType: number, more: Partial<Bingo> = {}): Bingo => ({
  bingo,
  fType,
  fPos: AT,
  player: 0,
  userId: ME,
  co: 100000,
  mul: 100,
  score: 300,
  fishName: '深海巨章',
  health: 0,
  isCrown: false,
  isKing: false,
  ...more,
});

export default {
  'gallery/effects': {
    coins: table(layer => {
      layer.createMoney(0, AT, 2500, 1005);
      layer.createMoney(1, { x: 300, y: 420 }, 80, 3);
      layer.createMoney(2, { x: 900, y: 250 }, 560, 5);
    }),
    coinsTop: table(layer => {
      // The user sits in seat 2 here, so the win below changes only the player and keeps the
      // default userId, which `table` has given to that seat.
      layer.createMoney(2, AT, 2500, 1005);
      layer.createMoney(0, { x: 300, y: 420 }, 80, 3);
      layer.fishBinggo(win(4, FISH.BOMB, { player: 2 }));
    }, 2),
    treasure: table(layer => layer.createMoney(0, AT, 120000, 2002, 0, 2)),
    large: table(layer => {
      layer.fishBinggo(win(1, 211, { co: 2500 }));
      layer.fishBinggo(win(1, 211, { co: 2500, player: 2, userId: 102 }));
    }),
    multiple: table(layer => {
      layer.fishBinggo(win(2, 501, { isCrown: true }));
      layer.fishBinggo(win(4, FISH.ICE, { player: 2, userId: 102, co: 6800 }));
    }),
    special: table(layer => layer.fishBinggo(win(4, FISH.LIGHTNING))),
    boss: table(layer => layer.fishBinggo(win(3, FISH.OCTOPUS_CAPTAIN))),
    warhead: table(layer => layer.fishWarheadBinggo({ player: 0, userId: ME, co: 250000, award: 0 })),
    combo: table(layer => layer.fishWarheadBinggo({ player: 0, userId: ME, co: 5000, award: 3000 })),
    bossComes: table(layer => layer.onBossComing({ type: FISH.OCTOPUS_CAPTAIN, multi: 300, fall: { o: 5, ac: 2, c: 0 } })),
    tideComes: table(layer => {
      layer.onFishTideComing();
      layer.onMutiFishComing();
    }),
    taskComes: table(layer => layer.onLimitTimeTaskComing()),
    taskEnds: table(layer => {
      layer.showLimitTimeOver();
      layer.showLimitTimeFail();
      layer.showLimitTimeTaskAward(0, { ac: 2, o: 10 });
    }),
    fishCome: table(layer => layer.onSpFishComing(8)),
    cards: table(layer => layer.showFoCardComeing({ num: 27, player: 0 })),
    bet: table(layer => {
      // The starts come at 0.01, 0.41 and 0.81 seconds, with the multiples 2, 3 and 5.
      for (const [i, multiple] of [2, 3, 5].entries())
        layer.scheduleOnce(() => layer.onFatalStart(0, 300, multiple), 0.4 * i + 0.01);
      // Falls just before the second start at 0.41 seconds, so the end of one bet and the start of
      // the next are seen close together.
      layer.scheduleOnce(() => layer.onFatalOver(1, 8800, 2), 0.4);
    }),
    bursts: table(layer => {
      // The four kinds stand at x 260, 510, 760 and 1010, so they do not cover each other. The two
      // effects below reuse the first and third x with a different y.
      for (const [i, kind] of [20, 21, 22, 23].entries()) layer.showFishParticle(0, { x: 260 + i * 250, y: 360 }, kind);
      layer.showFishSeckillEffect({ x: 260, y: 420 }, 0);
      layer.showFishSeckillEffect({ x: 760, y: 420 }, 2);
    }),
    skills: table(layer => {
      layer.playSkillState(0, 0);
      layer.playSkillState(1, 3);
      layer.playSummonAction(0, AT);
      // Waits two seconds so that the effects above are seen first.
      layer.scheduleOnce(() => layer.showWarheadBlinkAction(), 2);
    }),
    emoji: table(layer => {
      // The ids must belong to seated players: the first emoji goes from the user to 102, the
      // second from 103 to the user.
      layer.shwoEmojiAction({ uId: ME, tId: 102, key: 'ei1', num: 1 });
      layer.shwoEmojiAction({ uId: 103, tId: ME, key: 'ei4', num: 1 });
    }),
    broke: table(layer => {
      layer.fishCreateAlmsBtn({ a: 500 });
      layer.fishPlayBorke({ u: 102 });
    }),
    harpoon: table(layer => layer.showHarpoonBingo(0, 4200)),
    armour: table(layer => layer.onSunderArmor(AT, ME, 1800)),
    props: table(layer => layer.createProps(0, AT, { c: 500, ac: 2, g: 30, sr: 1 })),
  },
} satisfies Samples;
