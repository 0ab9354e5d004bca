import { type Button, Component, type Label } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { log, toJson } from '#platform';

/** A simple test scene. It logs touches, and loads a swim path and the picture of a fish. */
export class Helloworld extends Component {
  label!: Label;
  button: Button | null = null;
  text = 'hello';

  override onLoad(): void {
    for (const type of ['start', 'move', 'end', 'cancel'] as const)
      this.button?.node.on(type, () => log(`Helloworld TOUCH_${type.toUpperCase()} >>>`), this);
  }
  override start(): void {
    this.label.text = this.text;
    CommonUtil.loadJson('game/dataVORN/path/path401', path => {
      log(toJson(path));
      CommonUtil.loadTexture('fish/icon/405', ({ name, width, height }) => log(`${name} ${width} x ${height}`));
    });
  }
  onClick(_event: unknown, data: string): void {
    log(`onClick >>>${data}`);
  }
}
