import { Layout, Sprite } from '#engine';
import { FortuneFishingPanel } from '#fish/View/Fortune/Angling/FortuneFishingPanel';
import { BlueButton, Light, YellowButton } from '#kit';
import { News, Plate } from '../../fortune/parts.tsx';
import Rod from './prefab_fortune_fishing_rod_select.tsx';
import Site from './prefab_fortune_fishing_sites.tsx';

const TOP = { y: 228, width: 150, height: 46 };

export default () => {
  const panel = new FortuneFishingPanel();
  panel.rodSelectBtn = Rod;
  panel.fishingSitesPrefab = Site;
  return (
    <Sprite name="prefab_fortune_fishing" frame="fortune/angling/pond" components={[panel]}>
      <Plate x={-358} width={134} height={508}>
        <Light text="请选择鱼竿" y={231} />
        <Layout flow="down" gap={3} y={210} anchorY={1} ref={l => (panel.rodSelectBtnLayout = l.node)} />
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
