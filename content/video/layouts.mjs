// Recording: the panel in front of every screen, the menus, and the settings.
import {button, sprite, text} from '../lib/parts.mjs';

const own = (name, spriteName, x, y, width, height, depth, more = {}) =>
  sprite(name, spriteName, x, y, width, height, depth, {atlas: 'Atlas/VideoHosting', type: 'Simple', ...more});

const tools = () => ({
  name: 'adjustFaceCameraRoot',
  active: false,
  children: [
    {
      ...sprite('cover', 'white', 0, 0, 1280, 720, 1, {type: 'Simple', color: '#05051A', alpha: 0.45}),
      Stretch: {},
      BoxCollider: {},
    },
    {...own('adjustFaceCameraThumbTrans', 'thumb', 0, 0, 48, 48, 6), BoxCollider: {size: [72, 72, 0]}},
    {
      name: 'low',
      ScreenAnchor: {side: 'Bottom'},
      children: [
        {
          ...button('adjustFaceCameraWindowResetButton', '', -110, 44, 200, 56, 21, '01'),
          children: [text('adjustFaceCameraWindowResetLabel', 0, 1, 21, 176)],
        },
        {
          ...button('adjustFaceCameraWindowOKButton', '', 110, 44, 200, 56, 21),
          children: [text('adjustFaceCameraWindowOKLabel', 0, 1, 21, 176)],
        },
      ],
    },
  ],
});
const face = () => ({
  name: 'faceCamera',
  VideoHostingHUDFaceCamera: {},
  children: [
    {
      name: 'home',
      ScreenAnchor: {side: 'TopLeft'},
      children: [{name: 'faceCameraWindowLocator', position: [24, -150]}],
    },
    tools(),
    {
      name: 'faceCameraWindowTrans',
      children: [
        sprite('faceCameraWindowSprite', 'frame_select', 0, 0, 112, 112, 4, {pivot: 'TopLeft', color: '#8FD4FF'}),
        {
          name: 'faceCameraWindowCollision',
          position: [20, -20],
          Widget: {width: 72, height: 72, depth: 5},
          BoxCollider: {size: [72, 72, 0]},
        },
      ],
    },
  ],
});

const hud = () => ({
  Panel: {depth: 40},
  VideoHostingHUD: {},
  children: [
    {
      name: 'corner',
      ScreenAnchor: {side: 'Top'},
      children: [
        {
          name: 'controlButtonRoot',
          position: [0, -34],
          Panel: {depth: 42},
          children: [
            {
              ...sprite('playButton', 'btn_common_01_s_off', 0, 0, 190, 50, 4),
              BoxCollider: {},
              Button: {pressedScale: 0.95},
              children: [own('playSign', 'icon_rec', -70, 0, 20, 20, 5), text('playButtonLabel', 12, 1, 20, 130)],
            },
            {
              name: 'settingButton',
              BoxCollider: {size: [72, 66, 0]},
              Button: {target: 'settingButtonSprite', pressedScale: 0.95},
              children: [own('settingButtonSprite', 'icon_rec_option_off', 0, 0, 60, 60, 4)],
            },
          ],
        },
        {
          name: 'statusPopupPanel',
          position: [-122, -7],
          Panel: {depth: 41},
          children: [
            sprite('statusPopupGround', 'pill', 10, -24, 150, 26, 1, {color: '#0B0C26D8'}),
            own('statusPopupRecSprite', 'icon_rec', -24, -24, 20, 20, 2),
            text('statusPopupLabel', 29.6, -24, 18, 104, {effect: 'None', depth: 2}),
          ],
        },
      ],
    },
    face(),
  ],
});

const menu = () => ({
  position: [0, 9],
  VideoHostingSettingRoot: {},
  children: [0, 1, 2, 3].map((i) => ({
    ...button(`menuButton${i}`, '', 0, 0, 280, 62, 21, i < 2 ? '02' : '01'),
    children: [text(`menuLabel${i}`, 0, 1, 21, 252)],
  })),
});

