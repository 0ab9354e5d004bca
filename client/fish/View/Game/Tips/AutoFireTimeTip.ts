import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { AccountModel } from '#main/Models/AccountModel';
import { openShop } from '../../../Common/entrances.ts';
import { inBlue } from '../../../Common/richText.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { NobilityConfig } from '../../../Config/NobilityConfig.ts';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';

const minutes = (seconds: number): string => `${inBlue(Math.floor(seconds / 60))}分钟/天`;

function allowance(): string[] {
  const { level, status } = AccountModel.myUserInfo.nobleInfo;
  if (level < 1 || status !== 0)
    return [
      `非贵族用户自动开炮可使用:${minutes(GameConfig.autoFireFreetime)}`,
      '成为贵族用户可以延长使用时间!',
      `(充值达${inBlue(1)}元即可成为贵族)`,
    ];
  return [
    `贵族${level}用户自动开炮使用时间${minutes(NobilityConfig.getAutoFireTimeByLevel(level))}`,
    '提高贵族等级可以延长使用时间!',
    '(提高贵族等级享受更好的福利)',
  ];
}

/** Explains the daily time for auto fire, and how to get more. */
export class AutoFireTimeTip extends BaseDialog {
  lines!: Label;

  override onLoad(): void {
    super.onLoad();
    this.lines.text = allowance().join('\n');
  }
  onClickCharge(): void {
    openShop(ENUM_SHOP_TYPE.coin);
    this.onClose();
  }
}
