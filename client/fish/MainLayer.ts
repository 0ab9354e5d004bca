import { Component, type Node } from '#engine';
import type { EventName } from '#main/Event/EventTable';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';
import { GameLayer } from './View/Game/GameLayer.ts';
import {
  type Effects,
  type FireGuide,
  layerOf,
  type Menu,
  type Seats,
  type Shooting,
  type TeamStrip,
} from './View/Game/layers.ts';
import { routes } from './View/Game/routes.ts';

/** Root of the room: hands the room's events to the layer that acts on them, and lets the layers ask each other. */
export class MainLayer extends Component {
  gameLayer: Node | null = null;
  navigateLayer: Node | null = null;
  teamRoomLayer: Node | null = null;
  roleLayer: Node | null = null;
  actionLayer: Node | null = null;
  fireGuideLayer: Node | null = null;

  get field(): GameLayer & Partial<Shooting> {
    return this.gameLayer!.get(GameLayer)!;
  }
  get seats(): Partial<Seats> {
    return layerOf(this.roleLayer);
  }
  get effects(): Partial<Effects> {
    return layerOf(this.actionLayer);
  }
  get menu(): Partial<Menu> {
    return layerOf(this.navigateLayer);
  }
  get team(): Partial<TeamStrip> {
    return layerOf(this.teamRoomLayer);
  }
  get guide(): Partial<FireGuide> {
    return layerOf(this.fireGuideLayer);
  }

  override onLoad(): void {
    super.onLoad();
    for (const [name, act] of Object.entries(routes))
      addListener(name as EventName, event => (act as (room: MainLayer, data: unknown) => void)(this, event.getUserData()), this);
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }
}
