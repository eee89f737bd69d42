/** Whether opacities and transforms can move without the script, even while it is busy. */
export const nativeDriver = true;
