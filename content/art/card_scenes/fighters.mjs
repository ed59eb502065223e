// People who look the same on their card as on the stage of a battle: their scenes draw them with parts of their fighter.

/** Returns `own` after its picture has learnt what fighters ask of it. */
export function asFighter(own) {
  const {picture} = own;
  picture.prepare ??= () => {}; // a card's sheets are all of the same paper
  picture.touch ??= (shape, tone, place, soft, alpha) => {
    const radius = soft * Math.abs(place.sy ?? place.scale);
    const mask = picture.blur(picture.cover(shape, place, 2 * radius), radius);
    picture.paint(mask, tone, {alpha, isFlat: true});
  };
  return own;
}
