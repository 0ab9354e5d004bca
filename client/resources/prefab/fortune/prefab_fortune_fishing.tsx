import { Button, Layout, Sprite } from '#engine';
import { FortuneFishingPanel } from '#fish/View/Fortune/Angling/FortuneFishingPanel';
import { FortuneFishingRodSelectItem } from '#fish/View/Fortune/Angling/FortuneFishingRodSelectItem';
import { RODS } from '#fish/View/Fortune/Angling/rods';
import { BlueButton, Icon, Light, Num, YellowButton } from '#kit';
import { News, Plate, propPicture } from '../../fortune/parts';
import Site from './prefab_fortune_fishing_sites';

const Rod = ({ rod, y, panel }: { rod: string; y: number; panel: FortuneFishingPanel }) => {
  const item = Object.assign(new FortuneFishingRodSelectItem(), { rodKey: rod });
  panel.rodSelectBtnGroup.push(item);
  return (
    <Button name={rod} y={y} width={112} height={112} press="scale" onClick={panel.onClickRod} data={rod} components={[item]}>
      <Sprite frame="kit/frame_common" scale={0.92} />
      <Sprite frame="kit/frame_precious" ref={s => (item.rodSelect = s.node)} />
      <Icon frame={propPicture(rod)} y={10} size={68} />
      <Num y={-34} ref={l => (item.rodNum = l)} />
    </Button>
  );
};

const TOP = { y: 228, width: 150, height: 46 };

export default () => {
  const panel = new FortuneFishingPanel();
  panel.fishingSitesPrefab = Site;
  return (
    <Sprite name="prefab_fortune_fishing" frame="fortune/angling/pond" components={[panel]}>
      <Plate x={-358} width={134} height={508}>
        <Light text="请选择鱼竿" y={231} />
        {RODS.map((rod, i) => (
          <Rod rod={rod} y={154 - i * 115} panel={panel} />
        ))}
      </Plate>
      <Layout
        flow="grid"
        columns={3}
        gap={6}
        gapY={0}
        x={72}
        y={182}
        anchorY={1}
        ref={l => (panel.fishingSitesLayout = l.node)}
      />
      <BlueButton text="规则说明" x={-196} {...TOP} onClick={panel.onClickRule} />
      <BlueButton text="奖励列表" x={-30} {...TOP} onClick={panel.onClickOdds} />
      <BlueButton text="钓鱼记录" x={136} {...TOP} onClick={panel.onClickRecord} />
      <YellowButton
        text="每日福利"
        x={338}
        {...TOP}
        onClick={panel.onClickDayFree}
        caption={l => (panel.dayFreeBtnTxt = l)}
        ref={b => (panel.dayFreeBtn = b)}
      >
        <News x={70} y={20} ref={n => (panel.dayFreeRedDot = n)} />
      </YellowButton>
    </Sprite>
  );
};
