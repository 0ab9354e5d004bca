import { Button, type NodeProps, Sprite } from '#engine';
import { RealNameLink } from '#fish/View/Hall/UserCenter/RealNameLink';
import { Heading, Light } from '#kit';

/** Components that the pages of the user centre share. */

export const FieldName = (props: NodeProps & { text: string }) => <Heading size={22} align="left" {...props} />;

/** A row with the caption "实 名:" and the state of the player's real name. `at` is the distance between them. */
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
