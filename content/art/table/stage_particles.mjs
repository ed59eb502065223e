// The particles of a stage: dust, lanterns that rise, and what its toys set free.
const spark = (color, fields) => ({
  playOnAwake: false,
  duration: 2.2,
  burst: 26,
  emissionRate: 40,
  radius: 620,
  startLifetime: 2.4,
  startSpeed: 130,
  startSize: 26,
  endSize: 0.2,
  endAlpha: 0,
  startColor: color,
  sortingOrder: -20,
  ...fields,
});

const SYSTEMS = {
  opening: (color) => spark(color),
  shake: (color) =>
    spark(color, {
      duration: 1.2,
      burst: 70,
      emissionRate: 30,
      radius: 1000,
      startSpeed: 30,
      direction: [0, 0, 1],
      spread: 50,
      startSize: 22,
      startLifetime: 1.8,
    }),
  glow: (color) =>
    spark(color, {
      loop: true,
      burst: 0,
      emissionRate: 9,
      radius: 50,
      startSpeed: 26,
      startSize: 24,
      startLifetime: 1.8,
      direction: [0, 0, -1],
      spread: 20,
      fadeIn: 0.3,
    }),
  burst: (color) =>
    spark(color, {
      duration: 1,
      burst: 34,
      emissionRate: 24,
      radius: 60,
      startSpeed: 260,
      drag: 2,
      startSize: 30,
      startLifetime: 1.4,
      variety: 0.5,
    }),
  fountain: (color) =>
    spark(color, {
      duration: 1.6,
      burst: 20,
      emissionRate: 110,
      radius: 40,
      startSpeed: 900,
      direction: [0, 0, -1],
      spread: 14,
      startSize: 60,
      startLifetime: 1.3,
      drag: 1,
      variety: 0.5,
    }),
  smoke: (color) =>
    spark(color, {
      loop: true,
      burst: 0,
      emissionRate: 5,
      radius: 700,
      startSpeed: 20,
      startSize: 260,
      endSize: 1.6,
      startLifetime: 5,
      fadeIn: 0.4,
      startColor: `${color}30`,
    }),
};

const kindOf = (name) =>
  [
    [/^opening|start|candle_road/, 'opening'],
    [/shake|leaf|book/, 'shake'],
    [/^base|^light(_l)?$|stay|fog|candle/, 'glow'],
    [/pillar/, 'fountain'],
    [/./, 'burst'],
  ].find(([what]) => what.test(name))[1];

const system = (name, fields, at, more) => ({name, position: at, ParticleSystem: fields, ...more});
/** A system that the stage's row names with a path. */
export const systemAt = (name, color) => system(name, SYSTEMS[kindOf(name)](color), [0, 120, 0]);

/** Several systems around the table, which play together. own.ten: the colour of ten; own.rises: they shoot up. */
function group(name, own, color) {
  const count = own.ten ? 10 : name === 'base' ? 2 : 3;
  const kind = own.rises ? 'fountain' : name === 'base' ? 'glow' : 'burst';
  const children = Array.from({length: count}, (_, i) => {
    const a = count === 10 ? Math.PI * (0.06 + i * 0.0978) : Math.PI * (0.25 + i * 0.25);
    const fields = {
      ...SYSTEMS[kind](own.ten ?? color),
      ...(own.ten && !own.rises && {loop: true, duration: 1, startSpeed: 30, startSize: 40, emissionRate: 12}),
      ...(own.rises && {startSpeed: 300, startSize: 24}),
    };
    return system(`${name}_${i}`, fields, [Math.cos(a) * 960, Math.sin(a) * 640 + 60, 200]);
  });
  return system(name, {playOnAwake: false, emission: false, burst: 0, duration: 1}, [0, 0, 0], {children});
}
/** own: what the scene says about it; toyAt: the position of the stage's toy. */
export function particle(name, own, color, toyAt) {
  if (own.ten || /^gimic_on|^base$/.test(name)) return group(name, own, color);
  const isWide = /opening|start|candle_road|shake|leaf/.test(name);
  const kind = Object.keys(own).find((key) => SYSTEMS[key]) ?? kindOf(name);
  const at = own.at ?? (isWide ? [0, 0, 10] : [toyAt[0], toyAt[1] + 60, 0]);
  return system(name, SYSTEMS[kind](own[kind] ?? color), at);
}

export const dustIn = (color) =>
  system(
    'dust',
    {
      duration: 10,
      loop: true,
      burst: 0,
      radius: 1000,
      startLifetime: 7,
      startSpeed: 14,
      startSize: 12,
      endSize: 0.5,
      endAlpha: 0,
      emissionRate: 2,
      startColor: color,
      sortingOrder: -30,
    },
    [0, 60, 0],
  );
