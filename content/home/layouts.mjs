// Home's first tab, and the footer that leads to all tabs.
import {sprite, text} from '../lib/parts.mjs';

const part = (name, spriteName, x, y, width, height, depth, more) =>
  sprite(name, spriteName, x, y, width, height, depth, {atlas: 'Atlas/Home', type: 'Simple', ...more});
const press = {BoxCollider: {}, Button: {pressedScale: 0.95}};
const badge = (name, x, y, size, depth, children) => ({
  ...part(name, 'badge_number', x, y, size, size, depth),
  active: false,
  children,
});

// ---- the footer
/** The tabs from left to right, by their numbers. Most players come for battles, so these are in the middle. */
const ORDER = [0, 1, 3, 2, 4, 5, 6];
const BATTLE = 2;
const tab = (number, place) => {
  const aside = place - ORDER.indexOf(BATTLE);
  const label = {depth: 4, effectColor: '#332200'};
  if (!aside)
    return {
      name: 'battlePlace',
      children: [
        {
          ...part(`footer${number}`, 'btn_main_battle_off', 0, 58, 210, 112, 2),
          ...press,
          children: [
            badge(`footerBadge${number}`, 84, 22, 24, 5),
            text(`footerLabel${number}`, 0, -30, 23, 180, label),
          ],
        },
      ],
    };
  return {
    ...part(`footer${number}`, 'btn_main_home_off', aside * 150 + Math.sign(aside) * 28, 39, 148, 74, 2),
    ...press,
    children: [badge(`footerBadge${number}`, 34, 25, 24, 5), text(`footerLabel${number}`, 0, -20, 18, 136, label)],
  };
};
const footer = () => ({
  children: [
    {
      name: 'footerMenu',
      Panel: {depth: 10, sortingOrder: 3},
      ScreenAnchor: {side: 'Bottom'},
      children: [
        {
          ...part('bar', 'footer', 0, 40, 1138, 82, 0, {type: 'Sliced'}),
          Stretch: {style: 'Horizontal'},
          BoxCollider: {},
        },
        ...ORDER.map(tab),
      ],
    },
  ],
});

// ---- the tab
const anchored = (name, side, ...children) => ({name, ScreenAnchor: {side}, children});
const from = (name, template, x, y, more) => ({name, position: [x, y], template: `UI/MyPage/${template}`, ...more});
const entry = (sign, i, {length}) => {
  const right = 52 + (length - 1 - i) * 84;
  return {
    ...part(`entry${i}`, 'disc', -right, -98, 58, 58, 1),
    ...press,
    HomeEntryButton: {},
    children: [
      part('sign', `icon_${sign}`, 0, 1, 34, 34, 3),
      text('caption', 0, -40, 15, 82, {depth: 2}),
      badge('badge', 23, 21, 28, 4, [text('number', 0, 1, 14, 22, {depth: 5, effect: 'None'})]),
      {name: 'maintenancePlace', position: [Math.min(0, right - 90), -66], scale: [0.6, 0.6, 1]},
    ],
  };
};
const tabHome = () => ({
  Panel: {sortingOrder: 2},
  children: [
    {
      name: 'contentsRoot',
      children: [
        anchored(
          'looks',
          'BottomRight',
          from('hideUIButton', 'HideButton', -142, 132, {active: false}),
          from('backgroundButton', 'BackgroundButton', -52, 132),
          from('restoreUIButton', 'RestoreButton', -52, 46, {active: false}),
        ),
        anchored('offers', 'TopLeft', from('banner', 'Banner', 150, -147), from('subBanner', 'SubBanner', 103, -257)),
        anchored('banners', 'TopRight', ...['gift', 'mission', 'guild', 'pass'].map(entry)),
      ],
    },
  ],
});

export const LAYOUTS = {'Ui/Common/prefabFooter.template': footer, 'Ui/MyPage/Home.template': tabHome};
