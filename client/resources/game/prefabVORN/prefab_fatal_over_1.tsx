/*
 * Shows the extra win in beans through LuckyBet.
 */
import { LuckyBet } from '../effects/luckyBet.tsx';

export default () => <LuckyBet name="prefab_fatal_over_1" text="游戏豆额外收获" icon="icon/bean" />;
