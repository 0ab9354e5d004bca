import { Component } from '#engine';
import { openShop } from '../../../Common/entrances.ts';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';

/** Leads a player who is short of shells to the shop, which takes the notice away when it opens. */
export class GameConchNotEnough extends Component {
  onClickExchange(): void {
    openShop(ENUM_SHOP_TYPE.shell);
  }
}
