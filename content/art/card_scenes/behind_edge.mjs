// Figures that are drawn for the edge of a sheet, behind which they stand in card details.

/** The height of the edge, where such a figure ends in a straight line. */
export const EDGE = 351;

/** Hides what is below the edge. What is drawn later can hang over it, but at most 29 pixels. */
export function hideBelowEdge({picture, place}) {
  const row = Math.round(place.y + EDGE * place.sy);
  picture.data.fill(0, row * picture.width * 4);
}
