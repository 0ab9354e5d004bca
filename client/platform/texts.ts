/** A synchronous store of texts by name. */
export interface TextStore {
  get(name: string): string | null;
  set(name: string, text: string): void;
  remove(name: string): void;
}

/** A store in memory. Tests can reuse it to simulate a restart. */
export function memoryTexts(texts = new Map<string, string>()): TextStore {
  return {
    get: name => texts.get(name) ?? null,
    set: (name, text) => void texts.set(name, text),
    remove: name => void texts.delete(name),
  };
}
