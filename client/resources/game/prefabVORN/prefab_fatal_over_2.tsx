/*
 * Shows the extra win in golden points through LuckyBet.
 */
import { LuckyBet } from '../effects/luckyBet.tsx';

export default () => <LuckyBet name="prefab_fatal_over_2" text="黄金积分额外收获" icon="icon/points" />;
