/*
 * Builds a message page with a title bar and a scrolling column that starts empty. The page
 * component receives three label factories, for headings, body text and dates, along with the
 * column node that takes the lines.
 */
import { Layout, ScrollView, Sprite } from '#engine';
import { ActiveMessage } from '#fish/View/Active/ActiveMessage';
import { Heading, Light, LongText, Note } from '#kit';
import { PAGE } from '../../active/parts.tsx';

/**
 * Shared by all three line factories so that their wrapped text keeps the same 770 width and
 * centre. The as const keeps 'wrap' a literal type instead of a plain string.
 */
const LINE = { width: 770, anchorX: 0.5, overflow: 'wrap' } as const;

export default () => {
  const page = new ActiveMessage();
  // These are factories because one message can need several lines of a kind, and a node can sit
  // in only one place.
  page.message26 = () => <Heading name="message26" {...LINE} align="left" fill={0x1270d4} />;
  page.message22 = () => <LongText name="message22" {...LINE} size={22} lineHeight={34} />;
  page.messageDate = () => <Note name="messageDate" {...LINE} align="right" size={21} />;
  // The title bar starts inactive, so the horn and title stay hidden until the page activates
  // messageTitleNode.
  return (
    <node name="prefab_active_message" {...PAGE} components={[page]}>
      <Sprite frame="kit/row_head" y={226} width={842} height={60} active={false} ref={s => (page.messageTitleNode = s.node)}>
        <Sprite frame="active/horn" x={-380} />
        <Light size={30} width={680} height={52} overflow="shrink" ref={l => (page.messageTitle = l)} />
      </Sprite>
      <ScrollView
        y={-34}
        width={PAGE.width}
        height={452}
        content={<Layout flow="down" gap={8} margin={14} anchorY={1} ref={l => (page.lines = l.node)} />}
      />
    </node>
  );
};
