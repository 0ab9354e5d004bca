import { WonNumber } from '../room/coin';

export default () => <WonNumber tone="ice" />;
