/** The parts of PixiJS that the game uses. The whole library is three times as large. */
import 'pixi.js/filters';

export {
  Application,
  CanvasSource,
  Container,
  Graphics,
  ImageSource,
  Matrix,
  Mesh,
  MeshGeometry,
  NineSliceSprite,
  PlaneGeometry,
  Rectangle,
  Shader,
  Sprite,
  Texture,
  WebGLRenderer,
} from 'pixi.js';
