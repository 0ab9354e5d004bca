/*
 * Lets props fall out of a fish or a chest and fly to the winner or to a button. `createProps`
 * turns the awards into icons and names, places a caption where there is room, arranges the icons
 * around it and sends them off one after another. The caption goes when the first icon leaves.
 * `enter` must run after `propJson` is set and before props drop, because it prepares the layouts.
 * The novice gift has its own flight, which ends by opening the gift.
 */
import {
  call,
  instantiate,
  moveBy,
  moveTo,
  Node,
  type Point,
  parallel,
  type Rect,
  removeSelf,
  scaleTo,
  sequence,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { bob, swoop } from '../../../Common/motions.ts';
import { termOf } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { COLOR } from '../../../Core/AppConf.ts';
import {
  type AwardMap,
  ENUM_GIFT_PACK_TYPE,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_ZORDER,
  KKRICHTXTINFO,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_PROP } from '../../../Core/AppRes.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { NoveceGIftBinggo } from '../Binggo/NoveceGIftBinggo.ts';
import { GropPropTxt } from '../FishEffect/GropPropTxt.ts';
import { fieldToScreen } from '../positions.ts';
import type { Member } from '../RoomLayer.ts';
import { centred, Spot, times } from '../Spot.ts';
import { type EffectStage, flightTime } from './EffectStage.ts';
import { type DropLayout, fitted } from './MoneyFlight.ts';

/** Chips, score, experience and boss stones have their own animations. */
const QUIET = ['c', 's', 'e', 'sjs'];
/**
 * Limits the icons of one kind of prop. The caption still gives the full amount.
 */
const MOST_ICONS = 8;
/** The largest layout. It is also used if there are more props than positions. */
const LARGEST = 9;
const PACE = 0.6;

const note = (text: string, color = new KKRICHTXTINFO().color): KKRICHTXTINFO =>
  Object.assign(new KKRICHTXTINFO(), { text, color });

/** Maximum number of names in a row. */
const IN_ROW = 4;
const LINE = 28;

/** Divides the names of the props into rows of similar length. */
function inRows(props: KKRICHTXTINFO[][]): KKRICHTXTINFO[][] {
  // Five names need two rows, so they are split into 3 and 2 instead of 4 and 1. No row is empty
  // as long as there is at least one name.
  const rows = Math.ceil(props.length / IN_ROW);
  const length = Math.ceil(props.length / rows);
  return Array.from({ length: rows }, (_, row) => props.slice(row * length, (row + 1) * length).flat());
}
/**
 * Estimated area of the text, because it is needed before the text has loaded. Chinese characters are as wide as they are high,
 * and others are a little more than half as wide.
 */
function boxOf(rows: KKRICHTXTINFO[][]): Rect {
  // `reduce` has no start value, so a row without letters would throw. `createProps` returns early
  // if there are no drops, and names come with a trailing space. At a font size of 20, "x5 "
  // counts as 3 * 0.6 * 20 = 36 wide.
  const widths = rows.map(row =>
    row.flatMap(({ text, fontSize }) => [...text].map(letter => (letter > '~' ? 1 : 0.6) * fontSize)).reduce((a, b) => a + b),
  );
  const { x, y, width, height } = centred(Math.max(...widths), LINE);
  // Further rows extend the area downwards and leave its top edge in place. Three rows add 56 to
  // the height and lower `y` by 56.
  const more = LINE * (rows.length - 1);
  return { x, y: y - more, width, height: height + more };
}
/**
 * The line break goes before the first part of each row except the first. That part is copied, so
 * the original names don't change.
 */
const inLines = (rows: KKRICHTXTINFO[][]): KKRICHTXTINFO[] =>
  rows.flatMap((row, i) => row.map((part, k) => (i && !k ? { ...part, text: `\n${part.text}` } : part)));

interface Drop {
  key: string;
  picture: string;
}

/** Props that a fish drops in addition to chips. */
export class PropFlight implements Member {
  propJson!: DropLayout;
  /**
   * Empty until `enter` has run. Without a layout, `createProps` shows no icons.
   */
  private _propInfo: DropLayout = {};

  constructor(private stage: EffectStage) {}

  enter(): void {
    this._propInfo = fitted(this.propJson);
  }

  createProps = (seat: number, from: Point, awards: AwardMap, inView = false): void => {
    // Points from the chest are already in screen coordinates (`inView`), while those from a fish
    // must be converted.
    const fell = inView ? from : fieldToScreen(from);
    const home = this.stage.before(seat, -60);
    const { drops, names } = this.dropsOf(seat, awards);
    if (!home || !drops.length) return;
    const rows = inRows(names);
    MusicUtil.playEffectMusic(FISH_MUSIC_PROP);

    // Layouts are chosen by the number of icons, and 12 icons use layout 9. The last position in a
    // layout is for the caption, the others are for icons.
    const places = this._propInfo[Math.min(drops.length, LARGEST)];
    if (!places) return;
    const below = places[places.length - 1];
    const caption = new Node();
    caption.scale = WindowUtil.SCALE_FIT;
    // A drop with `ec` hides the caption. The node is still needed, because the icons are placed
    // relative to it.
    caption.active = !drops.some(drop => drop.key === 'ec');
    this.stage.node.add(caption, ENUM_ZORDER.PROP_FLY);
    // The caption may end up away from the requested point to avoid other things, so its position
    // is read only after this call.
    Spot.of(caption).standNear({ x: fell.x + below.x, y: fell.y + below.y }, times(boxOf(rows), caption.scale));
    // the icons are positioned relative to the text
    const at = { x: caption.x - below.x, y: caption.y - below.y };
    this.stage.load('game/prefabVORN/prefab_drop_prop_txt', prefab => {
      // The icons may already have left and destroyed the caption while the text was loading.
      if (!caption.valid) return;
      const text = caption.add(instantiate(prefab));
      // Moves the text down by half of its additional rows, to match the area from `boxOf`. Three
      // rows are lowered by 28.
      text.y = (-LINE * (rows.length - 1)) / 2;
      text.get(GropPropTxt)?.refresh(inLines(rows));
    });

    for (const [i, drop] of drops.entries()) {
      // Icons beyond the last position start again at the first, and the caption's position is
      // left out.
      const { x, y } = places[i % (places.length - 1)];
      this.flyDrop(drop, i, { x: at.x + x, y: at.y + y }, home, at, () => {
        // Runs for each icon as it leaves, so the guide is tied to index 0 and starts at most once
        // for a drop.
        caption.destroy();
        if (!i && this.stage.isMine(seat) && drops.some(({ key }) => key === 'sr')) guideToShips();
      });
    }
  };

  private dropsOf(seat: number, awards: AwardMap): { drops: Drop[]; names: KKRICHTXTINFO[][] } {
    const drops: Drop[] = [];
    const names: KKRICHTXTINFO[][] = [];
    for (const [key, amount] of Object.entries(awards)) {
      // Written as a negation so that an amount that isn't a number is skipped as well.
      if (QUIET.includes(key) || !(amount > 0)) continue;
      if (key === 'g' && !this.stage.isMine(seat)) break;
      // The number of icons for `g` depends on the player's current multiple: 5000 at a multiple
      // of 100 gives 5 icons. The lower limit of 1 prevents a division by zero.
      const worth = key === 'g' ? Math.ceil(amount / Math.max(1, GameModel.myCurMul) / 10) : Math.ceil(amount);
      const prop = GameConfig.getPropInfoByKey(key);
      if (!prop) continue;
      const picture = GameConfig.getResByPropInfo(prop);
      for (let i = 0; i < Math.min(worth, MOST_ICONS); i++) drops.push({ key, picture });
      const term = termOf(prop);
      const name = note(`${prop.name || '神秘礼物'}x${amount} `);
      // Name and term form one entry, so `inRows` keeps them in the same row.
      names.push(term ? [name, note(`(${term}) `, COLOR.COLOR_FDFF5D)] : [name]);
    }
    return { drops, names };
  }

  private flyDrop({ key, picture }: Drop, index: number, from: Point, home: Point, at: Point, leaves: () => void): void {
    const fit = WindowUtil.SCALE_FIT;
    // `g` flies to the lottery button. If the button has no position, it flies to the turret like
    // other props.
    const button = key === 'g' ? ViewModel.getGameNaviItemPosByName('pointLottery') : null;
    const to = button ?? home;
    const size = button ? 0.8 * fit : fit;
    // For flights to the turret, the time is measured to a point beyond it, by half the height
    // between caption and turret. With the caption at 200 and the turret at -300, that point is at
    // -550.
    const seconds = flightTime(from, button ?? { x: home.x, y: home.y + (home.y - at.y) / 2 }, PACE);
    const icon = CommonUtil.addSprite(picture).node;
    icon.name = key;
    icon.scale = 0.01 * fit;
    icon.setPosition(from.x, from.y);
    this.stage.flights.add(icon, ENUM_ZORDER.PROP_FLY);
    // Icons start 0.15 seconds apart, so the eighth begins after 1.05 seconds. They pop up, shrink
    // a little and bob before `leaves` is called and the flight begins.
    icon.run(
      sequence(
        wait(0.15 * index),
        scaleTo(0.4, size),
        scaleTo(0.4, 0.7 * size),
        bob(4),
        call(() => {
          leaves();
          if (button) dispatchEvent(AppEvent.NTF_SHOW_LOTTERY_BTN_ACTION);
        }),
        parallel(swoop(seconds, from, to), scaleTo(seconds, 0.3 * fit)),
        removeSelf(),
      ),
    );
  }

  /** Lets the novice gift fall out of a fish, and shows where the player can find it. */
  noviceGiftAction = (from: Point): void => {
    // Without a gift button there is nowhere to point to, so the gift isn't shown at all.
    const button = ViewModel.getGameNaviItemPosByName('giftPack');
    if (!button) return;
    const at = fieldToScreen(from);
    const fit = WindowUtil.SCALE_FIT;
    this.stage.load('game/prefabVORN/prefab_novice_gift_drop', prefab => {
      const node = instantiate(prefab);
      const gift = node.get(NoveceGIftBinggo);
      node.setPosition(at.x, at.y);
      this.stage.node.add(node, ENUM_ZORDER.PROP_FLY);
      gift?.refreshView(ENUM_GIFT_PACK_TYPE.beginer_welfare);
      node.run(
        sequence(
          wait(0.15),
          bob(2, 10 * fit),
          moveBy(0.2, 20, 0),
          moveTo(flightTime(at, button, PACE), button.x, button.y),
          call(() => {
            // The gift opens on arrival, and its node stays for another 0.7 seconds so that this
            // can be seen.
            gift?.open();
            dispatchEvent(AppEvent.NTF_SHOW_GIFT_PACK_CONTENT);
          }),
          wait(0.7),
          removeSelf(),
        ),
      );
    });
  };
}

/** Explains the pirate ships to players who have won their first rudder. */
function guideToShips(): void {
  const { changeShip } = ENUM_NEW_PLAYER_GUIDE_ID;
  // Stops if there is no entry for this guide, so neither the flag nor the guide is set.
  if (!NewPlayerGuideModel.getGuideById(changeShip)) return;
  FishStorageModel.needChangeShipGuide = true;
  NewPlayerGuideModel.addNeedUnForceGuide(changeShip, true);
}
