/** Base class of the models. `reset` clears the data that belongs to one session or scene. */
export class Model {
  init(): void {}
  destroy(): void {}
  reset(): void {}
}
