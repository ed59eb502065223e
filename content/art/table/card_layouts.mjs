// The layouts of cards in battles. Followers, spells and amulets look alike in the hand, followers and amulets also in
// play. The game sets pictures, frames and numbers, and shows one form at a time (CardTemplate).
import {sway} from '../../lib/parts.mjs';

import {NUMBER_AT} from './stands.mjs';

const GREEN = '#00FFA0'; // until the game colours it

const sprite = (name, spriteName, [width, height], depth, more) => ({
  name,
  Sprite: {spriteName, width, height, depth, ...more},
});
/** Light that can be larger than its picture. */
const light = (name, spriteName, size, depth, color, tween) => ({
  ...sprite(name, spriteName, size, depth, {type: 'Sliced', color}),
  ...(tween && {AlphaTween: tween}),
});
const label = (name, position, fontSize, [width, height], depth, more) => ({
  name,
  position,
  Label: {fontSize, width, height, depth, color: '#FFFDF2', effect: 'Outline8', ...more},
});
const hidden = (part) => ({...part, active: false});
const group = (name, ...children) => ({name, children});

// ---- in the hand
const CARD = [198, 264];
/** What shines around cards that can be played, and behind rare ones. */
const handLights = () => [
  hidden(
    group(
      'FrameEffectHandCard',
      light('light', 'glow_card', [246, 312], 0, GREEN, sway(0.6, 0.45, 1)),
      light('rim', 'rim_card', [208, 274], 7, GREEN, sway(0.7, 0.45, 1)),
    ),
  ),
  hidden(light('spellBoostFrameEffect', 'glow_card', [240, 306], 1, '#6AD8FF', sway(0.9, 0.3, 0.8))),
  hidden(
    group(
      'RareLight',
      {
        ...group('behind', {
          ...sprite('LegendRays', 'rays_card', [400, 400]),
          position: [0, 20],
          RotationTween: {from: [0, 0, 0], to: [0, 0, -360], duration: 60, style: 'Loop'},
        }),
        Panel: {depth: 90},
      },
      light('glow', 'glow_card', [256, 322], 1, '#FFC23C', sway(1, 0.75, 1.4)),
    ),
  ),
  hidden({...sprite('LegendCrown', 'crown_card', [104, 33], 8), position: [0, 136]}),
];
const handNumber = (name, x, y, effectColor) => label(name, [x, y], 34, [40, 42], 6, {effectColor, effectDistance: 2});
/** values: the numbers at the card's foot. */
const inHand = (...values) =>
  group(
    'Normal',
    ...handLights(),
    {name: 'ArtNormal', Picture: {width: 184, height: 250, depth: 2}},
    hidden(sprite('FrameCovered', 'CardFrame_HAND_Bronze', CARD, 3, {type: 'Sliced'})),
    group(
      'Printed',
      hidden({...sprite('NameShade', 'shade_name', [184, 130], 3), position: [0, -60]}),
      {...sprite('NameBand', 'card_name_band', [180, 54], 3, {type: 'Sliced'}), position: [0, 97]},
      sprite('FrameNormal', undefined, [225, 318], 3),
      {...sprite('ClassIcon', 'icon_class_color_01', [34, 34], 5), position: [0, -119]},
      label('NormalNameLabelTemp', [18, 100], 20, [136, 48], 5, {effectColor: '#0D0A1F', effectDistance: 1.5}),
    ),
    {...handNumber('NormalCostLabelTemp', -78, 109, '#003300'), children: [sprite('seat', 'icon_cost', [48, 48], 5)]},
    ...values,
  );

// ---- in play
const STAND = -83; // the middle of its front, which carries the numbers
const FOOT = STAND + 8; // where figures stand
const glow = (name, ...more) =>
  hidden(
    group(
      name,
      {
        ...group('behind', {
          ...light('pool', 'spot_figure', [300, 108], 0, GREEN, sway(0.4, 0.25, 1)),
          position: [0, FOOT],
        }),
        Panel: {depth: -6},
      },
      {...light('light', 'glow_stand', [300, 140], 1, GREEN, sway(0.7, 0.5, 1)), position: [0, STAND]},
      ...more,
    ),
  );
