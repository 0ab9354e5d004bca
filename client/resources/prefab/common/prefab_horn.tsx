/*
 * Builds a strip on which news lines appear, with a loudspeaker at its left end. HornLayer gets a
 * function that makes lines and a node to put them on, and a mask hides what is outside the free
 * part of the strip.
 */
import { Mask, type NodeProps, Sprite } from '#engine';
import { HornItem } from '#fish/View/Horn/HornItem';
import { HornLayer } from '#fish/View/Horn/HornLayer';
import { Light } from '#kit';

/** Space for the loudspeaker on the left and the round end on the right. */
const [LEFT, RIGHT] = [44, 14];

const Line = () => {
  const item = new HornItem();
  // The cast turns off the type check between the label and richTxt.
  return <Light rich text="" size={20} fill={0xffffff} align="left" components={[item]} ref={l => (item.richTxt = l as never)} />;
};

/** The news strip. */
export default ({ width = 530, ...place }: NodeProps = {}) => {
  const horn = new HornLayer();
  horn.item = Line;
  // With the default width of 530 the mask is 472 wide and centred at 15, which leaves 44 free on
  // the left and 14 on the right. pBg stands at the right edge of the mask.
  return (
    <node name="horn" {...place} components={[horn]}>
      <Sprite frame="horn/strip" width={width} height={32} />
      <Mask x={(LEFT - RIGHT) / 2} width={width - LEFT - RIGHT} height={32}>
        <node x={(width - LEFT - RIGHT) / 2} ref={n => (horn.pBg = n)} />
      </Mask>
      <Sprite frame="icon/horn" x={22 - width / 2} y={1} width={32} height={32} />
    </node>
  );
};
