/**
 * What the answers of the server set off in code that stands beside them. That code puts itself here when it loads, as in
 * `partners.timer = GlobalTimer`.
 */
export const partners: {
  /** Opens functions by cannon multiple. */
  gate: { setCurFuncOpen(multiple: number): void; checkFuncOpen(): void };
  /** Asks for the daily tasks again after so many seconds. */
  timer: { resetDailyTaskTime(): void; setDelayDailyTaskTime(seconds: number): void };
} = {
  gate: { setCurFuncOpen() {}, checkFuncOpen() {} },
  timer: { resetDailyTaskTime() {}, setDelayDailyTaskTime() {} },
};
