import { Sprite, view } from '#engine';
import { ExitTip } from '#fish/View/Game/Exit/ExitTip';
import { Body, Heading, Icon } from '#kit';

/** Placed in the window, so its root begins at the lower left corner. */
export default () => {
  const tip = new ExitTip();
  tip.needEnterAnim = false;
  return (
    <node name="prefab_result_prop_info" anchorX={0} anchorY={0} width={view.width} height={view.height} components={[tip]}>
      <node name="container" width={330} height={112} ref={n => (tip.container = n)}>
        <Sprite frame="kit/row" width={338} height={120} />
        <Icon name="icon" size={72} x={-112} ref={s => (tip.icon = s)} />
        <Heading name="propName" text="" x={-60} y={32} size={23} align="left" ref={l => (tip.propName = l)} />
        <Body
          name="propDesp"
          text=""
          x={-60}
          y={14}
          anchorY={1}
          width={212}
          height={62}
          size={18}
          lineHeight={22}
          align="left"
          valign="top"
          overflow="shrink"
          ref={l => (tip.propDesp = l)}
        />
      </node>
    </node>
  );
};
