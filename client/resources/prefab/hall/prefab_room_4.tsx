/*
 * Sets up the room at index 3, the one of these four rooms that passes mayBeClosed to RoomFace.
 */
import { type Animal, RoomFace, type RoomProps } from '../../hall/roomFace.tsx';

const ANIMALS: Animal[] = [
  { frame: 'galleon', x: 0, y: 100, motion: 'still' },
  { frame: 'lantern', x: -55, y: -9, rate: 1.2, right: true },
];

export default (props: RoomProps = {}) => (
  <RoomFace {...props} at={3} mul={[1000, 10000]} num="≥80万" animals={ANIMALS} mayBeClosed />
);
