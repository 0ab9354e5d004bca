import { Button, type NodeProps, Sprite } from '#engine';
import { RealNameLink } from '#fish/View/Hall/UserCenter/RealNameLink';
import { Heading, Light } from '#kit';

/** What the pages of the user center share. */

export const FieldName = (props: NodeProps & { text: string }) => <Heading size={22} align="left" {...props} />;

/** "实 名:" at the node's place, and `at` units from there the state on a dark pill. */
export const RealNameRow = ({
  at,
  link: told,
  children,
  ...props
}: NodeProps & { at: number; link?: (link: RealNameLink) => void }) => {
  const link = new RealNameLink();
  told?.(link);
  return (
    <node {...props} components={[link]}>
      {children as never}
      <FieldName text="实 名:" />
      <Button name="realNameLink" x={at + 80} width={170} height={56} press="scale" onClick={link.onMenuClick}>
        <Sprite frame="kit/money_bar" width={160} height={42} />
        <Light underline size={21} ref={l => (link.label = l)} />
      </Button>
    </node>
  );
};
