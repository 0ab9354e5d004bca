/*
 * Builds a small payment prompt near the top of a node that fills its parent. The component gets
 * the half-scale container and the empty label, whose text shrinks to fit 430 by 40.
 */
import { Align, Sprite } from '#engine';
import { PaymentPrompt } from '#fish/View/Payment/PaymentPrompt';
import { Heading, Icon } from '#kit';

export default () => {
  const dlg = new PaymentPrompt();
  return (
    <Align fill name="prefab_pay_succeed_prompt" components={[dlg]}>
      <node y={350} width={600} height={104} scale={0.5} ref={n => (dlg.container = n)}>
        <Sprite frame="kit/panel" width={648} height={152} />
        <Sprite frame="kit/well" x={44} width={468} height={62} />
        <Icon frame="common/shopVORN/delivered" size={112} x={-244} y={4} />
        <Heading x={44} width={430} height={40} overflow="shrink" ref={l => (dlg.text = l)} />
      </node>
    </Align>
  );
};
