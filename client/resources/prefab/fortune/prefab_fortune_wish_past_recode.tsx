/*
 * Builds the list of past wish rounds, with a notice for when there are none. Each row carries its
 * own FortuneWishPassRecordItem, and the panel fills rows through onUpdateItem.
 */
import { List } from '#engine';
import { FortuneWishPassRecordItem, FortuneWishPassRecordPanel } from '#fish/View/Fortune/Wish/FortuneWishPassRecordPanel';
import { Body, Heading, Note, Portrait, Row } from '#kit';
import { EmptyNotice } from '../../common/lists.tsx';

/**
 * Three fields have similar names but different labels: wishTimes is the heading on the far left,
 * tiems sits under the nick, and time sits under the code on the right.
 */
const Item = () => {
  const item = new FortuneWishPassRecordItem();
  return (
    <Row width={812} height={80} components={[item]}>
      <Heading x={-326} size={23} ref={l => (item.wishTimes = l)} />
      <Portrait x={-206} size={64} avatar={a => (item.head = a)} />
      <Heading x={-162} y={15} size={23} align="left" ref={l => (item.nick = l)} />
      <Note x={-162} y={-16} align="left" ref={l => (item.tiems = l)} />
      <Body x={386} y={15} align="right" fill={0xe8640a} ref={l => (item.code = l)} />
      <Note x={386} y={-16} align="right" ref={l => (item.time = l)} />
    </Row>
  );
};

export default () => {
  const panel = new FortuneWishPassRecordPanel();
  return (
    <node name="prefab_fortune_wish_past_recode" components={[panel]}>
      <List width={824} height={392} row={Item} onRender={panel.onUpdateItem} ref={l => (panel.scrollView = l)} />
      <EmptyNotice text="暂无往期记录" ref={n => (panel.noneNode = n)} />
    </node>
  );
};
