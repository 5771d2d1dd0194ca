/** Whether the person points with a mouse, which can't swipe and has no two fingers. */
export const hasMouse = false;
