/*
 * Sets up the room at index 1 for the shared RoomFace, with one large animal above two small fish.
 */
import { type Animal, RoomFace, type RoomProps } from '../../hall/roomFace.tsx';

const ANIMALS: Animal[] = [
  { frame: 'captain', x: 0, y: 88, motion: 'paddle', rate: 0.4, right: true },
  { frame: 'fish', x: -61, y: -8, rate: 1.9, right: true },
  { frame: 'fish', x: -10, y: -22, rate: 1.7, right: true },
];

/**
 * Callers may pass no props.
 */
export default (props: RoomProps = {}) => <RoomFace {...props} at={1} mul={[100, 1000]} num="≥8万" animals={ANIMALS} />;
