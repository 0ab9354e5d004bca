/*
 * Sets up the room at index 0 for the shared RoomFace.
 */
import { type Animal, RoomFace, type RoomProps } from '../../hall/roomFace.tsx';

const ANIMALS: Animal[] = [
  { frame: 'mermaid', x: 0, y: 96, rate: 0.4, right: true },
  { frame: 'clown', x: 57, y: 10, rate: 1.5 },
  { frame: 'clown', x: -57, y: -6, rate: 1.7, right: true },
];

/**
 * The caller's props are spread first, so these fixed values win.
 */
export default (props: RoomProps = {}) => <RoomFace {...props} at={0} mul={[50, 1000]} num="≥0" animals={ANIMALS} />;
