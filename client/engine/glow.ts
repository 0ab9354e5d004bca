import type { Shader, Texture } from 'pixi.js';
import { pixi } from './gfx.ts';

const vertex = `
in vec2 aPosition;
in vec2 aUV;
out vec2 vUV;
out vec4 vTint;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
uniform mat3 uFrame;
uniform vec4 uColor;
void main() {
  gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
  vUV = (uFrame * vec3(aUV, 1.0)).xy;
  vTint = uColor;
}`;

// The tint is read as a pure colour mixed with white: the less white, the stronger the glow.
const fragment = `
in vec2 vUV;
in vec4 vTint;
uniform sampler2D uTexture;
uniform float uGlare;
void main() {
  vec4 own = texture2D(uTexture, vUV);
  vec3 tint = vTint.rgb / max(vTint.a, 0.001);
  float strength = 1.0 - min(tint.r, min(tint.g, tint.b));
  vec3 colour = (tint - 1.0 + strength) / max(strength, 0.001);
  vec3 plain = own.rgb / max(own.a, 0.001);
  float light = dot(plain, vec3(0.35, 0.45, 0.2));
  vec3 ember = colour * (0.6 + 1.9 * light) + 0.6 * light * light * light;
  // half way the two colours would make grey: there it is brightest instead
  vec3 lit = mix(plain, ember, 0.85 * strength) + strength * (1.0 - strength) * (colour * 1.3 + 0.35 * light);
  gl_FragColor = vec4(mix(min(lit, 1.0), vec3(1.0), 0.6 * uGlare), 1.0) * own.a * vTint.a;
}`;

/** Draws a mesh glowing in its tint, where multiplying by it would only darken. */
export function glowShader(texture: Texture): Shader {
  texture.textureMatrix.update();
  return pixi!.Shader.from({
    gl: { vertex, fragment, name: 'glow' },
    resources: {
      uTexture: texture.source,
      glow: { uFrame: { type: 'mat3x3<f32>', value: texture.textureMatrix.mapCoord }, uGlare: { type: 'f32', value: 0 } },
    },
  });
}
