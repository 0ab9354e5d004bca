/** Base of the single models. `reset` forgets what does not outlive a session or a scene. */
export class Model {
  init(): void {}
  destroy(): void {}
  reset(): void {}
}
