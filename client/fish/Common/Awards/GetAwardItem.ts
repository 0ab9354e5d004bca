/*
 * Fills one award row from a key and an amount. The amount and the name are written without
 * waiting for the picture, which starts the row's animation once it has loaded. A row can be
 * refreshed again before that, so a ticket lets just the newest load touch the icon.
 */
import { type Armature, Clips, Component, escapeRich, isValid, type Label, type RichText, type Sprite, Ticket } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { KKPROPCONFIG } from '../../Core/AppDef.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { termOf } from '../propLooks.ts';

function daysOf(prop: KKPROPCONFIG): string {
  const term = termOf(prop);
  // An empty term is returned as it is, so a prop without a duration gets no empty brackets after
  // its name.
  return term && `<color=#FDFF5D>（${term}）</color>`;
}

/** A row in a list of awards: picture, amount, coloured name and highlight. @unused */
export class GetAwardItem extends Component {
  icon: Sprite | null = null;
  count: Label | null = null;
  propName: RichText | null = null;
  highlight: Armature | null = null;
  private picture = new Ticket();

  refresh({ key, value }: { key: string; value: number }): void {
    const prop = GameConfig.getTaskAwardIconResByKey(key);
    // Without a picture of its own, the key falls back to the icon from HallModel, then to the
    // default of KKPROPCONFIG. `||` also skips an empty path.
    const picture = prop?.res || HallModel.findUrlInfoByKey(key)?.icon || new KKPROPCONFIG().res;
    const mine = this.picture.next();
    CommonUtil.loadTexture(picture, frame => {
      if (!mine.current || !this.icon || !isValid(this.icon)) return;
      this.icon.frame = frame;
      this.playAni();
    });
    if (this.count) this.count.text = `x${MoneyUtil.getCalculateMoney(value)}`;
    const { name } = prop ?? new KKPROPCONFIG();
    if (this.propName) this.propName.text = `<color=#FFFFFF>${escapeRich(name)}</color>${prop ? daysOf(prop) : ''}`;
  }

  playAni(): void {
    this.get(Clips)?.play('anim_award');
    const { highlight } = this;
    if (!highlight) return;
    highlight.node.active = true;
    highlight.play('vorn_award_daoju', 1);
    highlight.queue('vorn_award_daoju_loop', 0);
  }
}
