import { GlProgram, Shader, UniformGroup } from 'pixi.js';
import { CLIP_SLOTS, Mark, PAGE_SLOTS } from './Batch';

const vertex = `#version 300 es
precision highp float;

in vec2 aPosition;
in vec2 aPlace;
in vec4 aColor;
in uint aMark;

uniform vec4 uView;
uniform vec4 uClips[${CLIP_SLOTS}];

out vec2 vPlace;
out vec4 vColor;
out vec4 vInside;
flat out uint vMark;

void main() {
  vec4 clip = uClips[aMark >> ${Mark.ClipShift}];
  vPlace = aPlace;
  vColor = vec4(aColor.bgr * aColor.a, aColor.a);
  vInside = vec4(aPosition - clip.xy, clip.zw - aPosition);
  vMark = aMark;
  gl_Position = vec4((aPosition - uView.xy) * uView.zw - 1.0, 0.0, 1.0);
}
`;

const fragment = `#version 300 es
precision highp float;

in vec2 vPlace;
in vec4 vColor;
in vec4 vInside;
flat in uint vMark;

uniform sampler2D uPages[${PAGE_SLOTS}];

out vec4 color;

vec4 texel() {
  switch (vMark & ${PAGE_SLOTS - 1}u) {
${Array.from({ length: PAGE_SLOTS }, (_, slot) => `    case ${slot}u: return texture(uPages[${slot}], vPlace);`).join('\n')}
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

/** What the shader takes beside the corners; `update` has to be called after a change. */
export function createSceneShader() {
  const frame = new UniformGroup(
    {
      /** The lower left corner of the visible world, and the factors that bring its size to 2. */
      uView: { value: new Float32Array(4), type: 'vec4<f32>' },
      uClips: { value: new Float32Array(CLIP_SLOTS * 4), type: 'vec4<f32>', size: CLIP_SLOTS },
      uPages: { value: Int32Array.from({ length: PAGE_SLOTS }, (_, slot) => slot), type: 'i32', size: PAGE_SLOTS },
    },
    { isStatic: true },
  );
  const glProgram = GlProgram.from({ name: 'scene', vertex, fragment });
  return { shader: new Shader({ glProgram, resources: { frame } }), uniforms: frame };
}