/** What lies on the stage: light and shadows. */
const ground = (...shadows) => ({
  ...group(
    'Ground',
    {...light('Shadow', 'shadow_card', [230, 90], 1, '#3A0C3C80'), position: [4, STAND - 14]},
    ...shadows,
    {...sprite('Contact', 'shadow_card', [200, 46], 3, {color: '#240628F0'}), position: [0, FOOT + 2]}, // nobody floats
  ),
  Panel: {depth: -5},
});
/**
 * The sun at the upper right throws a figure's shadow towards the viewer and to the left. The shadow of a point that is 1
 * above the ground lies at `left` and `down`. Objects can't be sheared, so two rotations with a scale in between do it.
 */
const castOnGround = (name, shadow) => {
  const [left, down] = [0.55, 0.25];
  const [sum, difference] = [Math.atan2(left / 2, (1 - down) / 2), Math.atan2(-left / 2, (1 + down) / 2)];
  const [wide, narrow] = [Math.hypot(1 - down, left) / 2, Math.hypot(1 + down, left) / 2];
  const degrees = (angle) => (angle * 90) / Math.PI;
  return {
    name: 'FootOfShadow',
    position: [0, FOOT],
    children: [
      {
        name,
        rotation: degrees(sum + difference),
        scale: [wide + narrow, wide - narrow],
        children: [{name: 'Turned', rotation: degrees(sum - difference), children: [shadow]}],
      },
    ],
  };
};
/** form: "Field" or "Evolve", as in the names of its parts. */
const standing = (name, form, stand) =>
  group(
    name,
    group(
      `Stand${form}`,
      ground(
        {...sprite(`Backlight${form}`, 'light_figure', [400, 420], 0, {color: '#FFBD66'}), position: [0, FOOT + 110]},
        {
          ...sprite(`Spotlight${form}`, 'spot_figure', [300, 108], 0, {color: '#FFC478', shader: 'Additive'}),
          position: [0, FOOT],
        },
        hidden({...sprite(`Fan${form}`, 'fan_legend', [300, 240], 3, {pivot: 'Bottom'}), position: [0, FOOT - 8]}),
        castOnGround(`Cast${form}`, {name: `Shadow${form}`, Picture: {depth: 2, shader: 'Blur', color: '#3A0C3C68'}}),
        {
          name: `Feet${form}`,
          position: [0, FOOT + 12], // so that it isn't hidden by the numbers
          children: [sprite(`Contact${form}`, 'pool_card', [100, 104], 3, {color: '#2A0830A8'})],
        },
      ),
      {...sprite(`Frame${form}`, stand, [240, 80], 4), position: [0, STAND]},
    ),
    {
      name: 'Foot',
      position: [0, FOOT],
      children: [
        {
          name: `Figure${form}`,
          StandingFigure: {
            figure: `Cutout${form}`,
            shadow: `Shadow${form}`,
            edge: `Edge${form}`,
            backlight: `Backlight${form}`,
            spotlight: `Spotlight${form}`,
            fan: `Fan${form}`,
            touched: `Figure${form}`,
            cast: `Cast${form}`,
            contact: `Contact${form}`,
          },
          BoxCollider: {},
          children: [
            {name: `Edge${form}`, Picture: {depth: 1, shader: 'Outline'}},
            {name: `Cutout${form}`, Picture: {depth: 2}},
          ],
        },
      ],
    },
  );
