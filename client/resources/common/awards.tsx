import { Layout, type Node, type NodeProps } from '#engine';
import { AwardStrip } from '#fish/Common/Awards/AwardStrip';
import { CommonAwardItem } from '#fish/Common/Awards/CommonAwardItem';
import Cell from '../prefab/common/prefab_common_award_icon.tsx';

/** A cell of 104 × 112 that code fills from a prop's key and amount. */
export const PropCell = ({ ref, ...props }: NodeProps & { ref?: (cell: CommonAwardItem) => void }) => {
  const node = Cell(props);
  ref?.(node.get(CommonAwardItem)!);
  return node;
};

/** The same on a light ground: its name is dark, and needs no outline. */
export const PearlCell = (props: NodeProps = {}) => (
  <PropCell
    {...props}
    ref={cell => {
      cell.nameColor = '17386B';
      Object.assign(cell.propName!, { size: 22, strokeWidth: 0 });
    }}
  />
);

/** A line of such cells for a whole award. It grows away from its anchor. `cell` is a prefab made from `PropCell`. */
export const PropCells = ({
  gap = 16,
  named = false,
  cell = Cell,
  ref,
  ...props
}: NodeProps & {
  flow?: 'right' | 'down';
  gap?: number;
  named?: boolean;
  cell?: () => Node;
  ref?: (strip: AwardStrip) => void;
}) => {
  const strip = Object.assign(new AwardStrip(), { cell, named });
  return <Layout gap={gap} {...props} components={[strip]} ref={() => ref?.(strip)} />;
};
