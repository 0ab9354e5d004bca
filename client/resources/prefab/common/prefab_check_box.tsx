/*
 * Builds a drop-down box: a button showing the current choice, and a list under it that starts
 * hidden. The CheckBox component gets the list's node, its content node and a template for the
 * choices, and a press on the button goes to its selectNumBtnClick.
 */
import { Button, Label, Layout, Mask, type NodeProps, ScrollView, Sprite } from '#engine';
import { CheckBox } from '#fish/Common/Controls/CheckBox';
import { Heading } from '#kit';
import { SelectNum } from '../../common/widgets.tsx';

const [WIDTH, HEIGHT, LIST] = [200, 46, 184];

export default (props: NodeProps = {}) => {
  const box = new CheckBox();
  box.numItem = SelectNum;
  // The mask's centre is at -23 - 92 + 8 = -107, so it covers -15 to -199. The button reaches down
  // to -25 and comes later, so it hides the top 10 of the mask and the list seems to come out from
  // behind it.
  return (
    <node name="prefab_check_box" width={WIDTH} height={HEIGHT} {...props} components={[box]}>
      <Mask y={-HEIGHT / 2 - LIST / 2 + 8} width={WIDTH} height={LIST}>
        <ScrollView
          name="list"
          width={WIDTH}
          height={LIST}
          active={false}
          content={<Layout flow="down" margin={[0, 12, 0, 6]} ref={l => (box.pContent = l.node)} />}
          components={[Object.assign(new Sprite(), { frame: 'kit/input' })]}
          ref={s => (box.ScrollView = s.node)}
        />
      </Mask>
      <Button name="select" frame="kit/input" width={WIDTH + 4} height={HEIGHT + 4} onClick={box.selectNumBtnClick}>
        <Heading name="num" x={-12} size={21} width={WIDTH - 56} height={36} overflow="shrink" ref={l => (box.numLabel = l)} />
        <Label
          name="arrow"
          text="︿"
          x={WIDTH / 2 - 22}
          anchorY={0.22}
          size={20}
          fill={0x1270d4}
          ref={l => (box.arrowLabel = l)}
        />
      </Button>
    </node>
  );
};
