import { Heading, LongText } from '#kit';
import { RuleDialog } from '../../common/rules.tsx';

const WIDTH = 624;

export const Numbered = ({ lines, from = 1 }: { lines: string[]; from?: number }) => (
  <LongText text={lines.map((line, i) => `${from + i}. ${line}`).join('\n')} anchorX={0.5} width={WIDTH} lineHeight={36} />
);

/** The rules with a heading. */
export const PirateRules = ({ heading, children, ...dialog }: Parameters<typeof RuleDialog>[0] & { heading: string }) => (
  <RuleDialog {...dialog} body={label => (label.node.active = false)}>
    <Heading text={heading} align="left" x={-WIDTH / 2} />
    {children}
  </RuleDialog>
);
