/*
 * Builds small reusable widgets around controller components: an award explanation, a switch, a
 * progress bar and a list entry. Each one creates its controller, binds it to the tree and lets
 * refs fill its fields. Where a caller can ask for the controller, it is handed over after the
 * tree is built, so its parts can be used at once.
 */
import { Button, type Label, Layout, type NodeProps, Sprite } from '#engine';
import { SignItemDetail } from '#fish/Common/Awards/SignItemDetail';
import { CustomToggle } from '#fish/Common/Controls/CustomToggle';
import { ProgressBar } from '#fish/Common/Controls/ProgressBar';
import { SelectNumItem } from '#fish/Common/Controls/SelectNumItem';
import { Body, Caption, Heading, Icon, Progress, SwitchFace } from '#kit';

/**
 * Whatever is passed to `PropCard` needs these fields. They may be null until its refs fill them.
 */
interface TellsProp {
  icon: Sprite | null;
  propName: Label | null;
  propDesp: Label | null;
}

/** Picture, name and description of a prop. `width` is the width of the text. */
export const PropCard = ({ of, x, width }: { of: TellsProp; x: number; width: number }) => (
  <node name="prop">
    <Icon name="icon" size={72} x={x - 51} ref={s => (of.icon = s)} />
    <Heading name="propName" x={x} y={32} size={23} align="left" ref={l => (of.propName = l)} />
    <Body
      name="propDesp"
      x={x}
      y={14}
      anchorY={1}
      width={width}
      height={62}
      size={18}
      lineHeight={21}
      align="left"
      valign="top"
      overflow="shrink"
      ref={l => (of.propDesp = l)}
    />
  </node>
);

/** The explanation of an award. */
export const Detail = () => {
  // The card is 300 wide, from -150 to 150. The icon is centred at -52 - 51 = -103, and the text
  // runs from -52 to 144.
  const detail = new SignItemDetail();
  return (
    <node name="prefab_signitemdetail" width={300} height={104} components={[detail]}>
      <PropCard of={detail} x={-52} width={196} />
    </node>
  );
};

/** An on/off switch. */
export const OnOff = ({ ref, ...props }: NodeProps & { ref?: (toggle: CustomToggle) => void } = {}) => {
  const toggle = new CustomToggle();
  // The switch starts in its "on" look, with the other face hidden. `components` follows the
  // spread props, so a caller cannot replace the toggle.
  const tree = (
    <Button width={100} height={56} onClick={toggle.onToggleClick} {...props} components={[toggle]}>
      <SwitchFace on ref={n => (toggle.onNode = n)} />
      <SwitchFace active={false} ref={n => (toggle.offNode = n)} />
    </Button>
  );
  ref?.(toggle);
  return tree;
};

/** A progress bar with the text "value / target". */
export const TargetBar = ({ width = 360, ref, ...props }: NodeProps & { ref?: (bar: ProgressBar) => void } = {}) => {
  const bar = new ProgressBar();
  const tree = (
    <Progress
      tone="yellow"
      width={width}
      {...props}
      components={[bar]}
      ref={p => {
        // The controller needs both the whole bar, for its progress, and the fill part.
        bar.progressBar = p;
        bar.barPre = p.fill;
      }}
    >
      <Layout gap={6}>
        <Caption text="0" size={19} ref={l => (bar.lbMin = l)} />
        <Caption text="/" size={19} ref={l => (bar.xieGang = l)} />
        <Caption text="1" size={19} ref={l => (bar.lbMax = l)} />
      </Layout>
    </Progress>
  );
  // By now the refs have set the bar and its labels, so the caller may set numbers immediately.
  ref?.(bar);
  return tree;
};

/** An entry of a drop-down list. */
export const SelectNum = ({ width = 176, ...props }: NodeProps = {}) => {
  // A caller's `onClick` replaces the item's own, because the props are spread after it. The
  // stripe goes to the controller as a node, so it can be shown or hidden.
  const item = new SelectNumItem();
  return (
    <Button name="SelectNumItem" width={width} height={44} onClick={item.onClick} {...props} components={[item]}>
      <Sprite name="selected" frame="kit/stripe" width={width} height={42} color={0xffe9a0} ref={s => (item.selected = s.node)} />
      <Body name="count" size={20} width={width - 12} height={36} overflow="shrink" ref={l => (item.count = l)} />
    </Button>
  );
};
