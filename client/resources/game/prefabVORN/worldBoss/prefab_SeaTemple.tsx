import sea from '../../room/sea';

/** The sunken temple of the world boss. */
export default () => sea(6);
