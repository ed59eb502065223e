// Effects for the choice of chapters, in units of the screen. A chapter's lamp is 100 wide.
import {burst, finger, flash, flow, glow} from './parts.mjs';

const GOLD = '#ffd27a';
const WHITE = '#fff4dc';
const SILVER = '#cfe4ff';
// Where this is used, its startSpeed replaces the speed in the call.
const around = {direction: [0, 0, 0], radius: 48, startSpeed: 12};

/** Scenes show effects in units of the world, where a screen is two units high. */
const inScene = (parts) =>
  parts.map((one) => ({
    ...one,
    scale: [1 / 320, 1 / 320, 1 / 320],
    position: (one.position ?? [0, 0, 0]).map((at) => at / 320),
  }));
/** Small particles that rise or fall through a wide and deep space. Two thirds of them are there at the start. */
const drifting = (look, color, rate, size, speed, fields) => {
  const seconds = 18;
  const way = Math.sign(speed);
  const all = {radius: 900, direction: [0, 0, -way], spread: 0, endSize: 1, variety: 0.4, ...fields};
  const from = (share, more, turned = [90, 0, 0]) => ({
    ...flow(look, color, rate, size, Math.abs(speed), seconds * (1 - share), {...all, ...more}),
    position: [0, speed * seconds * (0.8 * share - 0.4), 0],
    rotation: turned,
  });
  const there = {emissionRate: 0, burst: Math.round((rate * seconds) / 3), loop: false, duration: 0.1, fadeIn: 0.02};
  return [
    from(0, {duration: seconds, fadeIn: 0.12}),
    from(1 / 3, there, [106, 35, 0]),
    from(2 / 3, there, [72, -50, 0]),
  ];
};
const BEFORE_PEOPLE = {sortingLayerName: 'Scenario_Foreground'};
/** Falls from above over the whole screen. */
const falling = (look, color, rate, size, speed, fields) => {
  const seconds = Math.min(12, 900 / speed);
  return {
    ...flow(look, color, rate, size, speed, seconds, {
      direction: [-0.08, -1, 0],
      radius: 780,
      drag: 0,
      duration: seconds,
      fadeIn: 0.02,
      endSize: 1,
      ...fields,
    }),
    position: [0, 260, 0],
  };
};

