/** Gives numbers around 0, two thirds of them within -1..1, in the same order for the same seed. */
export function seededNoise(seed: number): () => number {
  let state = seed;
  const uniform = () => {
    state = (state * 48271) % 2147483647;
    return state / 1073741823 - 1;
  };
  return () => uniform() + uniform() + uniform();
}
