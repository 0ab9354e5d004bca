import { type Label, Layout, type NodeProps, Sprite, toNodes } from '#engine';
import { Body, Heading, Icon, turning } from '#kit';

const WIDTH = 440;

/** A bill with several rows. */
export const Bill = ({ children, ...props }: NodeProps) => (
  <Layout flow="down" gap={4} {...props}>
    {toNodes(children)}
  </Layout>
);

/** A row of a bill: a caption and an amount. The total is highlighted. */
export const BillLine = ({
  text,
  icon,
  sum = false,
  caption,
  figure,
}: {
  text: string;
  icon?: string;
  sum?: boolean;
  caption?: (label: Label) => void;
  figure: (label: Label) => void;
}) => {
  const Text = sum ? Heading : Body;
  return (
    <Sprite frame={sum ? 'kit/row_on' : 'kit/row'} width={WIDTH} height={sum ? 60 : 52}>
      <Text text={text} size={sum ? 26 : 23} x={26 - WIDTH / 2} y={2} align="left" ref={caption} />
      <Heading grouped x={WIDTH / 2 - (icon ? 66 : 26)} y={2} align="right" fill={sum ? 0xe0301e : 0x1270d4} ref={figure} />
      {icon && <Icon frame={icon} size={34} x={WIDTH / 2 - 42} y={2} />}
    </Sprite>
  );
};

/** Captions of the payment types, by number. */
export const PAY_TYPES = ['ApplePay', '微信', '支付宝'];

/** Slowly rotating rays behind a product. */
export const Shine = ({ size, ...props }: NodeProps & { size: number }) => (
  <node {...props}>
    <Sprite frame="kit/glow_gold" blend="screen" scale={size / 230} opacity={150} />
    <Sprite frame="kit/burst" blend="screen" scale={size / 440} ref={turning(18)} />
  </node>
);
