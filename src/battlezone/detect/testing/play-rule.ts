/** What a rule says of each sample in turn, from a fresh start. */
export function playRule<State, Sample, Result extends { state: State }>(
  step: (state: State | null, sample: Sample) => Result,
  samples: Sample[],
): Result[] {
  let state: State | null = null;
  return samples.map((sample) => {
    const result = step(state, sample);
    state = result.state;
    return result;
  });
}
