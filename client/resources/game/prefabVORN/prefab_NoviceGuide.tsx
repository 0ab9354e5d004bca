/*
 * Builds the hints for new players: a tapping hand, two text bubbles and a swipe to the left. The
 * bubbles and the swipe start hidden, and UnForceGuide holds each node to show it when needed.
 */
import { fadeTo, forever, type Node, type NodeProps, Sprite, sequence, wait } from '#engine';
import { UnForceGuide } from '#fish/View/NewPlayerGuide/UnForceGuide';
import { Body } from '#kit';
import { press, TappingHand } from '../room/hand.tsx';

/**
 * The origin is at the bottom, so a tip is placed by the point of its bubble. The bubble reaches
 * from 19 to 81, the full height. The props come last, so a caller can override the defaults.
 */
const Tip = ({ text, width, ...props }: NodeProps & { text: string; width: number; ref?: (node: Node) => void }) => (
  <node active={false} width={width} height={81} anchorY={0} {...props}>
    <Sprite frame="guide/tip" width={width} height={62} y={50} />
    <Sprite frame="guide/tip_point" y={11} />
    <Body text={text} size={22} y={52} />
  </node>
);

export default () => {
  const guide = new UnForceGuide();
  // Each arrow's cycle lasts 1.2 s, as the wait taken at the start is given back at the end: for i
  // = 2, 0.3 + 0.2 + 0.4 + 0.3. The arrows therefore stay in step, and the light runs leftwards
  // from the hand.
  return (
    <node name="prefab_NoviceGuide" components={[guide]}>
      <TappingHand name="handNode" ref={n => (guide.handNode = n)} />
      <Tip name="speedTip" text="新炮台-来体验下狂暴属性吧" width={330} ref={n => (guide.speedTip = n)} />
      <Tip name="longPressSkillTip" text="长按,可自动使用" width={220} y={128} ref={n => (guide.longPressSkillTip = n)} />
      <node name="leftActionNode" active={false} width={190} height={80} ref={n => (guide.leftActionNode = n)}>
        {[0, 1, 2].map(i => (
          <Sprite
            frame="kit/arrow_left"
            x={-40 - i * 26}
            scale={0.7}
            opacity={60}
            ref={s => s.node.run(forever(sequence(wait(i * 0.15), fadeTo(0.2, 255), fadeTo(0.4, 60), wait(0.6 - i * 0.15))))}
          />
        ))}
        <Sprite frame="guide/hand_left" x={30} ref={s => press(s.node, 24, 0)} />
      </node>
    </node>
  );
};
