// The papers of a stage's layout: how they lie, stand and turn, and how much light falls on them.
import {blend, color, hex} from '../../lib/draw.mjs';
import {anglesOf, FACING, GROUND, number, PAGE, paletteOf, piecesOf} from './field.mjs';

const ON_TABLE = 17;

export class Papers {
  /** What was placed so far. */
  children = [];
  #folder;
  #tint;

  /** row: of the table of stages; scene: its parts, from the folder of stage `from`; tint: the colour of the light. */
  constructor(row, scene, from, tint) {
    this.row = row;
    this.scene = scene;
    this.from = from;
    this.isOwn = row.id === from; // false if the stage uses another stage's scene
    this.sizes = piecesOf(scene, paletteOf(scene));
    this.#folder = `Bg/3DField${number(from)}`;
    this.#tint = tint;
  }

  // ---- pictures
  look(name) {
    return `${this.#folder}/${name}`;
  }
  /** A picture that only this stage has. */
  own(name) {
    return `Bg/3DField${number(this.row.id)}/${name}`;
  }
  piece(name) {
    return {atlas: this.look('pieces'), spriteName: name};
  }
  /** size: in the table's units; picture: in pixels. */
  paper([w, h], [pw, ph], order, source, more) {
    return {
      scale: [w / pw, h / ph, 1],
      SpriteRenderer: {
        ...source,
        sharedMaterial: this.look('paper'),
        pixelsPerUnit: 1,
        sortingOrder: order,
        ...(this.#tint !== '#ffffff' && {color: this.#tint}),
        ...more,
      },
    };
  }

  // ---- light: everything around the table is darkened, the more the further away it is
  shaded(tone) {
    return {color: hex(color(this.#tint).map((v, i) => v * color(tone)[i]))};
  }
  get glowing() {
    return this.shaded('#f4dcc8');
  }
  /** Things in the light of lamps, which is warm on every stage. */
  get lamplit() {
    return {color: blend(this.#tint, '#ffeeda', 0.8)};
  }
  /** The colour of the stage's light, as it falls on the theatre. */
  get evening() {
    return blend(this.#tint, '#ffffff', 0.5);
  }
  dusk(x, y) {
    const far = (Math.hypot(x * 0.8, y) - 600) / 520;
    return this.shaded(blend('#c8aca8', '#5a4270', Math.max(0, Math.min(1, far))));
  }

  // ---- places
  place(name, at, right, up, size, picture, order, source, more) {
    const place = {position: at.map(Math.round), rotation: anglesOf(right, up)};
    this.children.push({name, ...place, ...this.paper(size, picture, order, source, more)});
  }
  flat(name, size, at, picture, order, more) {
    this.place(name, at, [1, 0, 0], [0, 1, 0], size, picture, order, {sprite: this.look(name)}, more);
  }
  /** A piece that stands on the ground and faces the camera. */
  standing(name, [x, y], size, picture, order, source, {sink = 0, ...more} = {}) {
    this.children.push({
      name,
      tag: PAGE,
      position: [x, y, GROUND],
      rotation: FACING,
      children: [
        {name: 'picture', position: [0, size[1] / 2 - sink, 0], ...this.paper(size, picture, order, source, more)},
      ],
    });
  }
  /** A shadow on the ground, at the foot of a thing. It stays flat, however wide the thing is. */
  shadow(x, y, wide) {
    const size = [wide, Math.min(wide * 0.4, 200)];
    const white = {color: '#ffffff'};
    this.place(
      'shade',
      [x, y, GROUND - 3],
      [1, 0, 0],
      [0, 1, 0],
      size,
      this.sizes.shade,
      -66,
      this.piece('shade'),
      white,
    );
  }
  light(x, y, wide) {
    const size = [wide, wide * 0.8];
    const dim = {color: `${this.lamplit.color.slice(0, 7)}70`};
    this.place('light', [x, y, GROUND - 3], [1, 0, 0], [0, 1, 0], size, [256, 256], -67, this.piece('light'), dim);
  }
  /** Darkens an area. depth: from 0 to 1. */
  gloom([x, y, z], size, order, depth) {
    const alpha = Math.round(255 * depth)
      .toString(16)
      .padStart(2, '0');
    const own = {color: `#ffffff${alpha}`};
    this.place('gloom', [x, y, z], [1, 0, 0], [0, 1, 0], size, this.sizes.shade, order, this.piece('shade'), own);
  }
  /** The layout of a piece that turns around its foot. Doors have hinges at one side. A toy is a part of the table. */
  moving({piece: kind, at: [x, y], height, lift = 0, pivot = 'foot', color: own, toy}) {
    const [w, h] = this.sizes[kind];
    const wide = (w * height) / h;
    const hinge = {foot: 0, left: -0.5, right: 0.5}[pivot] * wide;
    const middle = [-hinge, lift + height / 2, 0];
    const sprite = this.paper([wide, height], [w, h], toy ? -38 : -60, this.piece(kind), {
      ...(toy ? {color: '#b4a2c0'} : this.glowing),
      ...(own && {color: own}),
      ...(pivot === 'right' && {flipX: true}),
    });
    if (!lift && !toy) this.shadow(x, y, wide * 1.2);
    const touch = {name: 'touch', tag: 'FieldGimic1', position: middle, BoxCollider: {size: [wide, height, 30]}};
    return {
      tag: PAGE,
      position: toy ? [x, y, ON_TABLE] : [x + hinge, y, GROUND],
      rotation: FACING,
      Animator: {motions: 'Animation/Stage'},
      children: [{name: 'it', children: [{name: 'picture', position: middle, ...sprite}]}, ...(toy ? [touch] : [])],
    };
  }
}
