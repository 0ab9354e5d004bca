type Amount = number | string;

/** The divisions are exact to the shown decimals, so the text never carries upward. */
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

  /** Decimal digits, least significant first. */
  getSplitMoney(amount: number): number[] {
    const digits: number[] = [];
    for (let rest = amount; rest > 0; rest = Math.floor(rest / 10)) digits.push(rest % 10);
    return digits;
  },

  /** Puts `values[n]` in place of every {n}; a text serves as the list of its characters. */
  formatString: (format: string, values: string | readonly unknown[]): string =>
    format.replace(/\{(\d+)\}/g, (placeholder, index) => String(values[index] ?? placeholder)),
};
