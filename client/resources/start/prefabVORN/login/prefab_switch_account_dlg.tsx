/*
 * Builds the list of accounts known for switching, with a button for another login. The dialog
 * receives Cell as its item prefab and the scroll view as its list, so it can create the rows
 * itself.
 */
import { Layout, ScrollView, Sprite } from '#engine';
import { BlueButton, Body, Dialog, Heading, Note, Portrait, RedButton, Tag } from '#kit';
import { AccountCell, DEL_MENU_WIDTH, ROW_HEIGHT } from '#main/View/Login/AccountCell';
import { SwitchAccountDialog } from '#main/View/Login/SwitchAccountDialog';

const WIDTH = 754;

/**
 * Creates a new component on each call, so rows share no state. The delete button comes before the
 * row background and is covered by it until the row moves aside.
 */
const Cell = () => {
  const cell = new AccountCell();
  const box = { width: WIDTH, height: ROW_HEIGHT };
  return (
    <node {...box} components={[cell]}>
      <RedButton
        name="delete"
        text="删除"
        x={(WIDTH - DEL_MENU_WIDTH) / 2 - 4}
        width={92}
        height={80}
        size={25}
        onClick={cell.onMenuDel}
      />
      <Sprite name="bg" frame="kit/row" {...box} ref={s => (cell.bg = s.node)}>
        <Sprite frame="kit/row_on" {...box} active={false} ref={s => (cell.selectSprite = s.node)} />
        <Portrait size={88} x={-312} y={1} avatar={a => (cell.head = a)} />
        <Layout x={-252} y={20} anchorX={0} gap={10}>
          <Heading ref={l => (cell.nickName = l)} />
          <Note size={21} ref={l => (cell.tamsuId = l)} />
        </Layout>
        <Body x={-252} y={-20} size={22} align="left" ref={l => (cell.account = l)} />
        {(cell.checkSprite = <Tag text="当前账号" tone="green" x={296} />)}
      </Sprite>
    </node>
  );
};

export default () => {
  const dlg = new SwitchAccountDialog();
  dlg.itemPrefab = Cell;
  return (
    <Dialog name="prefab_switch_account_dlg" components={[dlg]} title="切换账号" size={[830, 590]}>
      <ScrollView y={46} width={WIDTH + 12} height={366} ref={list => (dlg.contentList = list)} />
      <node x={10} y={4}>
        <Note text="向左滑动可删除账号!" align="left" ref={l => (dlg.tip = l.node)} />
      </node>
      <BlueButton text="其他账号登录" y={-216} width={240} onClick={dlg.onOtherLogin} />
    </Dialog>
  );
};
