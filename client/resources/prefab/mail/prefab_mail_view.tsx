import { Layout, ScrollView, Sprite } from '#engine';
import { MailView } from '#fish/View/Hall/Mail/MailView';
import { Anchor, Body, Dialog, Heading, Note, RedButton, Row, YellowButton } from '#kit';
import { EmptyNotice } from '../../common/lists.tsx';
import Attachment from './prefab_mail_award_item.tsx';
import Tab from './prefab_mailItem.tsx';

const TEXT = 640;

export default () => {
  const dlg = new MailView();
  dlg.mailItem = Tab;
  dlg.awardItem = Attachment;
  dlg.mailListContainer = <Layout flow="down" gap={8} margin={10} anchorY={1} />;
  dlg.awardContainer = <Layout gap={2} anchorX={0} />;
  const line = { width: TEXT, size: 23, lineHeight: 34, overflow: 'wrap', anchorX: 0.5 } as const;
  const letter = (
    <Layout flow="down" gap={4} margin={6} anchorY={1}>
      <Body {...line} align="left" ref={l => (dlg.dearPlayer = l)} />
      <Body {...line} align="left" ref={l => (dlg.text = l)} />
      <Body {...line} align="right" ref={l => (dlg.fromName = l)} />
      <Note {...line} align="right" size={20} ref={l => (dlg.sendData = l)} />
    </Layout>
  );
  return (
    <Dialog name="prefab_mail_view" components={[dlg]} title="邮件" size={[970, 540]} well={{ left: 246 }}>
      <Anchor x={-355} y={-205} />
      <ScrollView x={-355} y={-12} width={224} height={470} content={dlg.mailListContainer} />
      <node x={111} y={-14}>
        <EmptyNotice text="哎呦，没有新邮件呦！" ref={n => (dlg.noMailPanel = n)} />
        <node active={false} ref={n => (dlg.mainInfoPanel = n)}>
          <Sprite frame="mail/stamp" x={270} y={20} opacity={40} />
          <Heading y={192} size={30} width={TEXT} height={44} overflow="shrink" ref={l => (dlg.title = l)} />
          <Sprite frame="mail/edge" y={163} />
          <ScrollView y={152} anchorY={1} width={TEXT + 20} height={250} content={letter} ref={v => (dlg.textView = v)} />
          <node y={-100} ref={n => (dlg.awardNode = n)}>
            <Row width={676} height={102} selected />
            <Heading text="奖励" x={-302} size={23} />
            <ScrollView
              horizontal
              x={33}
              width={602}
              height={98}
              content={dlg.awardContainer}
              ref={v => (dlg.awardScrollView = v)}
            />
          </node>
          <Note x={-328} y={-194} size={21} align="left" ref={l => (dlg.expirationTime = l)} />
          <YellowButton text="领取奖励" x={250} y={-192} onClick={dlg.onClickReceive} ref={b => (dlg.receiveBtnNode = b.node)} />
          <RedButton text="删除邮件" x={250} y={-192} takesTurns onClick={dlg.onClickDelete} ref={b => (dlg.deleteBtn = b)} />
        </node>
      </node>
    </Dialog>
  );
};
