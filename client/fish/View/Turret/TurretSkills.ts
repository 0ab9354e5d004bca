import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { make, type Template } from '../../Common/template.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { TurretAttribute, TurretSkin } from '../../Config/rows.ts';

/** Shows a row for each attribute of a skin. */
export class TurretSkills extends Component {
  row!: Template;

  show(skin?: TurretSkin): void {
    for (const index of skin?.battery_attr ?? []) {
      const attribute = GameConfig.turretSkillInfo[index];
      if (attribute) this.node.add(make(this.row)).get(TurretSkillRow)!.show(attribute);
    }
  }
}

export class TurretSkillRow extends Component {
  icon!: Sprite;
  title!: Label;
  description!: Label;

  show({ attr_icon, attr_name, attr_desc }: TurretAttribute): void {
    CommonUtil.updateSpriteFrame(this.icon, attr_icon);
    this.title.text = attr_name;
    this.description.text = attr_desc;
  }
}
