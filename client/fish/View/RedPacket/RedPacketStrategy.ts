/*
 * Lists ways to earn red packets and takes the player to them. Assigning `info` stores the ways
 * and sets the row count, and each row keeps its own way for the click. The `type` of a way
 * decides its icon, its unit and its link: 1 leads to a room, 2 to an activity.
 */
import { Component, type Label, type List, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { prompt } from '../../Common/prompt.ts';
import { ENYM_INNER_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';

/**
 * A way to earn red packets: in rooms, with the remaining number of times, or in an activity, with the remaining amount in fen.
 */
export type Way = { name: string } & ({ type: 1; room: number[]; lt: number } | { type: 2; aid: number; lm: number });

const PICTURES = 'common/redPacketVORN';

/**
 * Takes the first room that `HallModel` knows, otherwise the last id of the list, and 0 if the
 * list is empty. The icon and the link both use it, so they agree.
 */
const roomOf = (ids: number[]): number => ids.find(id => HallModel.getNormalRoomInfoByRoomId(id)) ?? ids.at(-1) ?? 0;
/**
 * Ids above 3000 share the pictures of the ids 2000 lower: 3001 uses the picture of 1001, while
 * 3000 keeps its own number.
 */
const roomIcon = (id: number): string => `team_room_icon_${id > 3000 ? id - 2000 : id}_vorn`;

/** A way to earn red packets. */
export class RPStrategyItem extends Component {
  icon!: Sprite;
  title!: Label;
  des!: Label;
  times!: Label;
  btn!: Node;
  state!: Node;
  private way: Way | null = null;

  updateView(way: Way): void {
    this.way = way;
    const icon = way.type === 1 ? roomIcon(roomOf(way.room)) : 'fish_red_packet_common_icon_vorn';
    CommonUtil.updateSpriteFrame(this.icon, `${PICTURES}/${icon}`);
    this.title.text = way.name;
    // Rooms show a number of times, such as "3次". Activities show fen as yuan, so 250 gives "2.5".
    this.times.text = way.type === 1 ? `${way.lt}次` : String(way.lm / 100);
    // Places the number directly after the description, whatever its width.
    this.times.node.x = this.des.node.x + this.des.node.width;
    // When nothing remains, the state mark replaces the button.
    this.state.active = (way.type === 1 ? way.lt : way.lm) === 0;
    this.btn.active = !this.state.active;
  }

  onClick(): void {
    const { way } = this;
    // Activities are checked first, so they stay reachable from a team room. Only links to other
    // rooms are refused there.
    if (way?.type === 2)
      dispatchEvent(AppEvent.EVT_INNER_LINK, {
        nInnerType: ENYM_INNER_TYPE.kInnerTypeNewPlayer,
        nFstLevel: 2,
        nSndLevel: way.aid,
      });
    else if (GameModel.isTeamRoom) prompt('您在小队，不能跳转到其他房间');
    else if (way)
      dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeGame, nFstLevel: roomOf(way.room) });
  }
}

/** @unused */
export class RedPacketStrategy extends Component {
  list!: List;
  private ways: Way[] = [];

  set info({ list }: { list: Way[] }) {
    // The ways must be stored before the count is set, because the rows read them by index.
    this.ways = list;
    this.list.setCount(list.length);
    this.list.scrollTo('start');
  }

  onUpdateItem(row: Node, index: number): void {
    row.get(RPStrategyItem)?.updateView(this.ways[index]);
  }
}
