/*
 * Builds the gift rules dialog as one heading and four body lines.
 */
import { SpeedUpGiftPackRule } from '#fish/View/Hall/GiftPack/SpeedUpGiftPackRule';
import { Body, Dialog, Heading } from '#kit';

export default () => {
  const dlg = new SpeedUpGiftPackRule();
  // Labels join textContent from top to bottom, heading first, at y 78, 32, -14, -60 and -106.
  return (
    <Dialog name="prefab_speed_gift_back_rule" components={[dlg]} title="礼包说明" size={[700, 340]}>
      {[Heading, Body, Body, Body, Body].map((Line, i) => (
        <Line x={-296} y={78 - 46 * i} size={i ? 23 : 26} align="left" ref={l => dlg.textContent.push(l)} />
      ))}
    </Dialog>
  );
};