/** The darker disc below a number that was raised, which is green. */
const raised = (icon) => hidden(sprite('Raised', icon, [62, 62], 5, {color: '#A8A8B4'}));
const attack = () => ({
  ...label('AtkLabelTemp', [-NUMBER_AT, STAND], 52, [58, 60], 6, {effectColor: '#333366', effectDistance: 2.5}),
  children: [raised('icon_atk')],
});
/** The disc below a beaten follower's defense: its halves fall apart. */
const brokenDisc = () => [
  sprite('hole', 'life_hole', [62, 62], 6),
  ...['left', 'right'].map((name, i) => {
    const side = 2 * i - 1;
    return {
      ...sprite(name, `life_broken_${name}`, [72, 72], 7),
      PositionTween: {from: [0, 0, 0], to: [side * 6, 4 - 8 * i, 0], duration: 0.3, ease: 'OutBack'},
      RotationTween: {from: [0, 0, 0], to: [0, 0, side * -9], duration: 0.3, ease: 'OutBack'},
    };
  }),
];
const life = () => ({
  ...label('LifeLabelTemp', [NUMBER_AT, STAND], 52, [58, 60], 6, {effectColor: '#663333', effectDistance: 3.5}),
  children: [
    raised('icon_life'),
    hidden(sprite('Hurt', 'life_hurt', [66, 66], 5)),
    hidden(group('Broken', ...brokenDisc())),
  ],
});
/** The sign of a lasting ability, with its number. */
const abilitySign = (size = 40) =>
  hidden({
    ...sprite('SkillIconTemp', 'battle_notice_status_01', [size, size], 7),
    position: [0, STAND, -0.1],
    children: [
      label('SkillIconLabelTemp', [0, -1], 0.7 * size, [size, 0.85 * size], 8, {
        color: '#FFFFFF',
        effectColor: '#000000',
        effectDistance: 2,
        text: '',
      }),
    ],
  });

/** forms: names of the objects for play, by their names in CardTemplate. */
const card = (forms, ...parts) => ({
  CardTemplate: {CardWrapObjTemp: 'CardObj', CardPanel: 'CardObj', CardNormalTemp: 'Normal', ...forms},
  children: [
    {
      name: 'CardObj',
      Panel: {},
      children: [
        {name: 'Collider', Widget: {width: 196, height: 262, depth: 0}, BoxCollider: {size: [196, 262, 4]}},
        hidden({
          ...sprite('CardBack', 'card_back', CARD, 40),
          children: [hidden({name: 'Sleeve', Picture: {width: CARD[0], height: CARD[1], depth: 41}})],
        }),
        ...parts,
      ],
    },
  ],
});
const follower = () =>
  card(
    {FieldNormalMeshTemp: 'NormalField', FieldEvolMeshTemp: 'EvolField'},
    inHand(
      // below the large numbers of a card that evolves (src/battle/view/evolving/evolution_light.cpp)
      hidden(
        group(
          'Discs',
          sprite('Attack', 'evolving_attack', [82, 82], 5),
          sprite('Defense', 'evolving_defense', [82, 82], 5),
        ),
      ),
      handNumber('NormalAtkLabelTemp', -74, -107, '#333366'),
      handNumber('NormalLifeLabelTemp', 74, -107, '#663333'),
    ),
    standing('NormalField', 'Field', 'CardFrame_BTL_Bronze'),
    standing('EvolField', 'Evolve', 'CardFrame_BTL_Bronze_e'),
    group('OnStands', glow('FrameEffectNormal'), glow('FrameEffectEvolve'), attack(), life(), abilitySign()),
  );
/** An amulet's arch. Its picture is that of ../arches.mjs. */
const ARCH = [204, 255];
const arch = (name, more) => ({name, position: [0, ARCH[1] / 2], Picture: {width: ARCH[0], height: ARCH[1], ...more}});
const amulet = () =>
  card(
    {FieldNormalMeshTemp: 'NormalField'},
    inHand(),
    group(
      'NormalField',
      ground(
        {...sprite('Backlight', 'light_figure', [360, 380], 0, {color: '#FFBD6650'}), position: [0, FOOT + 100]},
        {
          ...sprite('Spotlight', 'spot_figure', [310, 112], 0, {color: '#B0864866', shader: 'Additive'}),
          position: [0, FOOT],
        },
        castOnGround('Cast', arch('ArchShadow', {depth: 2, shader: 'Blur', color: '#3A0C3C68'})),
      ),
      {name: 'FootOfArch', position: [0, FOOT - 14], children: [arch('Arch', {depth: 3})]},
      {...sprite('Stand', 'stand_field_Bronze', [240, 80], 4), position: [0, STAND]},
    ),
    glow('FrameEffectNormal', {
      name: 'FootOfEdge',
      position: [0, FOOT - 14],
      children: [arch('ArchEdge', {depth: 2, shader: 'Outline', color: GREEN})],
    }),
    abilitySign(46),
  );

export const LAYOUTS = {
  'Prefab/Card/UnitCard.template': follower,
  'Prefab/Card/SpellCard.template': () => card({}, inHand()),
  'Prefab/Card/FieldCard.template': amulet,
};
