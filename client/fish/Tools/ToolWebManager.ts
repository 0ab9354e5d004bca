import { AppVersion, SCRAMBLED } from '#main/Core/AppVersion';
import { WebCommand } from '#main/Net/Web/WebCommand';
import { WebProxy } from '#main/Net/Web/WebProxy';
import type { Heard } from '#main/Net/wire';
import { encodeBase64url, log, settings, toJson } from '#platform';

type Answered = (answer: Heard<{ url: string }>) => void;

let instance: ToolWebManager | null = null;

/** Sends requests of the tools to the server on the developer's computer. */
export class ToolWebManager {
  private proxy = new WebProxy();

  static getInstance(): ToolWebManager {
    instance ??= new ToolWebManager();
    return instance;
  }
  static clear(): void {
    instance = null;
  }
  private constructor() {
    this.proxy.init(settings.devServer + SCRAMBLED, AppVersion.COOKIE_NAME_REGEX);
  }

  sendTest(): void {
    this.proxy.get(command('/test', { deviceId: '123', channelId: '456' }, answer => log(`sendTest >>> ${toJson(answer)}`)));
  }
  sendSavePathData(filename: string, data: unknown, answered: Answered): void {
    this.proxy.post(command('/upload', { receipt: encodeBase64url(toJson(data)), filename }, answered));
  }
}

function command(path: string, fields: Record<string, string>, answered: Answered): WebCommand {
  const made = new WebCommand(path, answered);
  for (const [key, value] of Object.entries(fields)) made.getVariables().input(key, value);
  return made;
}
