import { vi } from 'vitest';
import { resources } from '#engine';

/** What is shown next names pictures that are not there until the answer is called. */
export function holdPictures(): () => void {
  let arrive = (): void => {};
  vi.spyOn(resources, 'withPictures').mockImplementationOnce((work, shown) => {
    work();
    arrive = shown;
    return false;
  });
  return () => arrive();
}
