/** Where the local server draws the picture of that name. */
export const picture = (name: string) => `${window.location.origin}/pictures/${name}.png`;
