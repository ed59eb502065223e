// Parts of effects: their particles, lights and places. Fields are those of the engine's ParticleSystem.
export const GOLD = '#ffd27a';
export const AMBER = '#ffb03a';
export const RED = '#ff6048';
export const WHITE = '#fff4dc';
export const BLUE = '#6ab8ff';
export const TEAL = '#6ef0de';
export const GREEN = '#a4f07a';
export const VIOLET = '#a884ff';
export const DARK = '#5a3f9a';
export const PAPER = '#e8dcc4';
export const DUST = '#b8a890';
export const SMOKE = '#2a2540';

/** Particles. Their name also chooses their material: that of the look in looks.mjs. */
export const part = (look, startColor, fields) => ({
  name: `ef_${look}`,
  ParticleSystem: {startColor, burst: 1, radius: 0, startSpeed: 0, ...fields},
});

/** A single picture that grows and fades. */
export const flash = (look, color, startSize, life = 0.4, fields) =>
  part(look, color, {startSize, startLifetime: life, duration: life, endSize: 1.6, growsAtOnce: true, ...fields});

/** Many small particles that fly apart. They are larger and faster, and live longer, than the arguments say. */
export const burst = (look, color, count, startSize, startSpeed, life = 0.7, fields) =>
  part(look, color, {
    burst: count,
    startSize: startSize * 1.8,
    startSpeed: startSpeed * 1.5,
    startLifetime: life * 1.2,
    duration: life,
    radius: 40,
    drag: 3.5,
    endSize: 0.3,
    variety: 0.6,
    ...fields,
  });

/** Small particles that keep coming. They are larger than the argument says. */
export const flow = (look, color, emissionRate, startSize, startSpeed, life = 1, fields) =>
  part(look, color, {
    burst: 0,
    emissionRate,
    startSize: startSize * 1.5,
    startSpeed,
    startLifetime: life,
    duration: 0.5,
    radius: 70,
    direction: [0, 1, 0],
    spread: 20,
    fadeIn: 0.25,
    endSize: 0.4,
    variety: 0.5,
    ...fields,
  });

/** A hand that presses the same place again and again. */
export const finger = (startSize, fields) =>
  part('finger', WHITE, {
    startSize,
    startLifetime: 1,
    duration: 0.45,
    loop: true,
    fadeIn: 0.04,
    startSpeed: 0,
    endSize: 0.94,
    growsAtOnce: true,
    ...fields,
  });

/** A picture that stays and pulses. */
export const glow = (look, color, startSize, life = 1.8, fields) =>
  part(look, color, {startSize, startLifetime: life, duration: life / 2, loop: true, fadeIn: 0.5, ...fields});

export const after = (startDelay, piece) => ({...piece, ParticleSystem: {...piece.ParticleSystem, startDelay}});
export const spark = {alongWay: true, drag: 4};

/** Pieces torn off a card, large and small: cream, crimson, blue and gold. */
export const scraps = (size, speed, fields) =>
  [0.5, 1, 0.3, 0.7].map((part, startFrame) =>
    burst('scrap', '#ffffff', 2, size * part, speed, 0.8, {
      frames: 4,
      startFrame,
      randomRotation: true,
      spin: 240,
      gravityModifier: 40,
      variety: 0.3,
      endSize: 0.5,
      endAlpha: 0.9,
      ...fields,
    }),
  );

/** On the table, below all cards, so that the faces on them stay clear. */
export const below = (piece, order = -1) => ({
  ...piece,
  ParticleSystem: {...piece.ParticleSystem, sortingOrder: order},
});

/** A line in the air, in the colour of the attacker's class, shows where the attacker came from. */
export const strike = (color, size) => [
  below({
    ...flash('streak', color, size, 0.5, {
      direction: [0, 1, 0],
      alongWay: true,
      endSize: 0.7,
      fadeIn: 0.1,
      duration: 0.7,
    }),
    position: [0, -300 - size * 0.1],
  }),
];

/** By class, neutral cards first. */
export const STRIKES = [AMBER, GREEN, '#ff8a4a', VIOLET, '#ff7a2a', '#8a7aff', RED, '#ffe08a', TEAL];

