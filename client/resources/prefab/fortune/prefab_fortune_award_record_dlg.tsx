import { Layout, List, Sprite } from '#engine';
import { FortuneWishRecordDlg } from '#fish/View/Fortune/Wish/FortuneWishRecordDlg';
import { FortuneWishRecordItem } from '#fish/View/Fortune/Wish/FortuneWishRecordItem';
import { BlueButton, Body, Dialog, Heading, Note, Portrait, Row, YellowButton } from '#kit';
import { EmptyNotice } from '../../common/lists.tsx';
import { WishTabs } from '../../fortune/parts.tsx';

const Item = () => {
  const item = new FortuneWishRecordItem();
  return (
    <Row width={812} height={112} components={[item]}>
      <Sprite frame="kit/frame_rare" x={-348} y={1} scale={0.86} />
      <Sprite x={-348} y={1} width={80} height={80} fixedSize ref={s => (item.gifts = s)} />
      <Layout x={-286} y={33} anchorX={0} gap={4}>
        <Heading size={24} ref={l => (item.propName = l)} />
        <Note ref={l => (item.wishTimes = l)} />
      </Layout>
      <Body x={-286} y={2} align="left" ref={l => (item.code = l)} />
      <BlueButton text="许愿码" x={156} width={120} height={46} onClick={item.onClickCode} />
      <node ref={n => (item.leftNode = n)}>
        <Heading x={312} ref={l => (item.state = l)} />
        <node y={-30} ref={n => (item.awardNode = n)}>
          <Note text="获得者：" x={-286} align="left" />
          <Portrait x={-196} size={36} rim="steel" avatar={a => (item.head = a)} />
          <Note x={-172} align="left" ref={l => (item.nick = l)} />
        </node>
      </node>
      <node ref={n => (item.rightNode = n)}>
        <Note x={-286} y={-30} align="left" ref={l => (item.time = l)} />
        <YellowButton
          x={312}
          width={150}
          onClick={item.onClickAward}
          caption={l => (item.btnDes = l)}
          ref={b => (item.normalBtn = b)}
        />
      </node>
    </Row>
  );
};

export default () => {
  const dlg = new FortuneWishRecordDlg();
  return (
    <Dialog name="prefab_fortune_award_record_dlg" components={[dlg]} size={[880, 504]} well={{ top: 80 }}>
      <WishTabs
        texts={['许愿记录', '中奖记录']}
        x={-344}
        y={204}
        dots={([, wins]) => (dlg.redDot = wins)}
        ref={t => (dlg.title = t)}
      />
      <List y={-28} width={824} height={392} row={Item} onRender={dlg.onUpdateItem} ref={l => (dlg.scrollView = l)} />
      <EmptyNotice text="暂无记录" y={-28} ref={n => (dlg.noneNode = n)} />
    </Dialog>
  );
};
