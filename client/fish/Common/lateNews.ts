/** What a dialog would tell, had it not come while a room loads: nothing opens then. The next scene tells it. */
const news: (() => void)[] = [];

export const keepNews = (tell: () => void): void => void news.push(tell);
export function tellLateNews(): void {
  for (const tell of news.splice(0)) tell();
}
