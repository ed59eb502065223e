// Sizes of the deck editor's pictures, in units of the layout. All have their middle in the screen's middle.
export const DENSITY = 1920 / 1138; // pixels per unit

/** The land from the sky to the chest's rim. Its foot is at the rim, and low screens cut its upper edge. */
export const STAGE = [1520, 560];
/** How far above the stage's foot the carriers' feet are, in the middle of the road. */
export const ROAD = 32;
/** The pictures of the banner and of the leader. The leader lies on the banner, with the lettering between them. */
export const BANNER = [600, 320];
/** The banner's cloth in its picture. top, foot: above the picture's foot; half: from the middle to the poles */
export const CLOTH = {top: 109, foot: 43, half: 244};
/** The chest from its rim to the foot of the highest screens. */
export const CHEST = [1520, 316];
/** A sprite with one of the folk that carry cards. Its hands are at the upper edge, and its feet at the lower one. */
export const CARRIER = [44, 74];
