import type { Shader, Texture } from 'pixi.js';
import { pixi } from './gfx.ts';

const vertex = `
in vec2 aPosition;
in vec2 aUV;
out vec2 vUV;
out vec2 vPlace;
out vec4 vTint;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
uniform mat3 uFrame;
uniform vec4 uColor;
void main() {
  gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
  vUV = (uFrame * vec3(aUV, 1.0)).xy;
  vPlace = aPosition;
  vTint = uColor;
}`;

// The tint is treated as a mixture of a pure colour and white. Less white means a stronger glow.
const fragment = `
in vec2 vUV;
in vec2 vPlace;
in vec4 vTint;
uniform sampler2D uTexture;
uniform float uGlare;
uniform vec2 uRim;
uniform vec3 uSpot;
uniform float uFrost;
float shape(float x, float y) {
  return texture2D(uTexture, vUV + uRim * vec2(x, y)).a;
}
void main() {
  vec4 own = texture2D(uTexture, vUV);
  vec3 tint = vTint.rgb / max(vTint.a, 0.001);
  float rim = 1.0 - min(min(shape(1.0, 0.0), shape(-1.0, 0.0)), min(shape(0.0, 1.0), shape(0.0, -1.0)));
  float lit = uSpot.z > 0.0 ? max(1.0 - smoothstep(0.2, 1.0, distance(vPlace, uSpot.xy) / uSpot.z), rim) : 1.0;
  float full = 1.0 - min(tint.r, min(tint.g, tint.b));
  float strength = lit * full;
  vec3 colour = (tint - 1.0 + full) / max(full, 0.001);
  vec3 plain = own.rgb / max(own.a, 0.001);
  float light = dot(plain, vec3(0.35, 0.45, 0.2));
  vec3 ice = mix(vec3(0.2, 0.52, 0.86), vec3(0.93, 1.0, 1.0), smoothstep(0.05, 0.8, light));
  plain = mix(plain, mix(ice, vec3(1.0), 0.9 * rim), uFrost);
  vec3 ember = colour * (0.6 + 1.9 * light) + 0.6 * light * light * light;
  // a plain mixture of the two colours would be grey in the middle, so it is brightened there
  vec3 hot = mix(plain, ember, 0.85 * strength) + strength * (1.0 - strength) * (colour * 1.3 + 0.35 * light);
  gl_FragColor = vec4(mix(min(hot, 1.0), vec3(1.0), 0.6 * uGlare * lit), 1.0) * own.a * vTint.a;
}`;

/** Width of a picture's rim, in pixels of the page. Pictures on a page are three pixels apart. */
const RIM = 2;

/** A shader that makes a picture glow in its tint, or covers it with ice. A normal tint could only darken it. */
export function glowShader(texture: Texture): Shader {
  texture.textureMatrix.update();
  return pixi!.Shader.from({
    gl: { vertex, fragment, name: 'glow' },
    resources: {
      uTexture: texture.source,
      glow: {
        uFrame: { type: 'mat3x3<f32>', value: texture.textureMatrix.mapCoord },
        uGlare: { type: 'f32', value: 0 },
        uRim: { type: 'vec2<f32>', value: [RIM / texture.source.pixelWidth, RIM / texture.source.pixelHeight] },
        uSpot: { type: 'vec3<f32>', value: new Float32Array(3) },
        uFrost: { type: 'f32', value: 0 },
      },
    },
  });
}
