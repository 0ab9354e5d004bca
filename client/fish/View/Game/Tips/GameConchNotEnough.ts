import { Component } from '#engine';
import { openShop } from '../../../Common/entrances.ts';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';

/** Leads a player without enough shells to the shop. It closes when the shop opens. */
export class GameConchNotEnough extends Component {
  onClickExchange(): void {
    openShop(ENUM_SHOP_TYPE.shell);
  }
}
