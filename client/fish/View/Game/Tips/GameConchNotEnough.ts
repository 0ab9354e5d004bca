import { Component } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';

/** Leads a player who is short of shells to the shop, which takes the notice away when it opens. */
export class GameConchNotEnough extends Component {
  onClickExchange(): void {
    HallModel.shopContentType = ENUM_SHOP_TYPE.shell;
    dispatchEvent(AppEvent.WEB_GET_HALL_SHOP_INFO);
  }
}
