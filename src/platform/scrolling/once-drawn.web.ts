/** In a browser what was laid out is there. */
export const onceDrawn = (scroll: () => void): void => scroll();
