import type { Model } from '#main/Models/Model';

/** Extends a model by a table of fields, which `reset` fills in anew. What shall outlive it is a field of the class. */
export function withFields<M extends Model, F extends object>(base: new () => M, fresh: () => F): new () => M & F {
  class Fields extends (base as new () => Model) {
    constructor() {
      super();
      Object.assign(this, fresh());
    }
    override reset(): void {
      super.reset();
      Object.assign(this, fresh());
    }
  }
  return Fields as unknown as new () => M & F;
}
