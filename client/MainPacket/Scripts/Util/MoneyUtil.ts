type Amount = number | string;

/** Shortens large amounts. They are always rounded down, so that players never see more than they have. */
function getCalculateMoney(amount: Amount): string {
  const value = Number(amount);
  if (value >= 1e8) return `${Math.floor(value / 1e4) / 1e4}亿`;
  if (value >= 1e4) return `${Math.floor(value / 100) / 100}万`;
  return String(amount);
}

export const MoneyUtil = {
  getCalculateMoney,
  getCalculateMoneyTwoValid: getCalculateMoney,

  thousandFormat: (amount: Amount): string => String(amount).replace(/\d(?=(\d{3})+$)/g, '$&,'),

  /** Returns the decimal digits, the last one first. */
  getSplitMoney(amount: number): number[] {
    const digits: number[] = [];
    for (let rest = amount; rest > 0; rest = Math.floor(rest / 10)) digits.push(rest % 10);
    return digits;
  },

  /** Replaces each {n} with `values[n]`. If `values` is a text, that is its nth character. */
  formatString: (format: string, values: string | readonly unknown[]): string =>
    format.replace(/\{(\d+)\}/g, (placeholder, index) => String(values[index] ?? placeholder)),
};
