import { GlProgram, Shader, UniformGroup } from 'pixi.js';
import { Mark, PAGE_SLOTS } from './Batch';
import { PIXELS_PER_ROW, PLACES_WIDTH } from './PlacesTexture';

/** The texture unit behind those of the pages. */
export const PLACES_SLOT = PAGE_SLOTS;

const vertex = `#version 300 es
precision highp float;
precision highp int;

in vec2 aPosition;
in vec2 aPicture;
in vec4 aColor;
in uint aMark;

uniform vec2 uScale;
uniform highp sampler2D uPlaces;

out vec2 vPicture;
out vec4 vColor;
out vec4 vInside;
flat out uint vMark;

vec4 place(uint row, uint part) {
  uint pixel = row * ${PIXELS_PER_ROW}u + part;
  return texelFetch(uPlaces, ivec2(pixel % ${PLACES_WIDTH}u, pixel / ${PLACES_WIDTH}u), 0);
}

void main() {
  uint row = aMark >> ${Mark.PlaceShift};
  vec4 axes = place(row, 0u);
  vec4 rest = place(row, 1u);
  vec4 clip = place(uint(rest.w), 0u);
  vec2 position = axes.xy * aPosition.x + axes.zw * aPosition.y + rest.xy;
  float opacity = aColor.a * rest.z;
  vPicture = aPicture;
  vColor = vec4(aColor.bgr * opacity, opacity);
  vInside = vec4(position - clip.xy, clip.zw - position);
  vMark = aMark;
  gl_Position = vec4(position * uScale - 1.0, 0.0, 1.0);
}
`;

const fragment = `#version 300 es
precision highp float;
precision highp int;

in vec2 vPicture;
in vec4 vColor;
in vec4 vInside;
flat in uint vMark;

// Prefers the larger of two copies of a picture, so that outlines stay crisp.
const float SHARPNESS = -0.5;

uniform sampler2D uPages[${PAGE_SLOTS}];

out vec4 color;

vec4 texel() {
  switch (vMark & 15u) {
${Array.from({ length: PAGE_SLOTS }, (_, slot) => `    case ${slot}u: return texture(uPages[${slot}], vPicture, SHARPNESS);`).join('\n')}
  }
  return vec4(0.0);
}

void main() {
  vec4 picture = texel();
  if ((vMark & ${Mark.Opacity}u) != 0u) picture = picture.rrrr;
  color = picture * vColor;
  if ((vMark & ${Mark.Gray}u) != 0u) color.rgb = vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114)));
  // Colours are multiplied by alpha, so light that is only added covers nothing.
  if ((vMark & ${Mark.Add}u) != 0u) color.a = 0.0;
  if (any(lessThan(vInside, vec4(0.0)))) color = vec4(0.0);
}
`;

/** What the shader takes beside the corners; `uniforms.update` has to be called after a change. */
export function createSceneShader() {
  const uniforms = new UniformGroup(
    {
      /** Brings the visible world to a size of 2. */
      uScale: { value: new Float32Array(2), type: 'vec2<f32>' },
      uPages: {
        value: Int32Array.from({ length: PAGE_SLOTS }, (_, slot) => slot),
        type: 'i32',
        size: PAGE_SLOTS,
      },
      uPlaces: { value: PLACES_SLOT, type: 'i32' },
    },
    { isStatic: true },
  );
  const glProgram = GlProgram.from({ name: 'scene', vertex, fragment });
  return { shader: new Shader({ glProgram, resources: { uniforms } }), uniforms };
}
