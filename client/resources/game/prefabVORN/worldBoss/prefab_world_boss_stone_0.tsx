/*
 * Builds the shared Stone with colour number 0.
 */
import { Stone } from '../../worldBoss/stone';

export default () => <Stone colour={0} />;
