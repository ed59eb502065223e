const UNSEEN = /^[\s\p{Default_Ignorable_Code_Point}\p{Cc}\u2800]*$/u;

/** A text from a player, cut to `most` characters, or '' if nothing in it is visible. */
export const visibleText = (text, most) => {
  const kept = [...String(text ?? '').trim()].slice(0, most).join('');
  return UNSEEN.test(kept) ? '' : kept;
};
