/*
 * Builds the scrolling dialog with the agreement's rules. The component gets an empty layout and a
 * function that turns a kind and a text into a row, so the look of the rows stays here.
 */
import { Layout, type Node, ScrollView, Sprite } from '#engine';
import { FISH_ANTI_STAR_ICON } from '#fish/Core/AppRes';
import { AgreeRuleView, type RuleKind } from '#fish/View/Hall/HealthyPlay/AgreeRuleView';
import { Dialog, Heading, LongText, wellOf } from '#kit';

const SIZE = [760, 500] as const;
const { width, height, x, y } = wellOf(SIZE);
/**
 * Left inset of 28; text rows are width - 56 wide, which leaves the same 28 on the right.
 */
const LEFT = 28 - width / 2;

/**
 * The Record type makes the compiler demand a builder for every RuleKind. `blank` ignores its text
 * and just adds 8 of space.
 */
const ROWS: Record<RuleKind, (text: string) => Node> = {
  title: text => (
    <Sprite frame="kit/stripe" width={width - 28} height={44} color={0xc9e6f8}>
      <Heading text={text} x={LEFT} align="left" />
    </Sprite>
  ),
  star: text => (
    <node height={40}>
      <Sprite frame={FISH_ANTI_STAR_ICON} x={LEFT + 14} />
      <Heading text={text} x={LEFT + 34} size={23} align="left" fill={0xe0661e} />
    </node>
  ),
  text: text => <LongText rich text={text} x={LEFT} width={width - 56} size={21} lineHeight={32} />,
  blank: () => <node height={8} />,
};

export default () => {
  const dlg = new AgreeRuleView();
  dlg.row = (kind, text) => ROWS[kind](text);
  // Kept on the component and shown by the scroll view below, so rows added to it appear there.
  dlg.content = <Layout flow="down" gap={4} margin={12} anchorY={1} width={width} />;
  return (
    <Dialog name="prefab_agree_rule_view" components={[dlg]} title="约定规则" size={SIZE}>
      <ScrollView x={x} y={y} width={width} height={height - 8} content={dlg.content} />
    </Dialog>
  );
};
