/** Days on which a digit is drawn. */
export const DIGITS = 6;

/** The digits of the days 5 to 1 form a number. It is multiplied by the digit of day 6. */
export const luckyPrize = (numbers: readonly number[]): number =>
  numbers.slice(0, DIGITS - 1).reduce((sum, digit, day) => sum + digit * 10 ** day, 0) * numbers[DIGITS - 1];
