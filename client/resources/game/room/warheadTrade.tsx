/*
 * Lays out a trade dialog around a WarheadSlider: what is paid on the left, what is gained on the
 * right, and below them a slider between minus and plus. The refs hand over the icons and labels,
 * and the controls call its handlers.
 */
import { type NodeProps, Sprite, toNodes } from '#engine';
import type { WarheadSlider } from '#fish/View/Warhead/WarheadSlider';
import { AwardCell, Body, Dialog, KitSlider, RoundButton, YellowButton } from '#kit';

const CELLS = { x: 125, y: 86 };
/**
 * Shared by both amounts. Centred at -125 and 125, they cover -243 to -7 and 7 to 243, so long
 * numbers shrink instead of meeting in the middle.
 */
const AMOUNT = { y: -15, size: 23, fill: 0x1270d4, width: 236, height: 32, overflow: 'shrink' } as const;

/** The trade of warheads: the price, the result and the number. */
export const WarheadTrade = ({
  dlg,
  name,
  title,
  yes,
  children,
}: NodeProps & { dlg: WarheadSlider; title: string; yes: string }) => {
  // Converted first, because the number of extra nodes decides where the yes button goes: at 140
  // beside them, or at 0 if there are none.
  const more = toNodes(children);
  return (
    <Dialog name={name} components={[dlg]} title={title} size={[560, 430]}>
      <AwardCell x={-CELLS.x} y={CELLS.y} icon={s => (dlg.paidIcon = s)} />
      <Body text="" x={-CELLS.x} y={12} ref={l => (dlg.paidName = l)} />
      <Body name="cost" text="" x={-CELLS.x} {...AMOUNT} ref={l => (dlg.costLabel = l)} />
      {[-16, 16].map(x => (
        <Sprite frame="kit/arrow_right" x={x} y={CELLS.y} scale={0.85} />
      ))}
      <Sprite frame="kit/row_on" {...CELLS} width={124} height={132} />
      <AwardCell {...CELLS} icon={s => (dlg.gainedIcon = s)} />
      <Body text="" x={CELLS.x} y={12} ref={l => (dlg.gainedName = l)} />
      <Body name="count" text="" x={CELLS.x} {...AMOUNT} ref={l => (dlg.countLabel = l)} />
      <RoundButton name="minus" icon="icon/minus" r={24} x={-200} y={-66} onClick={dlg.onClickAddOrDel} data="0" />
      <KitSlider name="slider" y={-66} width={296} onChange={dlg.sliderEvent} ref={s => (dlg.slider = s)} />
      <RoundButton name="plus" icon="icon/plus" r={24} x={200} y={-66} onClick={dlg.onClickAddOrDel} data="1" />
      {more}
      <YellowButton
        name="yes"
        text={yes}
        x={more.length ? 140 : 0}
        y={-142}
        onClick={dlg.onClickConfirm}
        ref={b => (dlg.confirmBtn = b.node)}
      />
    </Dialog>
  );
};
