/*
 * Builds the dialog for choosing a wish: four tabs, the card of the prize, and three lines of
 * details. The dialog component receives them by index and supplies the missing texts.
 */
import { AnnualWishList } from '#fish/View/Active/ActiveAnnual/AnnualWishList';
import { Body, Dialog, Heading, Note, TabButton, YellowButton } from '#kit';
import { WishCard } from '../../../active/annual.tsx';

export default () => {
  const dlg = new AnnualWishList();
  // Tabs stand at −303, −101, 101 and 303, with gaps of 8 between them. The lines follow at y 70,
  // 18 and −34.
  return (
    <Dialog name="prefab_annual_wish_list_dlg" components={[dlg]} title="选择愿望" size={[860, 490]} well={{ top: 126 }}>
      {[0, 1, 2, 3].map(i => (
        <TabButton across x={(i - 1.5) * 202} y={156} width={194} size={23} ref={b => (dlg.btnList[i] = b)} />
      ))}
      <WishCard x={-280} y={-20} ref={p => (dlg.award = p)} />
      {['任务要求：', '完成天数：', '奖励内容：'].map((text, i) => (
        <node x={-150} y={70 - i * 52}>
          <Heading text={text} size={24} align="left" fill={0x1270d4} />
          <Body x={124} size={24} align="left" ref={l => (dlg.contentList[i] = l)} />
        </node>
      ))}
      <Note text="注：（许愿积分 = 捕获鱼分值 * 炮台倍率）" x={-150} y={-90} align="left" />
      <YellowButton text="许 愿" y={-170} width={190} onClick={dlg.onWish} />
    </Dialog>
  );
};
