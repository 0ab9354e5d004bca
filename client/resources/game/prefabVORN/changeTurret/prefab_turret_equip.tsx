import { FishTurretEquipDialog } from '#fish/View/Turret/FishTurretEquipDialog';
import { Dialog, Heading, Note, YellowButton } from '#kit';
import { Showroom, Skills } from './showroom.tsx';

export default () => {
  const dlg = new FishTurretEquipDialog();
  return (
    <Dialog name="prefab_turret_equip" components={[dlg]} title="炮台更换" size={[780, 510]}>
      <Showroom of={dlg} x={-222} y={-14} />
      <node x={140}>
        <Heading y={158} size={24} width={410} height={40} overflow="shrink" ref={l => (dlg.description = l)} />
        <Skills of={dlg} y={124} />
        <Note y={-106} size={22} ref={l => (dlg.validity = l)} />
        <YellowButton
          name="equip"
          text="装备"
          y={-174}
          width={200}
          onClick={dlg.clickEquipTurret}
          ref={b => (dlg.equipBtn = b)}
        />
      </node>
    </Dialog>
  );
};
