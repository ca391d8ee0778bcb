/** Bytes of the textures that the page holds in the video memory. */
export function textureBytes(): number {
  return [...levels.values()].reduce((sum, sizes) => sum + [...sizes.values()].reduce((a, b) => a + b, 0), 0);
}

/** The size of each level of each texture. */
const levels = new Map<WebGLTexture, Map<number, number>>();

const BYTES: Record<number, number> = {
  [WebGL2RenderingContext.R8]: 1,
  [WebGL2RenderingContext.RGBA32F]: 16,
};

const { texImage2D, deleteTexture } = WebGL2RenderingContext.prototype;

WebGL2RenderingContext.prototype.texImage2D = function (this: WebGL2RenderingContext, ...args: any[]) {
  const [target, level, format, width, height] = args;
  const texture = target === this.TEXTURE_2D && this.getParameter(this.TEXTURE_BINDING_2D);
  if (texture && args.length === 9) {
    const sizes = levels.get(texture) ?? new Map();
    levels.set(texture, sizes.set(level, width * height * (BYTES[format] ?? 4)));
  }
  return texImage2D.apply(this, args as any);
};

WebGL2RenderingContext.prototype.deleteTexture = function (texture) {
  if (texture) levels.delete(texture);
  deleteTexture.call(this, texture);
};
