import { Align, Sprite } from '#engine';
import { ForgeStateView } from '#fish/View/Forge/ForgeStateView';
import { AwardBand, Light, Num, Shade, YellowButton } from '#kit';

export default () => {
  const dlg = new ForgeStateView();
  return (
    <Align fill name="prefab_forge_state_view" components={[dlg]}>
      <Shade opacity={190} />
      {/* moved up, so that a prompt in the middle of the screen covers neither the numbers nor the turret */}
      <AwardBand word="word/forge" hint="" y={86} height={244} ref={n => (dlg.container = n)}>
        <Num tone="ice" x={-140} y={6} size={56} align="right" ref={l => (dlg.leftLabel = l)} />
        <Sprite frame="kit/arrow_right" x={-98} y={6} />
        <Num tone="gold" x={84} y={6} size={72} align="left" ref={l => (dlg.rightLabel = l)} />
        <Sprite frame="turret/base" y={-14} scale={1.1} />
        <Sprite frame="turret/gun_1" y={-14} scale={1.1} />
        <Light text="恭喜您，快去游戏中试试吧!" y={-86} size={26} />
        <YellowButton text="确 认" y={-176} width={190} onClick={dlg.onClose} />
      </AwardBand>
    </Align>
  );
};
