import { WonNumber } from '../effects/coin';

export default () => <WonNumber tone="ice" />;