const rules = (name, x) => ({
  ...button(`button${name}`, '', x, -20, 330, 58, 20, '01'),
  children: [text(`buttonLabel${name}`, 0, 1, 20, 300)],
});
const notice = () => ({
  VideoHostingNicoNicoNotification: {},
  children: [
    text('labelDialogBody', 0, 92, 21, 720, {height: 120, effect: 'None'}),
    rules('NicoNico', -176),
    rules('NicoNama', 176),
    {
      name: 'toggleAgree',
      position: [-110, -104],
      BoxCollider: {size: [420, 60, 0], center: [150, 0, 0]},
      Toggle: {activeSprite: 'agreed'},
      children: [
        own('open', 'btn_check_03_off', 0, 0, 48, 48, 3),
        own('agreed', 'btn_check_03_on', 0, 0, 48, 48, 4),
        text('buttonLabelAgree', 38, 0, 22, 300, {pivot: 'Left', effect: 'None'}),
      ],
    },
  ],
});

// Like other settings, with icons on the buttons, and boxes of another size.
const line = {...sprite('line', 'line', 0, -31, 700, 2, 2, {type: 'Simple'})};
const pale = {effect: 'None', color: '#43243A', depth: 3};
const toggleItem = () => ({
  name: 'ToggleItem',
  active: false,
  Widget: {width: 740, height: 62},
  SettingToggle: {
    m_separatorLineObj: 'line',
    m_titleLabel: 'title',
    _subTextLabel: 'subText',
    m_stateLabel: 'state',
    m_toggle: 'toggle',
    _spriteON: 'on',
    _spriteOFF: 'off',
  },
  children: [
    text('title', -350, 0, 24, 560, {...pale, pivot: 'Left'}),
    {...text('subText', -350, -20, 17, 560, {...pale, pivot: 'Left'}), active: false},
    text('state', 262, 0, 22, 120, {...pale, pivot: 'Right'}),
    {
      name: 'toggle',
      position: [310, 0],
      BoxCollider: {size: [110, 60, 0]},
      Toggle: {activeSprite: 'on'},
      Button: {target: 'off', pressedScale: 0.94},
      children: [own('off', 'btn_check_03_off', 0, 0, 48, 48, 3), own('on', 'btn_check_03_on', 0, 0, 48, 48, 4)],
    },
    line,
  ],
});
const buttonItem = () => ({
  name: 'ButtonItem',
  active: false,
  Widget: {width: 280, height: 62},
  SettingButton: {
    _label: 'caption',
    _subLabel: 'subLabel',
    _button: 'button',
    _sprite: 'button',
    _spriteOnButton: 'sign',
  },
  children: [
    {...text('subLabel', 0, 0, 18, 200, pale), active: false},
    {
      ...own('button', 'btn_common_02_m_off', 0, 0, 280, 54, 3),
      BoxCollider: {},
      Button: {pressedScale: 0.96},
      children: [text('caption', 0, 1, 21, 180, {depth: 5}), own('sign', 'icon_button_rec_end', 0, 0, 30, 30, 5)],
    },
  ],
});
const settings = () => ({
  VideoSetting: {
    m_scrollView: 'scroll',
    m_itemToggle: 'ToggleItem',
    m_itemSlider: 'Slider',
    _itemSelect: 'Select',
    m_itemButton: 'ButtonItem',
    m_itemGrid: 'Grid',
    m_itemLabel: 'Label',
  },
  children: [
    sprite('page', 'page', -4, 0, 784, 384, 0, {atlas: 'Atlas/Options'}),
    {
      name: 'pull',
      position: [0, -10],
      Widget: {width: 780, height: 330},
      BoxCollider: {},
      DragScrollView: {scrollView: 'scroll'},
    },
    {
      name: 'scroll',
      Panel: {depth: 1, clipping: 'SoftClip', clipSize: [780, 360], clipSoftness: [0, 8]},
      ScrollView: {movement: 'Vertical', contentPivot: 'Top', disableDragIfFits: true},
      Grid: {arrangement: 'Vertical', cellWidth: 740, cellHeight: 64, pivot: 'Top'},
    },
    toggleItem(),
    buttonItem(),
    ...['Slider', 'Select', 'Grid', 'Label'].map((name) => ({
      name,
      active: false,
      template: `UI/layoutParts/Settings/${name}`,
    })),
  ],
});

export const LAYOUTS = {
  'Ui/Common/VideoHostingHUD.template': hud,
  'Ui/Common/VideoHostingSettingRoot.template': menu,
  'Ui/Common/niconicoNotification.template': notice,
  'Ui/Common/videoSetting.template': settings,
};