export const STORY_EFFECTS = {
  scn_chapterselect_icon_1: [
    [glow('ring', GOLD, 132, 1.8), flow('star', GOLD, 9, 14, 16, 1.2, {...around, fadeIn: 0.4, endSize: 0.2})],
    'loops',
  ],
  cmn_ui_unlock_1: [
    [flash('ring', WHITE, 110, 0.5, {endSize: 2.2}), burst('star', GOLD, 14, 18, 220, 0.8, {radius: 30})],
  ],
  cmn_ui_clear_1: [
    [
      flash('glow', GOLD, 280, 0.5),
      flash('ring', GOLD, 120, 0.6, {endSize: 2.4}),
      burst('star', WHITE, 20, 20, 260, 0.9, {radius: 40}),
    ],
  ],
  // behind the chart
  scn_bg_story_chapterselect_1: [
    [flow('glow', '#ffd27a55', 5, 22, 20, 7, {radius: 700, direction: [0.15, 1, 0], duration: 7, variety: 0.7})],
    'loops',
  ],
  scn_bg_story_chapterselect_2: [
    [flow('glow', '#8fe8ff44', 6, 26, 16, 8, {radius: 700, direction: [1, 0.2, 0], duration: 8, variety: 0.7})],
    'loops',
  ],
  scn_bg_story_chapterselect_18: [
    [flow('star', '#ffb48a77', 8, 14, 30, 6, {radius: 700, direction: [-0.3, 1, 0], duration: 6, variety: 0.8})],
    'loops',
  ],
  cmn_bg_limited_story_1: [
    [flow('star', '#ffd9b077', 9, 16, 26, 6, {radius: 700, direction: [0.2, 1, 0], duration: 6, variety: 0.8})],
    'loops',
  ],
  scn_story_fireflies: [
    [flow('star', GOLD, 7, 16, 24, 4, {radius: 420, direction: [0, 0, 0], fadeIn: 0.5, endSize: 0.2, variety: 0.8})],
    'loops',
  ],
  scn_map_change_5: [
    [
      flash('glow', '#ff9a6a', 1300, 0.9),
      flash('ring', '#ffd0a0', 380, 1.1, {endSize: 4.5}),
      burst('shard', '#3a2a5e', 50, 46, 900, 1.6, {radius: 200, randomRotation: true, spin: 260}),
    ],
  ],
  scn_map_change_6: [[flash('glow', '#ffb89a', 1100, 0.7), burst('star', '#ffd9b0', 26, 20, 620, 0.9, {radius: 240})]],
  // on the map
  cmn_map_mapicon_cleared: [
    [glow('ring', GOLD, 150, 1.6), flow('star', GOLD, 10, 15, 26, 1.3, {...around, fadeIn: 0.4, endSize: 0.2})],
    'loops',
  ],
  cmn_map_mapicon_notcleared: [
    [glow('ring', WHITE, 150, 1.1), flow('star', SILVER, 14, 13, 34, 1.1, {...around, fadeIn: 0.4, endSize: 0.2})],
    'loops',
  ],
  cmn_map_chapter_1: [
    [
      flash('glow', WHITE, 420, 0.6),
      flash('ring', GOLD, 150, 0.8, {endSize: 3.2}),
      burst('star', GOLD, 26, 26, 360, 1, {radius: 40}),
    ],
  ],
  scn_map_world_1: [
    [
      flow('glow', '#ffb45a66', 9, 26, 34, 9, {
        radius: 1500,
        startSpeed: 26,
        direction: [0.2, 1, 0],
        duration: 9,
        variety: 0.7,
      }),
    ],
    'loops',
  ],
  scn_map_change_1: [
    [
      flash('glow', '#ff8a5a', 1500, 1.1),
      flash('ring', '#ffb08a', 420, 1.3, {endSize: 4}),
      burst('shard', '#ff7a4a', 60, 40, 900, 2.2, {radius: 260, randomRotation: true, spin: 200}),
    ].map((part) => ({...part, position: [256, 900, 0]})),
  ],
  // the prologue: lamps rise at night, and a leader's name shines
  scn_prologue_1: [
    [
      flow('glow', '#ffb45a88', 7, 30, 40, 7, {
        radius: 620,
        startSpeed: 30,
        direction: [0.15, 1, 0],
        duration: 7,
        variety: 0.7,
      }),
      flow('star', WHITE, 5, 10, 30, 5, {radius: 620, duration: 5, variety: 0.8}),
    ],
    'loops',
  ],
  cmn_prologue_name_1: [
    [
      flash('glow', GOLD, 420, 0.7),
      flash('ring', WHITE, 160, 0.8, {endSize: 3}),
      burst('star', GOLD, 22, 22, 380, 1, {radius: 60}),
    ],
  ],
  // what a new player has to press
  cmn_guide_tap_1: [
    [
      flow('ring', GOLD, 1.4, 44, 0, 0.9, {radius: 0, variety: 0, endSize: 1.9, spread: 0, sortingOrder: 60}),
      finger(112, {sortingOrder: 61}),
    ],
    'loops',
  ],
  // over scenes
  scn_weather_snow: [
    inScene([
      falling('glow', WHITE, 60, 11, 70, {spread: 30}),
      falling('star', WHITE, 14, 10, 60, {spread: 30, spin: 60}),
      falling('glow', WHITE, 4, 30, 150, {spread: 30, ...BEFORE_PEOPLE}),
    ]),
    'loops',
  ],
  scn_weather_rain: [
    inScene([
      falling('streak', '#a8c4ff', 130, 30, 900, {spread: 3, alongWay: true}),
      falling('streak', '#c8dcff', 24, 60, 1300, {spread: 3, alongWay: true, ...BEFORE_PEOPLE}),
    ]),
    'loops',
  ],
  scn_weather_leaves: [
    inScene([falling('shard', '#e8a45a', 12, 20, 90, {spread: 40, spin: 160, randomRotation: true})]),
    'loops',
  ],
  scn_weather_lights: [
    inScene([flow('glow', GOLD, 9, 16, 30, 7, {direction: [0.1, 1, 0], radius: 620, duration: 7, fadeIn: 0.3})]),
    'loops',
  ],
  // in the space in front of a backdrop
  scn_depth_lamps: [
    inScene([
      ...drifting('lantern', '#ffffff', 5, 76, 36, {endSize: 0.2, endAlpha: 1}),
      ...drifting('glow', `${GOLD}88`, 6, 40, 44),
    ]),
    'loops',
  ],
  scn_depth_snow: [
    inScene([...drifting('glow', WHITE, 46, 13, -80), ...drifting('star', WHITE, 10, 16, -70, {spin: 60})]),
    'loops',
  ],
  scn_depth_leaves: [
    inScene([...drifting('shard', '#e8a45a', 9, 26, -60, {spin: 160, randomRotation: true})]),
    'loops',
  ],
  cmn_ending_in_1: [[flow('star', GOLD, 30, 18, 260, 2.2, {direction: [0, 0, 0], radius: 500, duration: 2.6})]],
  cmn_ending_in_2: [
    [flow('streak', SILVER, 60, 40, 620, 1.2, {direction: [0, 0, 0], radius: 90, duration: 5.6, alongWay: true})],
  ],
  cmn_ending_logo_1: [[flash('glow', WHITE, 700, 0.8), flash('ring', GOLD, 260, 1, {endSize: 3})]],
  cmn_ending_logo_2: [[burst('star', GOLD, 60, 24, 420, 1.6, {radius: 150}), flash('glow', GOLD, 500, 0.7)]],
  cmn_ending_text_1: [[burst('star', WHITE, 18, 16, 220, 1, {radius: 200})]],
  cmn_ending_text_2: [[burst('star', GOLD, 20, 16, 240, 1, {radius: 240})]],
  cmn_ending_next_1: [[burst('star', WHITE, 8, 14, 120, 0.8, {radius: 20})]],
  scn_badending_1: [
    [
      flash('glow', '#3a3f7a', 1400, 2),
      burst('shard', '#8a94c0', 26, 26, 240, 2, {radius: 300, randomRotation: true, spin: 120}),
    ],
  ],
  scn_badending_2: [[flow('glow', '#ffb45a', 5, 22, 40, 2.4, {direction: [0, 1, 0], radius: 260, duration: 2.4})]],
  scn_badending_3: [[flash('ring', '#5a608c', 300, 1.9, {endSize: 0.2})]],
  cmn_ui_clear_2: [[flash('glow', SILVER, 220, 0.4), burst('star', SILVER, 10, 16, 200, 0.7, {radius: 40})]],
};
