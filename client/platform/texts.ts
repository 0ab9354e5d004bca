/** A small store of texts by name, synchronous for callers. */
export interface TextStore {
  get(name: string): string | null;
  set(name: string, text: string): void;
  remove(name: string): void;
}

/** Lasts for the run only. Tests hand one over from run to run. */
export function memoryTexts(texts = new Map<string, string>()): TextStore {
  return {
    get: name => texts.get(name) ?? null,
    set: (name, text) => void texts.set(name, text),
    remove: name => void texts.delete(name),
  };
}
