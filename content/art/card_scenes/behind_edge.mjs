// Figures that are drawn for the edge of a sheet, behind which they stand in card details.

/** The edge's height. A figure's face must be {x, y, radius: (EDGE - y) / 1.9}, so that card_figures.mjs finds it. */
export const EDGE = 351;

/** Hides what is below the edge. What is drawn later can hang over it, but at most 29 pixels. */
export function hideBelowEdge({picture, place}) {
  const row = Math.round(place.y + EDGE * place.sy);
  picture.data.fill(0, row * picture.width * 4);
}
