import { Component } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_ACTIVE_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { CarnivalRequest } from '../../Core/Event/data.ts';
import { HallModel } from '../../Models/HallModel.ts';
import type { ActivityBrowser } from '../Active/ActivityBrowser.ts';
import { slideIn } from './slideIn.ts';

/** The second tab of the carnival, with activities for new players. */
export class NewPlayerActive extends Component {
  browser!: ActivityBrowser;

  createActiveDialog(link: CarnivalRequest | null): void {
    this.browser.onChange = () => dispatchEvent(AppEvent.NTF_UPDATA_NEW_PLAYER_RED_ROT);
    this.upDataActiveDialog(link);
    slideIn(this.node);
  }

  upDataActiveDialog(request: CarnivalRequest | null): void {
    this.browser.initContent(ENUM_ACTIVE_TYPE.newPlayer, HallModel.carnivaListInfo.activitys, request?.nSec, request?.again);
  }
}
