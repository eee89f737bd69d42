/** How far an eye has closed since it was learned, by its blink score and by its shape. */
export const EYE_TEXT = `
function eyeOf(score, ear, width) {
  var shape = finite(ear, 0);
  return { score: finite(score, 0), ear: shape, height: shape * width };
}

function earDrop(base, value) {
  return base > 0.08 && value > 0 ? Math.max(0, (base - value) / base) : 0;
}

// An eye also looks flatter when the head turns back to the camera, but then it keeps its height.
function closing(eye, scores, ears, heights) {
  return {
    rise: eye.score - percentile(scores, 0.3),
    drop: Math.min(
      earDrop(percentile(ears, 0.7), eye.ear),
      earDrop(percentile(heights, 0.7), eye.height)
    )
  };
}

function closedBy(eye, rise, drop) {
  return eye.rise >= rise || eye.drop >= drop;
}
`;
