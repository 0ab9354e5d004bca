import { Component, call, fadeOut, type Node, type Point, sequence } from '#engine';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { WIDE_SHIFT } from '../NavigateLayer.ts';

const LAST_STEP = 5;

/** Explains all controls of the room to new players. */
export class GuideSecondLayer extends Component {
  firstStepIcon!: Node;
  secondStepIcon!: Node;
  secondStepUpItem!: Node;
  secondStepChangeTurret!: Node;
  thirdStepIcon!: Node;
  fourthStepIcon!: Node;
  fifthStepIcon!: Node;
  fifthStepNaviItem!: Node;
  private curStep = 1;

  override onLoad(): void {
    super.onLoad();
    dispatchEvent(AppEvent.NTF_SHOW_SKILL, false);
    this.node.on('end', this.onTouchEnd, this);
    DialogManager.pushDialog(this, this.onTouchEnd);
  }
  override onDestroy(): void {
    super.onDestroy();
    DialogManager.removeDialog(this.node);
  }

  refreshView(whole: boolean | null): void {
    if (!whole) return;
    this.curStep = LAST_STEP;
    const { DEVICE_W: w, DEVICE_H: h, SCALE_FIT: f } = WindowUtil;
    const place = GameConfig.getTopoSeat(GameModel.myRealSeat);
    const turret = GameConfig.posTurrets[place];
    const left = place === 0;
    const handle = GameConfig.getSuitPosX(w - this.fifthStepNaviItem.width / 2, WIDE_SHIFT, 2);
    const marks: [Node, Point | null][] = [
      [this.firstStepIcon, { x: w / 2, y: h / 2 + 133 * f }],
      [this.secondStepIcon, { x: 140 * f, y: h / 2 + 50 * f }],
      [this.secondStepUpItem, ViewModel.getGameNaviItemPosByName('upGrade')],
      [this.secondStepChangeTurret, turret && { x: turret.x, y: turret.y + 90 * f }],
      [this.thirdStepIcon, { x: left ? w / 2 + 150 * f : 132 * f, y: h / 2 - 129 * f }],
      [this.fourthStepIcon, { x: w / 2 + (left ? 50 : -50) * f, y: 10 * f }],
      [this.fifthStepIcon, { x: w / 2 + 150 * f, y: h / 2 }],
      [this.fifthStepNaviItem, { x: handle, y: h / 2 }],
    ];
    for (const [mark, at] of marks) {
      mark.active = !!at;
      // the menu's handle has the same size on all screens
      mark.scale = mark === this.fifthStepNaviItem ? 1 : f;
      if (at) mark.setPosition(at.x, at.y);
    }
  }

  private onTouchEnd(): void {
    if (this.curStep++ !== LAST_STEP) return;
    dispatchEvent(AppEvent.NTF_SHOW_SKILL, true);
    this.node.stopAll();
    this.node.run(
      sequence(
        fadeOut(0.5),
        call(() => dispatchEvent(AppEvent.VIEW_CLOSE_GAME_SECOND_GUIDE_LAYER)),
      ),
    );
  }
}
