/** Base of the single models. A model's constructor calls its own `reset`. */
export class Model {
  init(): void {}
  destroy(): void {}
  reset(): void {}
}
