import { BaseEvent, type Prompt } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';

/** Shows a short message that disappears by itself. */
export const prompt = (text: string, how?: Omit<Prompt, 'text'>): void =>
  dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text, ...how });
