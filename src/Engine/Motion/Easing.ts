type Curve = (t: number) => number;

/** How each curve leaves its start; the other two forms of it follow from this one. */
const CURVES = {
  sine: t => 1 - Math.cos((t * Math.PI) / 2),
  quad: t => t * t,
  cubic: t => t * t * t,
  back: t => t * t * (2.70158 * t - 1.70158),
  elastic: t =>
    t === 0 || t === 1 ? t : -(2 ** (10 * t - 10)) * Math.sin(((t * 10 - 10.75) * Math.PI) / 1.5),
} satisfies Record<string, Curve>;

type CurveName = keyof typeof CURVES;

/** `quadIn` starts slowly, `quadOut` arrives slowly, `quadInOut` does both; likewise for the other curves. */
export type Easing = 'linear' | `${CurveName}${'In' | 'Out' | 'InOut'}`;

const easings = new Map<Easing, Curve>([['linear', t => t]]);
for (const [name, curve] of Object.entries(CURVES) as [CurveName, Curve][]) {
  easings.set(`${name}In`, curve);
  easings.set(`${name}Out`, t => 1 - curve(1 - t));
  easings.set(`${name}InOut`, t => (t < 0.5 ? curve(t * 2) / 2 : 1 - curve(2 - t * 2) / 2));
}

/** The function that turns a share of the time (0 to 1) into a share of the way. */
export function easing(name: Easing): Curve {
  const found = easings.get(name);
  if (!found) throw new Error(`no easing is called "${name}"`);
  return found;
}
