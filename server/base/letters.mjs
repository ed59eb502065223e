const UNSEEN = /^[\s\p{Default_Ignorable_Code_Point}\p{Cc}\u2800]*$/u;

/** What somebody has written, cut to so many letters; '' if nobody can see it. */
export const letters = (text, most) => {
  const kept = [...String(text ?? '').trim()].slice(0, most).join('');
  return UNSEEN.test(kept) ? '' : kept;
};
