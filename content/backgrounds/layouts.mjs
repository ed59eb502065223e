// Backgrounds for home: the scene that is filmed, and the dialogs to choose one.
import {readFileSync} from 'node:fs';

import {fixed, picture} from '../lib/parts.mjs';

/** Like the dialog for leaders, but for wide pictures. */
const pickerOf = (change) => () => {
  const layout = JSON.parse(readFileSync(new URL('../app/Ui/Common/randomSkins.template.json', import.meta.url)));
  const part = (name, from = layout) => from.children.find((one) => one.name === name);
  const item = part('mainItem');
  Object.assign(part('pageGrid').Grid, {cellWidth: 318, cellHeight: 190, maxPerLine: 3});
  Object.assign(part('obj_collider', item).Sprite, {width: 296, height: 172});
  Object.assign(part('tex_main', item).Picture, {width: 280, height: 156});
  part('tex_main', item).position = [0, 0];
  const sign = part('sprite_main', item);
  Object.assign(sign.Sprite, {atlas: 'Atlas/Backgrounds', spriteName: 'choice_deck', width: 280, height: 156});
  sign.position = [0, 0];
  Object.assign(part('obj_selectMark', item).Sprite, {width: 310, height: 186});
  part('obj_newMark', item).position = [112, 70];
  for (const name of ['textLabels0', 'textLabels1'])
    Object.assign(part(name, item).Label, {fontSize: 21, width: 270, height: 30});
  part('textLabels0', item).position = [0, -36];
  part('textLabels1', item).position = [0, -62];
  Object.assign(layout.ImageSelection, {_mainItemMaxNumPerPage: 6}, change);
  if (change._selectType) layout.children = layout.children.filter(({name}) => name !== 'allButton');
  return layout;
};
const set = () => ({
  MyPageCustomBGControl: {bg: 'ground'},
  children: [
    // Home's camera sets the size. It is found by the layer of the object around the picture.
    {
      name: 'screen',
      layer: 'MyPage',
      children: [
        {
          name: 'customBGTexture',
          layer: 'MyPage',
          Picture: {width: 1280, height: 720, depth: 0, pivot: 'Bottom'},
          Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]},
          ScreenAnchor: {side: 'Bottom'}, // keeps the leader above the footer on wide screens, too
        },
      ],
    },
    {
      name: 'root',
      layer: 'MyPageSet',
      children: [
        {
          name: 'customBGCamera',
          position: [0, 0, -1000],
          Camera: {orthographic: true, cullingMask: 1 << 28, clearFlags: 'SolidColor', depth: -20},
        },
        {
          name: 'stage',
          Panel: {},
          children: [
            picture('ground', '', 0, 0, 1280, 720, 0),
            {
              name: 'place',
              Panel: {sortingOrder: 10},
              children: [{name: 'spineDisplay', SkelvaDisplay: {filmWidth: 2048}}],
            },
          ],
        },
      ],
    },
  ],
});
/** Like home's other round keys, but smaller. */
const key = (id, name, spriteName) => () => ({
  name,
  Sprite: {atlas: 'Atlas/Home', spriteName: 'disc', width: 42, height: 42, depth: 8},
  BoxCollider: {},
  Button: {pressedScale: 0.95},
  children: [
    {
      name: 'ground',
      position: [0, -14],
      Sprite: {atlas: 'Atlas/Home', spriteName: 'dusk', width: 190, height: 150, depth: 7},
    },
    {name: 'sign', position: [0, 1], Sprite: {atlas: 'Atlas/Home', spriteName, width: 24, height: 24, depth: 9}},
    fixed(`${name}Label`, id, 0, -31, 12, 82),
  ],
});

export const LAYOUTS = {
  'Ui/layoutParts/MyPage/CustomBG.template': set,
  'Ui/layoutParts/MyPage/MyPageBGCustomDialog.template': pickerOf({_selectType: 'SINGLE'}),
  'Ui/layoutParts/MyPage/MyPageBGRandomSelectDialog.template': pickerOf({}),
  'Ui/MyPage/BackgroundButton.template': key('MyPage_Background', 'background', 'icon_background'),
  'Ui/MyPage/HideButton.template': key('MyPage_HideUI', 'hide', 'icon_look'),
  'Ui/MyPage/RestoreButton.template': key('MyPage_RestoreUI', 'restore', 'icon_look'),
};
