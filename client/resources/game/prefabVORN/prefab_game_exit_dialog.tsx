/*
 * Builds the dialog that shows what the player has won before leaving, with four item buttons and
 * an exit button. ExitInfoDialog gets the labels through refs and handles the clicks.
 */
import { Button, type Label, Sprite } from '#engine';
import { ExitInfoDialog } from '#fish/View/Game/Exit/ExitInfoDialog';
import { Dialog, Heading, Icon, Num, RedButton } from '#kit';
import ResultInfo from './prefab_result_prop_info.tsx';

/**
 * The order matters: the index gives the place, the label's slot in moenys and, plus one, the data
 * of the click. The coin stands at -210, fills moenys[0] and sends "1". The offset of 1.5 centres
 * exactly four items.
 */
const ITEMS = [
  { name: 'chip_item', icon: 'icon/coin' },
  { name: 'conch_item', icon: 'icon/shell' },
  { name: 'score_item', icon: 'icon/score' },
  { name: 'foka_item', icon: 'icon/card' },
];

export default () => {
  // The dialog also gets ResultInfo as a function, not as a finished node.
  const dlg = new ExitInfoDialog();
  dlg.resultTip = ResultInfo;
  return (
    <Dialog name="prefab_game_exit_dialog" components={[dlg]} title="本次收获" size={[620, 360]}>
      <Heading name="tipDes" text="恭喜您，本次捕鱼大丰收!" y={92} ref={l => (dlg.tipDes = l)} />
      <node name="pContainer" ref={n => (dlg.pContainer = n)}>
        {ITEMS.map(({ name, icon }, i) => (
          <Button
            name={name}
            x={(i - 1.5) * 140}
            width={132}
            height={140}
            press="scale"
            onClick={dlg.onClickProp}
            data={String(i + 1)}
          >
            <Sprite frame="kit/frame_common" y={18} scale={0.88} />
            <Icon frame={icon} y={20} size={66} />
            <Sprite frame="kit/pill" y={-53} width={132} height={30} />
            <Num text="+0" y={-52} width={120} height={26} overflow="shrink" ref={(l: Label) => (dlg.moenys[i] = l)} />
          </Button>
        ))}
      </node>
      <RedButton name="btn_exit" text="退出" y={-112} width={190} onClick={dlg.onClickExit} />
    </Dialog>
  );
};
