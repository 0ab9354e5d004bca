/** Of daily tasks and activity boxes. */
export const [RUNNING, CLAIMABLE, CLAIMED] = [2, 3, 4];
