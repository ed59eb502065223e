// Rotations that a player chooses: their names and icons beside decks and leaders, the picker, and the list of bonuses.
import {readFileSync} from 'node:fs';

import {sprite} from '../lib/parts.mjs';

const ATLAS = 'Atlas/MyRotation';
const sign = (name, x, y, size, depth) => ({
  name,
  position: [x, y],
  Sprite: {atlas: ATLAS, spriteName: 'my_rotation_ability_icon_1', width: size, height: size, depth},
});
const parts = () => ({
  MyRotationParts: {},
  children: [
    sprite('backGround', 'pill', 0, 0, 120, 28, 13, {color: '#0B0C26C0'}),
    {
      name: 'packNameLabel',
      Label: {
        fontSize: 17,
        width: 170,
        height: 26,
        depth: 14,
        color: '#FFE3A0',
        pivot: 'Left',
        overflow: 'ShrinkContent',
      },
    },
    {...sign('bonusIconOriginal', 0, 0, 24, 14), active: false},
  ],
});

function periods() {
  const layout = JSON.parse(
    readFileSync(new URL('../app/Ui/Common/_dialogDrumrollOriginal.template.json', import.meta.url)),
  );
  const find = (name, from = layout) =>
    from.name === name ? from : (from.children ?? []).map((child) => find(name, child)).find(Boolean);
  const item = find('itemOriginal');
  const label = find('text', item);
  label.position = [-270, 0];
  Object.assign(label.Label, {width: 440, pivot: 'Left', fontSize: 23});
  item.MyRotationPeriodSelectDialogItem = {};
  item.children.push({...sign('iconOriginal', 252, 0, 34, 3), active: false});
  return {...layout, MyRotationPeriodSelectDialog: {}};
}

const ROW = 740;
const abilities = () => ({
  MyRotationAbilityDetailDialog: {},
  children: [
    {name: 'groups', position: [-ROW / 2, 0], FlexibleGrid: {_order: 'Vertical', _padding: [0, 12]}},
    {...sprite('lineOriginal', 'line', 0, 0, ROW, 3, 4, {type: 'Simple', pivot: 'Left'}), active: false},
    {
      name: 'itemOriginal',
      active: false,
      MyRotationAbilityDetailDialogItem: {},
      children: [
        {
          name: 'headerLabel',
          position: [0, 0],
          Label: {fontSize: 22, width: ROW, height: 32, depth: 5, color: '#FFE3A0', pivot: 'TopLeft'},
        },
        {name: 'abilities', position: [0, -40], FlexibleGrid: {_order: 'Vertical', _padding: [0, 6]}},
        {
          name: 'abilityOriginal',
          active: false,
          MyRotationPeriodSelectSkillDetail: {},
          Widget: {width: ROW, height: 48, depth: 4, pivot: 'Left'},
          BoxCollider: {},
          DragScrollView: {},
          children: [
            sign('icon', 28, 0, 44, 5),
            {
              name: 'detailLabel',
              position: [62, 0],
              Label: {fontSize: 20, width: ROW - 70, height: 48, depth: 5, pivot: 'Left', overflow: 'ShrinkContent'},
            },
          ],
        },
      ],
    },
  ],
});

const at = 'Ui/layoutParts/MyRotation';
export const LAYOUTS = {
  [`${at}/MyRotationParts.template`]: parts,
  [`${at}/MyRotationPeriodSelectDialog.template`]: periods,
  [`${at}/MyRotationAbilityDetailDialog.template`]: abilities,
};
