import { Layout, ScrollView } from '#engine';
import { FishTurretUseDialog } from '#fish/View/Turret/FishTurretUseDialog';
import { BlueButton, Dialog, Heading, Note, YellowButton } from '#kit';
import Card from './prefab_turret_use_item.tsx';
import { Showroom, Skills } from './showroom.tsx';

export default () => {
  const dlg = new FishTurretUseDialog();
  dlg.useItem = Card;
  dlg.content = <Layout flow="down" anchorY={1} />;
  return (
    <Dialog name="prefab_turret_use" components={[dlg]} title="使用炮台" size={[780, 510]}>
      <Showroom of={dlg} x={-222} y={-14} />
      <node x={140}>
        <Skills of={dlg} y={128} active={false} />
        <node ref={n => (dlg.cardsNode = n)}>
          <Heading text="选择体验卡" x={-200} y={162} align="left" />
          <ScrollView y={14} width={420} height={228} content={dlg.content} />
          <Note y={-122} size={22} ref={l => (dlg.validity = l)} />
          <YellowButton
            name="use"
            text="使用并装备"
            y={-180}
            width={210}
            onClick={dlg.clickUseTurret}
            ref={b => (dlg.useBtn = b)}
          />
        </node>
        <BlueButton
          name="change"
          text="技能详情"
          x={136}
          y={162}
          width={136}
          height={46}
          onClick={dlg.clickChangeBtn}
          caption={l => (dlg.changeLabel = l)}
        />
      </node>
    </Dialog>
  );
};
