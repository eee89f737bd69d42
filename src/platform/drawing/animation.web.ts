/** The browser's kit has no driver of its own and complains when it is asked for one. */
export const nativeDriver = false;
