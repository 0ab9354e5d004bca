import { vi } from 'vitest';
import { resources } from '#engine';

/** Simulates pictures that load slowly. They are available when the returned function is called. */
export function holdPictures(): () => void {
  let arrive = (): void => {};
  vi.spyOn(resources, 'withPictures').mockImplementationOnce((work, shown) => {
    work();
    arrive = shown;
    return false;
  });
  return () => arrive();
}
