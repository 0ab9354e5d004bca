/*
 * Draws two captioned boxes, 166 units to the left and right of the centre, with an arrow between
 * them.
 */
import { Layout, type NodeProps, Sprite, toNodes } from '#engine';
import { Icon, Light, Row } from '#kit';

/**
 * The remaining props go to the Row, so `x` places the whole box and `selected` is left for Row to
 * handle. The children are stacked downwards below the head.
 */
const Side = ({ caption, children, ...props }: NodeProps & { caption: string; selected?: boolean }) => (
  <Row width={264} height={160} {...props}>
    <Sprite frame="kit/row_head" y={58} width={256} height={38}>
      <Light text={caption} size={22} />
    </Sprite>
    <Layout flow="down" gap={2} y={-20}>
      {toNodes(children)}
    </Layout>
  </Row>
);

/** Shows the current agreement and the new one. */
export const Change = ({ from, to }: { from: NodeProps['children']; to: NodeProps['children'] }) => (
  <node y={56}>
    <Side x={-166} caption="当前约定">
      {toNodes(from)}
    </Side>
    <Icon frame="kit/arrow_right" size={48} />
    <Side x={166} caption="更改约定" selected>
      {toNodes(to)}
    </Side>
  </node>
);
