/*
 * Builds the shared Stone with colour number 1.
 */
import { Stone } from '../../worldBoss/stone.tsx';

export default () => <Stone colour={1} />;
