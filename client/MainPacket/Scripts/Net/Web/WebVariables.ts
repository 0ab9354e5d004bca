/** The parameters of a request. They are sent in this order. */
export class WebVariables {
  private readonly pairs: [name: string, value: string][] = [];

  static create(): WebVariables {
    return new WebVariables();
  }

  input(name: string, value: string | number | boolean): void {
    this.pairs.push([name, typeof value === 'boolean' ? (value ? '1' : '0') : String(value)]);
  }

  names = (): string[] => this.pairs.map(([name]) => name);

  toURLEncodedString = (): string => this.pairs.map(([name, value]) => `${name}=${encode(value)}`).join('&');
}

/** Replaces halves of emojis, because they can't be encoded. They remain when a text is cut off. */
const encode = (value: string): string => encodeURIComponent(value.replace(/[\ud800-\udfff]/gu, '\ufffd'));
