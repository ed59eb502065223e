// Pictures of prices: coins and crystals of any size.
import {circle, polygon, star, xy} from '../lib/draw.mjs';

/** A thick golden coin with a folded paper star. */
export function coin(p, x, y, r) {
  const place = {x, y, scale: r};
  const across = (light, dark) => ({
    from: [x - r, y - r],
    to: [x + r, y + r],
    stops: [
      [0, light],
      [1, dark],
    ],
  });
  p.fill(circle(0, 0.07, 1), '#8a5020', {place, shadow: r / 8}).fill(
    circle(0, -0.02, 1),
    across('#fff3bc', '#c07c2a'),
    {place},
  );
  p.fill(circle(0, -0.02, 0.83), '#9a5f22', {place});
  p.fill(
    circle(0, 0, 0.8),
    {
      center: [x - r * 0.2, y - r * 0.3],
      radius: r * 1.2,
      stops: [
        [0, '#ffd978'],
        [0.55, '#eaa93c'],
        [1, '#b86f24'],
      ],
    },
    {place},
  );
  p.fill(star(0, 0.06, 0.6, 0.26, 5), '#8a5020', {place, alpha: 0.5});
  const at = (i) => [0.26, 0.6][i & 1 ? 0 : 1];
  const tip = (i) => {
    const turn = (i * Math.PI) / 5 - Math.PI / 2;
    return [Math.cos(turn) * at(i), Math.sin(turn) * at(i)];
  };
  for (let i = 0; i < 10; i++) p.fill(polygon([[0, 0], tip(i), tip(i + 1)]), i & 1 ? '#fffbe4' : '#f3cb78', {place});
  return p;
}
/** A crystal whose facets are lit from the upper left. */
export function crystal(p, x, y, size) {
  const place = {x, y, scale: size};
  const [top, left, right, foot] = xy([0, -1, -0.76, -0.3, 0.76, -0.3, 0, 1]);
  const [near, far] = xy([-0.32, -0.24, 0.3, -0.24]);
  p.fill(polygon([top, right, foot, left]), '#4a58c8', {place, shadow: size / 8});
  for (const [facet, tone] of [
    [[top, left, near], '#a8ecff'],
    [[top, near, far], '#f2fdff'],
    [[top, far, right], '#7fb4f6'],
    [[left, near, foot], '#58a8f0'],
    [[near, far, foot], '#9fd0ff'],
    [[far, right, foot], '#6a62d8'],
    [[far, [0.53, -0.27], [0.12, 0.6]], '#c58af2'],
  ])
    p.fill(polygon(facet), tone, {place});
  return p;
}
