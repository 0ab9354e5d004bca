import { FortuneDialog } from '#fish/View/Fortune/FortuneDialog';
import { MoneyBar, TabbedDialog } from '#kit';
import { propPicture } from '../../fortune/parts.tsx';
import Preview from './prefab_fortune_daily_task_award.tsx';

const BOXES = [
  { icon: propPicture('ws'), x: 310 },
  { icon: 'common/iconVORN/icon_money_vorn', x: 150 },
  { icon: propPicture('fl'), x: 320 },
];

export default () => {
  const dlg = new FortuneDialog();
  dlg.awardPanel = Preview;
  dlg.moenyBg = BOXES.map((box, i) => (
    <MoneyBar {...box} y={286} width={170} scale={0.86} active={false} amount={l => (dlg.moneyNum[i] = l)} />
  ));
  return (
    <TabbedDialog
      name="prefab_fortune_dlg"
      components={[dlg]}
      title="招财"
      size="L"
      texts={['任 务', '许 愿', '钓 鱼', '礼 金']}
      onTab={dlg.onClickTab}
      pages={p => (dlg.pages = p)}
    >
      {dlg.moenyBg}
    </TabbedDialog>
  );
};
