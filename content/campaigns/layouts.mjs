// Campaigns: the lottery and the votes. Places are those of a picture of 1280 x 720.
import { button, fixed, picture, sprite, text } from '../rooms/layouts.mjs';

const FIT = 1138 / 1280;
const ground = { name: 'backGround', Picture: { depth: 0 }, Stretch: { style: 'FillKeepingRatio', initialSize: [1280, 720] } };
const pulse = (from, duration) => ({ AlphaTween: { style: 'PingPong', from, to: 1, duration } });

/** A box of the lottery; scale: the last one is larger. */
const box = (name, x = 0, y = 0, scale = 1) => ({ name, position: [x, y], scale: [scale, scale, 1], LotteryTreasureBox: {}, children: [
  { ...sprite('button', 'panel', 0, 0, 138, 178, 2), BoxCollider: {}, Button: { pressedScale: 0.95 } },
  { ...sprite('effectCurrentBox', 'frame_select', 0, 0, 140, 180, 9, { color: '#FFD27A' }), ...pulse(0.4, 0.8) },
  text('labelInfoText', 0, 70, 17, 126, { effect: 'None', color: '#FFE3A0' }),
  picture('textureRewardImage', '', 0, 6, 96, 96, 4),
  text('labelRewardNum', 56, -30, 20, 70, { pivot: 'Right' }),
  text('labelStatus', 0, -70, 16, 126, { effect: 'None' }),
  { ...fixed('touchObject', 'Common_0009', 0, -70, 17, 126, { color: '#FFE3A0' }), ...pulse(0.45, 0.6) }] });
const lottery = () => ({ comment: 'A lottery: boxes of days, of missions, and a last one.', Panel: {}, children: [ground, { name: 'inside', scale: [FIT, FIT, 1], Panel: { depth: 2 }, children: [
  picture('textureTopImage', '', -366, 222, 500, 100, 2),
  text('labelCampaignPeriod', -96, 222, 19, 510, { pivot: 'Left', alignment: 'Left', height: 100, color: '#FFFDEB' }),
  button('missionFactorButton', 'Mission_0003', 530, 246, 190, 48, 20, '01'), button('rewardSiteButton', 'Mission_0049', 530, 190, 190, 48, 18, '01'),
  { name: 'itemListRoot', children: [sprite('treasureBoxBackGround', 'panel', 0, 0, 908, 396, 1), { name: 'gridTreasureBox', Grid: { pivot: 'Center' } }] },
  { name: 'missionListRoot', children: [sprite('missionBoxBackGround', 'panel', 0, 0, 349, 396, 1), { name: 'missionListParent', Grid: { pivot: 'Center' } }] },
  box('doubleChanceTreasureBox', 188, -54, 1.2), box('bigChanceTreasureBox', 378, -154, 1.05),
  { ...box('treasureBox'), active: false }] }] });

export const LAYOUTS = {
  'Ui/LotteryPage.template': lottery,
  'Ui/Common/lotteryApply.template': () => ({ comment: 'He is in the draw of a lottery.', children: [picture('banner', '', 0, 64, 560, 112, 3), text('message', 0, -62, 24, 620, { height: 130, effect: 'None' })] }),
  'Ui/Common/lotterySpecialReward.template': () => ({ comment: 'Something special was in the box.', children: [
    picture('prize', 'Campaigns/lantern', 0, 84, 150, 150, 3), text('description', 0, -36, 23, 640, { height: 76, effect: 'None' }), button('siteButton', 'Lottery_Prize', 0, -106, 260, 52, 20, '03')] }),
  'Ui/layoutParts/Dialog/LotteryMissionDialog.template': () => ({ comment: 'What brings boxes of the lottery.', children: [{ name: 'grid', Grid: { cellWidth: 752, cellHeight: 112, maxPerLine: 1, pivot: 'Center' } }] }),
};
