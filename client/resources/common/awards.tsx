import { Layout, type Node, type NodeProps } from '#engine';
import { AwardStrip } from '#fish/Common/Awards/AwardStrip';
import { CommonAwardItem } from '#fish/Common/Awards/CommonAwardItem';
import Cell from '../prefab/common/prefab_common_award_icon.tsx';

/** A cell for an award. Code sets the prop and the amount. */
export const PropCell = ({ ref, ...props }: NodeProps & { ref?: (cell: CommonAwardItem) => void }) => {
  const node = Cell(props);
  ref?.(node.get(CommonAwardItem)!);
  return node;
};

/** The same for a light background, with dark text. */
export const PearlCell = (props: NodeProps = {}) => (
  <PropCell
    {...props}
    ref={cell => {
      cell.nameColor = '17386B';
      Object.assign(cell.propName, { size: 22, strokeWidth: 0 });
    }}
  />
);

/** A row of cells for an award with several props. `cell` is a prefab made from `PropCell`. */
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
