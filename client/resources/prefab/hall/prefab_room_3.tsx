/*
 * Sets up the room at index 2, with a single dragon and the coral option turned on.
 */
import { type Animal, RoomFace, type RoomProps } from '../../hall/roomFace.tsx';

const ANIMALS: Animal[] = [{ frame: 'dragon', x: 4, y: 70, motion: 'paddle', rate: 0.35 }];

export default (props: RoomProps = {}) => <RoomFace {...props} at={2} mul={[500, 3000]} num="≥40万" animals={ANIMALS} coral />;