export const landing = (size) => [
  flash('ring', GOLD, size * 0.7, 0.45, {endSize: 2}),
  burst('smoke', DUST, 14, size * 0.5, size * 2.4, 0.7, {endSize: 1.8, drag: 4}),
  burst('star', GOLD, 8, 26, size * 2.2, 0.6),
];

export const aura = (look, color, size = 250) => [glow(look, color, size)];

export const rising = (look, color, fields) => [
  flash('glow', `${color}88`, 260, 0.6),
  flow(look, color, 26, 40, 190, 0.8, {duration: 0.6, ...fields}),
];

/** A destroyed card is torn in two. */
const torn = () =>
  [0, 1].map((half) =>
    flash('halves', '#ffffff', 250, 0.75, {
      frames: 2,
      startFrame: half,
      endSize: 0.86,
      endAlpha: 0.2,
      startSpeed: 420,
      direction: [half ? 1 : -1, 0.25, 0],
      drag: 3,
      spin: half ? -110 : 110,
      gravityModifier: 40,
    }),
  );

export const breaking = (color, more = []) => [
  flash('glow', color, 300, 0.25),
  ...torn(),
  below(flash('blast', '#ffe2a4', 400, 0.7, {endSize: 1.15, endAlpha: 0.4})),
  below(flash('ring', color, 190, 0.5, {endSize: 2.4})),
  burst('shard', PAPER, 14, 46, 640, 0.9, {
    randomRotation: true,
    spin: 420,
    gravityModifier: 60,
    radius: 60,
    endSize: 0.5,
  }),
  ...scraps(46, 900, {radius: 70}),
  ...more,
];

export const casting = (color) => [
  flash('rune', color, 240, 0.9, {endSize: 1.25, fadeIn: 0.15, spin: 60}),
  after(0.12, flash('glow', `${color}88`, 300, 0.6)),
  after(0.1, burst('star', WHITE, 12, 34, 420, 0.8)),
  flow('streak', color, 30, 44, 260, 0.6, {duration: 0.4}),
];

/** Four digits. Code chooses their frames and positions. One unit is 430 wide, so that the digits are 112 apart. */
export const number = (color) => [
  Array.from({length: 4}, () => ({
    ...part('digits', color, {
      frames: 16,
      startSize: 0.5,
      endSize: 0.8,
      growsAtOnce: true,
      startLifetime: 0.9,
      duration: 0.9,
      endAlpha: 0.4, // readable to the end
      fadeIn: 0.01,
      startSpeed: 0.08,
      direction: [0, 1, 0],
    }),
  })),
  false,
  430,
];

/** For panels and buttons, in units of the screen's camera. */
export const onScreen = (parts, loops = false) => [parts, loops, 1 / 540, 'UI'];

/** Around a button, behind its text. */
export const behindPanels = (parts, loops) =>
  onScreen(
    parts.map((one) => ({...one, ParticleSystem: {...one.ParticleSystem, sortingOrder: 0}})),
    loops,
  );

/** In front of the panels at the beginning and end of a battle. */
export const onResult = (parts) =>
  onScreen(parts.map((one, i) => ({...one, ParticleSystem: {...one.ParticleSystem, sortingOrder: 20 + i}})));

/** Between a result's clouds and its titles and panels. */
export const behindResult = (parts, loops) =>
  onScreen(
    parts.map((one) => ({...one, ParticleSystem: {...one.ParticleSystem, sortingOrder: 8}})),
    loops,
  );

export const CONFETTI = ['#ff6a5c', '#ffd05a', '#5ad8c8', '#fff2d8', '#b48aff'];
export const flutter = {randomRotation: true, spin: 260, fadeIn: 0.02};

export const lanterns = (rate, fields) =>
  flow('lantern', WHITE, rate, 82, 130, 9, {
    radius: 1000,
    spread: 12,
    fadeIn: 0.05,
    endSize: 0.3,
    endAlpha: 0.8,
    burst: 9,
    ...fields,
  });

export const falling = (look, color, rate, size, fields) => ({
  ...flow(look, color, rate, size, 130, 9, {radius: 1000, direction: [0, -1, 0], spread: 16, endSize: 0.9, ...fields}),
  position: [0, 1100],
});

export const fireflies = (fields) =>
  flow('glow', AMBER, 5, 22, 46, 5, {radius: 900, spread: 60, fadeIn: 0.4, burst: 14, ...fields});
