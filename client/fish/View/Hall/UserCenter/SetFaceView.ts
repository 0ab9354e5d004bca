import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { FaceConfig } from '#main/Config/FaceConfig';
import { make, type Template } from '../../../Common/template.ts';
import { FaceItem } from './FaceItem.ts';

/** Lets the player choose one of the built-in portraits. It closes when the server has answered. */
export class SetFaceView extends BaseDialog {
  grid!: Node;
  item!: Template;

  override onLoad(): void {
    super.onLoad();
    for (let i = 0; i < FaceConfig.getTotalFaces(); i++)
      this.grid.add(make(this.item)).get(FaceItem)?.refresh(FaceConfig.getFaceAvatarName(i));
  }
}
