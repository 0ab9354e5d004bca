import { FlyingCoin } from '../room/coin';

export default () => <FlyingCoin metal="gold" />;
