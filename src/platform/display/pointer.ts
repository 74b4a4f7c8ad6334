/** Whether people point with a mouse, which cannot swipe. */
export const pointsWithMouse = false as boolean;
