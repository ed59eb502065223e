// Moving an account: the choice of a method, the password, and the address for another company.
import {button, sprite, text} from '../lib/parts.mjs';

/** Letters fly from the cat to the fox, below up to two rows of buttons. */
const post = () => {
  const part = (name, spriteName, x, y, width, height, depth, more) =>
    sprite(name, spriteName, x, y, width, height, depth, {atlas: 'Atlas/Dialogs', type: 'Simple', ...more});
  return [
    part('scene', 'mound', 0, -207, 808, 116, 0),
    part('sender', 'sender', -322, -156, 156, 187, 2),
    part('postman', 'postman', 318, -172, 156, 156, 2, {flip: 'Horizontally'}),
    ...[
      [-172, -102, 16],
      [0, -72, 0],
      [172, -102, -16],
    ].map(([x, y, turn], i) => ({...part(`letter${i}`, 'letter', x, y, 72, 54, 2), rotation: [0, 0, turn]})),
  ];
};
const choice = () => ({
  WexelObjs: {
    objects: ['ways'],
    labels: ['above', 'below'],
    buttons: ['transferCode', 'setPassword', 'gamesService', 'facebook'],
  },
  children: [
    ...post(),
    text('above', 0, 118, 22, 700, {height: 64, effect: 'None'}),
    {
      name: 'ways',
      position: [0, 40],
      Grid: {cellWidth: 360, cellHeight: 76, maxPerLine: 2, pivot: 'Top', hideInactive: true},
      children: ['transferCode', 'setPassword', 'gamesService', 'facebook'].map((name) =>
        button(name, '', 0, 0, 340, 64, 22, '01'),
      ),
    },
    text('below', 0, -136, 18, 440, {height: 44, color: '#C8C2E0', effect: 'None'}),
  ],
});
const confirmed = () => ({
  WexelObjs: {labels: ['heading', 'explanation', 'playerId', 'reminder', 'copyLabel'], buttons: ['copy']},
  children: [
    text('heading', 0, 140, 26, 700, {color: '#FFE3A0'}),
    text('explanation', 0, 84, 20, 700, {height: 60, effect: 'None'}),
    sprite('idGround', 'panel', 0, 14, 620, 60, 1),
    text('playerId', -70, 14, 26, 440),
    {...button('copy', '', 232, 14, 130, 46, 18, '01'), children: [text('copyLabel', 0, 1, 18, 110)]},
    text('reminder', 0, -76, 18, 700, {height: 80, color: '#C8C2E0', effect: 'None'}),
  ],
});
const field = (name, caption, y) => ({
  name,
  position: [0, y],
  Sprite: {atlas: 'Atlas/Common', spriteName: 'input', type: 'Sliced', width: 620, height: 54, depth: 6},
  BoxCollider: {},
  UIInputQuivel: {label: `${name}Typed`, characterLimit: 100},
  children: [
    {
      name: `${name}Typed`,
      Label: {fontSize: 24, width: 584, height: 40, depth: 9, color: '#FFFDEB', supportEncoding: false},
    },
    text(caption, 0, 43, 20, 620, {color: '#C8C2E0', effect: 'None'}),
  ],
});
const email = () => ({
  WexelObjs: {objects: ['address', 'repeated'], labels: ['addressCaption', 'repeatedCaption', 'hint']},
  children: [
    field('address', 'addressCaption', 90),
    field('repeated', 'repeatedCaption', -20),
    text('hint', 0, -90, 20, 700, {color: '#FFB0A0', effect: 'None'}),
  ],
});

export const LAYOUTS = {
  'Ui/Common/accountBaseOriginal.template': choice,
  'Ui/layoutParts/Dialog/PasswordConfirm.template': confirmed,
  'Ui/layoutParts/Dialog/EmailInput.template': email,
};
