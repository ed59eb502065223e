// Places on the stage where card packs are opened.
export const round = (v) => Math.round(v * 100) / 100;
export const swaying = (from, to, duration, more) => ({
  PositionTween: {style: 'PingPong', ease: 'InOutSine', from, to, duration, ...more},
});

// ---- objects in front of the camera, with their distances
export const FAR = 5600;
export const NEAR = 3000;
export const FIELD_OF_VIEW = 64; // degrees, from the screen's upper edge to the lower one
const HALF = Math.tan(((FIELD_OF_VIEW / 2) * Math.PI) / 180); // half the screen's height, at the distance 1
/** The position of a point on a 1280 x 720 screen, at this distance. */
export const at = (x, y, z) => [round(((x - 640) / 360) * HALF * z), round(((360 - y) / 360) * HALF * z), 0];
/** The size of something that covers so many pixels of that screen. */
export const size = (pixels, z) => (pixels / 360) * HALF * z;
