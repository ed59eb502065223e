// Clouds by day.
const CLOUD = 'M-90 40C-110 10 -80 -16 -56 -8C-52 -40 -10 -44 2 -20C20 -40 52 -28 52 -2C80 -8 100 16 88 40Z';

/** Draws a cloud at each [x, y, size]. */
export const clouds = (cut, places, shadow = 6) =>
  places.forEach(([x, y, size]) => cut(CLOUD, '#f4fbff', {at: [x, y], size, shadow}));
