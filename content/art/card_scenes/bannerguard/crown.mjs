/** The crown on the sovereign's banners. Its middle is at 0, 0, and it is 108 wide. */
export const CROWN = 'M-46 26L-54 -24L-26 -4L0 -38L26 -4L54 -24L46 26Z';
