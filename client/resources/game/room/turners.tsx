/*
 * Adds two arrow buttons to a carousel; each click scrolls it one way, and a component decides on
 * every update whether the arrows are visible.
 */
import { Button, Component, Sprite } from '#engine';
import type { UIScrollSelect } from '#fish/Common/Lists/UIScrollSelect';

class WhileItTurns extends Component {
  ring!: UIScrollSelect;

  override update(): void {
    // Both conditions must hold. The component sits on the arrows' parent, which stays active
    // while they are hidden.
    for (const arrow of this.node.children) arrow.active = this.ring.canMove && this.ring.canTouch;
  }
}

/** Arrows on both sides of the carousel, which show that there are more entries. */
export const Turners = ({ of: ring, x, y }: { of: UIScrollSelect; x: number; y: number }) => (
  <node y={y} components={[Object.assign(new WhileItTurns(), { ring })]}>
    {[-1, 1].map(side => (
      <Button
        name={side < 0 ? 'turnLeft' : 'turnRight'}
        x={side * x}
        width={44}
        height={66}
        press="scale"
        active={false}
        onClick={() => (side < 0 ? ring.scrollToLeft() : ring.scrollToRight())}
      >
        <Sprite frame="kit/arrow_right" scaleX={side * 0.6} scaleY={0.6} />
      </Button>
    ))}
  </node>
);
