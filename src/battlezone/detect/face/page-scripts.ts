// Written by `npm run pages` from the modules beside it: change those.

export const MEASURES_LIB = `
function finite(value, otherwise) {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}
function yawOf(matrix) {
  if (!matrix || matrix.length < 11) return null;
  var sign = matrix[10] < 0 ? -1 : 1;
  var yaw = Math.atan2(sign * matrix[8], sign * matrix[10]);
  return Number.isFinite(yaw) ? yaw : null;
}
var GRID = 32;
var FACE_NUMBERS = 936;
var LEFT_EYE = [33, 160, 158, 133, 153, 144];
var RIGHT_EYE = [362, 385, 387, 263, 373, 380];
var EYE_CORNERS = [33, 133, 362, 263];
var MOUTH_CORNERS = [61, 291];
function measureFace(raw, now) {
  var inferMs = raw.inferMs,
    width = raw.width,
    height = raw.height,
    landmarks = raw.landmarks,
    luma = raw.luma,
    blends = raw.blends;
  var picture = pictureStats(luma);
  var face = !picture.black && landmarks.length >= FACE_NUMBERS;
  return {
    now: now,
    inferMs: inferMs,
    black: picture.black,
    face: face,
    leftBlink: finite(blends.eyeBlinkLeft, 0),
    rightBlink: finite(blends.eyeBlinkRight, 0),
    leftEar: face ? earOf(landmarks, LEFT_EYE) : 0,
    rightEar: face ? earOf(landmarks, RIGHT_EYE) : 0,
    eyePx: face ? eyeWidth(landmarks, width, height) : 0,
    faceLuma: face ? regionLuma(luma, landmarks) : picture.mean,
    smile: (finite(blends.mouthSmileLeft, 0) + finite(blends.mouthSmileRight, 0)) / 2,
    jaw: finite(blends.jawOpen, 0),
    mouthPx: face ? mouthWidth(landmarks, width, height) : 0,
    yaw: yawOf(raw.matrix)
  };
}
var isWhole = function isWhole(luma) {
  return Math.abs(luma) < Number.POSITIVE_INFINITY;
};
function pictureStats(grid) {
  if (grid.length < 1) return {
    mean: 0,
    black: true
  };
  var sum = 0;
  var dark = 0;
  for (var cell = 0; cell < grid.length; cell += 1) {
    var luma = grid[cell];
    if (!isWhole(luma)) continue;
    sum += luma;
    if (luma < 12) dark += 1;
  }
  var mean = sum / grid.length;
  return {
    mean: mean,
    black: dark / grid.length >= .92 || mean < 8
  };
}
function regionLuma(grid, landmarks) {
  if (landmarks.length < 2 || grid.length < 1024) return -1;
  var box = boxOf(landmarks);
  var columns = cellsOf(box.minX, box.maxX);
  var rows = cellsOf(box.minY, box.maxY);
  var sum = 0;
  var cells = 0;
  for (var row = rows.first; row < rows.end; row += 1) for (var column = columns.first; column < columns.end; column += 1) {
    var luma = grid[row * GRID + column];
    if (!isWhole(luma)) continue;
    sum += luma;
    cells += 1;
  }
  return cells > 0 ? sum / cells : -1;
}
function cellsOf(from, to) {
  return {
    first: Math.max(0, Math.floor(from * GRID)),
    end: Math.min(GRID, Math.ceil(to * GRID))
  };
}
function boxOf(landmarks) {
  var box = {
    minX: 1,
    minY: 1,
    maxX: 0,
    maxY: 0
  };
  for (var at = 0; at + 1 < landmarks.length; at += 2) {
    var x = landmarks[at];
    var y = landmarks[at + 1];
    if (x < box.minX) box.minX = x;
    if (x > box.maxX) box.maxX = x;
    if (y < box.minY) box.minY = y;
    if (y > box.maxY) box.maxY = y;
  }
  return box;
}
function earOf(landmarks, indices) {
  var eye = landmarks.length < FACE_NUMBERS ? null : pointsAt(landmarks, indices);
  var across = eye ? distance(eye[0], eye[3], 1, 1) : 0;
  if (!eye || across < 1e-4) return 0;
  return (distance(eye[1], eye[5], 1, 1) + distance(eye[2], eye[4], 1, 1)) / (2 * across);
}
function eyeWidth(landmarks, width, height) {
  if (height === void 0) {
    height = width;
  }
  var corners = landmarks.length < FACE_NUMBERS ? null : pointsAt(landmarks, EYE_CORNERS);
  if (!corners || width === 0 || height === 0) return 0;
  return Math.min(distance(corners[0], corners[1], width, height), distance(corners[2], corners[3], width, height));
}
function mouthWidth(landmarks, width, height) {
  if (height === void 0) {
    height = width;
  }
  var corners = pointsAt(landmarks, MOUTH_CORNERS);
  if (!corners || width === 0 || height === 0) return 0;
  return distance(corners[0], corners[1], width, height);
}
function pointsAt(landmarks, indices) {
  var points = indices.map(function (index) {
    return {
      x: landmarks[index * 2],
      y: landmarks[index * 2 + 1]
    };
  });
  return points.every(function (_ref) {
    var x = _ref.x,
      y = _ref.y;
    return Number.isFinite(x) && Number.isFinite(y);
  }) ? points : null;
}
function distance(a, b, width, height) {
  var x = (a.x - b.x) * width;
  var y = (a.y - b.y) * height;
  return Math.sqrt(x * x + y * y);
}
`;

/**
 * A blink needs both eyes shut at once, each judged against its own open state over at most 1200
 * ms and 20 samples. The drop is the smaller of the losses in shape and in pixel height, so
 * stepping back, which shrinks only the height, closes no eye. With a learned ear of 0.30 and
 * steady width, 0.20 is a drop of 0.33 and hits at once; 0.24 is a drop of 0.2 and needs two
 * frames in a row. After a blink, armed blocks the next one until both eyes are open again, and
 * only such open frames feed the base.
 */
export const BLINK_LIB = `
function finite(value, otherwise) {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}
function twoDecimals(value) {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
function remember(lists, sample) {
  var times = lists[0];
  lists.forEach(function (list, index) {
    list.push(sample[index]);
  });
  while (times.length > 1 && (sample[0] - times[0] > 1200 || times.length > 20)) lists.forEach(function (list) {
    list.shift();
  });
}
function percentile(values, share) {
  if (values.length < 1) return 0;
  var sorted = values.slice().sort(function (a, b) {
    return a - b;
  });
  var position = (sorted.length - 1) * share;
  var below = Math.floor(position);
  var next = sorted[Math.ceil(position)];
  return sorted[below] + (next - sorted[below]) * (position - below);
}
function iqr(values) {
  return values.length < 4 ? 0 : percentile(values, .75) - percentile(values, .25);
}
function median(values) {
  return percentile(values, .5);
}
function eyeOf(score, ear, width) {
  var shape = finite(ear, 0);
  return {
    score: finite(score, 0),
    ear: shape,
    height: shape * width
  };
}
function earDrop(base, value) {
  return base > .08 && value > 0 ? Math.max(0, (base - value) / base) : 0;
}
function closing(eye, scores, ears, heights) {
  return {
    rise: eye.score - percentile(scores, .3),
    drop: Math.min(earDrop(percentile(ears, .7), eye.ear), earDrop(percentile(heights, .7), eye.height))
  };
}
function closedBy(eye, rise, drop) {
  return eye.rise >= rise || eye.drop >= drop;
}
function faceIssue(_ref) {
  var black = _ref.black,
    face = _ref.face;
  if (black) return "Camera picture is black.";
  return face ? "" : "Face is out of the frame.";
}
function readPicture(reading, width, leastWidth) {
  var issue = faceIssue(reading);
  var luma = finite(reading.faceLuma, -1);
  var px = finite(width, 0);
  var small = px < leastWidth;
  var washed = luma > 235;
  return {
    issue: issue,
    luma: luma,
    px: px,
    small: small,
    washed: washed,
    usable: !issue && !small && !washed
  };
}
function pictureIssue(picture, smallIssue, washedIssue) {
  if (picture.issue) return picture.issue;
  if (picture.small) return smallIssue;
  if (picture.luma >= 0 && picture.luma < 18) return "Bring more light onto your face.";
  return picture.washed ? washedIssue : "";
}
function fitsStillFace(values, value) {
  return values.length < 3 || value < median(values) + .12;
}
function learnedDetail(samples) {
  return samples < 6 ? " \\xB7 " + samples + "/6" : "";
}
function stillDetail(reading, picture, scores, notes) {
  var time = Math.round(finite(reading.inferMs, 0)) + "ms";
  if (picture.issue) return "luma " + (picture.luma < 0 ? "\\u2014" : Math.round(picture.luma)) + " \\xB7 " + time;
  return scores + " \\xB7 " + Math.round(picture.px) + "px \\xB7 " + time + notes;
}
var newEyes = function newEyes() {
  return {
    t: [],
    lb: [],
    rb: [],
    le: [],
    re: [],
    lh: [],
    rh: [],
    rawT: [],
    rawL: [],
    rawR: [],
    leftRun: 0,
    rightRun: 0,
    softRun: 0,
    armed: false
  };
};
function rememberBase(eyes, now, left, right) {
  remember([eyes.t, eyes.lb, eyes.rb, eyes.le, eyes.re, eyes.lh, eyes.rh], [now, left.score, right.score, left.ear, right.ear, left.height, right.height]);
}
function learnEyes(eyes, now, left, right) {
  if (fitsStillFace(eyes.lb, left.score) && fitsStillFace(eyes.rb, right.score)) rememberBase(eyes, now, left, right);
}
function judgeEyes(eyes, now, leftEye, rightEye, noise) {
  var left = closing(leftEye, eyes.lb, eyes.le, eyes.lh);
  var right = closing(rightEye, eyes.rb, eyes.re, eyes.rh);
  var gate = Math.max(.14, 2.2 * noise);
  var hardGate = Math.max(.26, 3.5 * noise);
  eyes.leftRun = closedBy(left, gate, .16) ? eyes.leftRun + 1 : 0;
  eyes.rightRun = closedBy(right, gate, .16) ? eyes.rightRun + 1 : 0;
  var leftHit = closedBy(left, hardGate, .3) || eyes.leftRun >= 2;
  var rightHit = closedBy(right, hardGate, .3) || eyes.rightRun >= 2;
  eyes.softRun = closedBy(left, .08, .08) && closedBy(right, .08, .08) && !leftHit && !rightHit ? eyes.softRun + 1 : 0;
  var blink = leftHit && rightHit && !eyes.armed;
  if (blink) eyes.armed = true;
  if (!closedBy(left, .08, .12) && !closedBy(right, .08, .12)) {
    eyes.armed = false;
    rememberBase(eyes, now, leftEye, rightEye);
  }
  return {
    blink: blink,
    oneEye: leftHit !== rightHit
  };
}
function blinkIssue(reading, eyes, noise, oneEye) {
  if (eyes.t.length < 6) return "Hold your eyes open. Learning this camera.";
  if (noise >= .1) return "Eye reading is noisy on this camera.";
  if (oneEye) return "Only one eye closed.";
  if (eyes.softRun >= 2) return "Blink is too shallow for this camera.";
  return reading.inferMs >= 150 ? "Camera is slow. A short blink can be missed." : "";
}
function blinkDetail(left, right) {
  return "L " + twoDecimals(left.score) + "  R " + twoDecimals(right.score) + " \\xB7 ear " + twoDecimals(left.ear) + " " + twoDecimals(right.ear);
}
function runBlinkStep(state, reading) {
  var eyes = state != null ? state : newEyes();
  var picture = readPicture(reading, reading.eyePx, 4);
  var left = eyeOf(reading.leftBlink, reading.leftEar, picture.px);
  var right = eyeOf(reading.rightBlink, reading.rightEar, picture.px);
  var noise = Math.max(iqr(eyes.rawL), iqr(eyes.rawR));
  var seen = {
    blink: false,
    oneEye: false
  };
  if (picture.usable && eyes.t.length >= 6) seen = judgeEyes(eyes, reading.now, left, right, noise);else {
    eyes.leftRun = 0;
    eyes.rightRun = 0;
    eyes.softRun = 0;
    if (picture.usable) learnEyes(eyes, reading.now, left, right);
  }
  if (picture.usable) remember([eyes.rawT, eyes.rawL, eyes.rawR], [reading.now, left.score, right.score]);
  var noted = noise >= .04 ? " \\xB7 noise " + twoDecimals(noise) : "";
  return {
    state: eyes,
    blink: seen.blink,
    inFrame: !picture.issue,
    issue: pictureIssue(picture, "Move closer. Eyes are too small.", "Ease the light. Eyes are washed out.") || blinkIssue(reading, eyes, noise, seen.oneEye),
    detail: stillDetail(reading, picture, blinkDetail(left, right), noted + learnedDetail(eyes.t.length))
  };
}
`;

/**
 * Judges a smile by its rise over the 30th percentile of the straight face, learned from six
 * samples first. From a rest of 0.05, a score of 0.25 rises by 0.2: the first frame only counts as
 * soft, the second in a row is a laugh, and the third is not, because armed is set. A rise of 0.3
 * is enough at once, but noise lifts the bar: a spread of 0.1 makes it 0.4. The base learns only
 * while the smile is below 0.08 and the jaw is not open alone; otherwise a long smile would become
 * the new rest. Unusable frames clear the runs but leave armed.
 */
export const LAUGH_LIB = `
function finite(value, otherwise) {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}
function twoDecimals(value) {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
function remember(lists, sample) {
  var times = lists[0];
  lists.forEach(function (list, index) {
    list.push(sample[index]);
  });
  while (times.length > 1 && (sample[0] - times[0] > 1200 || times.length > 20)) lists.forEach(function (list) {
    list.shift();
  });
}
function percentile(values, share) {
  if (values.length < 1) return 0;
  var sorted = values.slice().sort(function (a, b) {
    return a - b;
  });
  var position = (sorted.length - 1) * share;
  var below = Math.floor(position);
  var next = sorted[Math.ceil(position)];
  return sorted[below] + (next - sorted[below]) * (position - below);
}
function iqr(values) {
  return values.length < 4 ? 0 : percentile(values, .75) - percentile(values, .25);
}
function median(values) {
  return percentile(values, .5);
}
function faceIssue(_ref) {
  var black = _ref.black,
    face = _ref.face;
  if (black) return "Camera picture is black.";
  return face ? "" : "Face is out of the frame.";
}
function readPicture(reading, width, leastWidth) {
  var issue = faceIssue(reading);
  var luma = finite(reading.faceLuma, -1);
  var px = finite(width, 0);
  var small = px < leastWidth;
  var washed = luma > 235;
  return {
    issue: issue,
    luma: luma,
    px: px,
    small: small,
    washed: washed,
    usable: !issue && !small && !washed
  };
}
function pictureIssue(picture, smallIssue, washedIssue) {
  if (picture.issue) return picture.issue;
  if (picture.small) return smallIssue;
  if (picture.luma >= 0 && picture.luma < 18) return "Bring more light onto your face.";
  return picture.washed ? washedIssue : "";
}
function fitsStillFace(values, value) {
  return values.length < 3 || value < median(values) + .12;
}
function learnedDetail(samples) {
  return samples < 6 ? " \\xB7 " + samples + "/6" : "";
}
function stillDetail(reading, picture, scores, notes) {
  var time = Math.round(finite(reading.inferMs, 0)) + "ms";
  if (picture.issue) return "luma " + (picture.luma < 0 ? "\\u2014" : Math.round(picture.luma)) + " \\xB7 " + time;
  return scores + " \\xB7 " + Math.round(picture.px) + "px \\xB7 " + time + notes;
}
function newMouth() {
  return {
    t: [],
    smile: [],
    jaw: [],
    rawT: [],
    rawS: [],
    smileRun: 0,
    softRun: 0,
    armed: false
  };
}
function rememberBase(mouth, _ref2) {
  var now = _ref2.now,
    smile = _ref2.smile,
    jaw = _ref2.jaw;
  remember([mouth.t, mouth.smile, mouth.jaw], [now, smile, jaw]);
}
function learnMouth(mouth, sample) {
  if (fitsStillFace(mouth.smile, sample.smile) && fitsStillFace(mouth.jaw, sample.jaw)) rememberBase(mouth, sample);
}
function judgeMouth(mouth, sample) {
  var noise = iqr(mouth.rawS);
  var smileRise = sample.smile - percentile(mouth.smile, .3);
  var jawRise = sample.jaw - percentile(mouth.jaw, .3);
  mouth.smileRun = smileRise >= Math.max(.18, 2.5 * noise) ? mouth.smileRun + 1 : 0;
  var smiles = smileRise >= Math.max(.3, 4 * noise) || mouth.smileRun >= 2;
  var jawOnly = jawRise >= .18 && smileRise < .1;
  mouth.softRun = jawOnly || smileRise >= .1 && !smiles ? mouth.softRun + 1 : 0;
  var laugh = smiles && !mouth.armed;
  if (laugh) mouth.armed = true;
  if (smileRise < .08 && !jawOnly) {
    mouth.armed = false;
    rememberBase(mouth, sample);
  }
  return laugh;
}
function laughIssue(mouth) {
  if (mouth.t.length < 6) return "Hold a straight face. Learning this mouth.";
  return mouth.softRun >= 2 ? "Mouth moved. That is not a laugh." : "";
}
function runLaughStep(state, reading) {
  var mouth = state != null ? state : newMouth();
  var picture = readPicture(reading, reading.mouthPx, 8);
  var smile = finite(reading.smile, 0);
  var jaw = finite(reading.jaw, 0);
  var sample = {
    now: reading.now,
    smile: smile,
    jaw: jaw
  };
  var laugh = false;
  if (picture.usable && mouth.t.length >= 6) laugh = judgeMouth(mouth, sample);else {
    mouth.smileRun = 0;
    mouth.softRun = 0;
    if (picture.usable) learnMouth(mouth, sample);
  }
  if (picture.usable) remember([mouth.rawT, mouth.rawS], [reading.now, smile]);
  return {
    state: mouth,
    laugh: laugh,
    inFrame: !picture.issue,
    issue: pictureIssue(picture, "Move closer. Mouth is too small.", "Ease the light. The mouth is washed out.") || laughIssue(mouth),
    detail: stillDetail(reading, picture, "smile " + twoDecimals(smile) + " \\xB7 jaw " + twoDecimals(jaw), learnedDetail(mouth.t.length))
  };
}
`;

/**
 * The resting turn is the median of four turns that fit each other, and it stays for the life of
 * the state. Turns of 0.5, 0, 0, 0, 0 show how a bad start is dropped: each 0 is more than 0.15
 * from 0.5, the fourth stray starts the list anew, and three more zeros make the base 0. From then
 * on 0.4 radians to either side counts as turned. With turned frames at 0, 200 and 400 ms, away
 * becomes true at 400, as 350 ms have passed. A frame without a face, or a gap over 450 ms, starts
 * the hold again.
 */
export const LOOK_LIB = `
function finite(value, otherwise) {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}
function twoDecimals(value) {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
function percentile(values, share) {
  if (values.length < 1) return 0;
  var sorted = values.slice().sort(function (a, b) {
    return a - b;
  });
  var position = (sorted.length - 1) * share;
  var below = Math.floor(position);
  var next = sorted[Math.ceil(position)];
  return sorted[below] + (next - sorted[below]) * (position - below);
}
function median(values) {
  return percentile(values, .5);
}
function takeHold(state, now, on) {
  if (!on || !Number.isFinite(now)) return {
    state: {
      since: 0,
      last: 0,
      samples: 0
    },
    held: false
  };
  if (!(state && state.samples > 0 && now - state.last <= 450)) return {
    state: {
      since: now,
      last: now,
      samples: 1
    },
    held: false
  };
  return {
    state: {
      since: state.since,
      last: now,
      samples: state.samples + 1
    },
    held: now - state.since >= 350
  };
}
function faceIssue(_ref) {
  var black = _ref.black,
    face = _ref.face;
  if (black) return "Camera picture is black.";
  return face ? "" : "Face is out of the frame.";
}
function yawOf(matrix) {
  if (!matrix || matrix.length < 11) return null;
  var sign = matrix[10] < 0 ? -1 : 1;
  var yaw = Math.atan2(sign * matrix[8], sign * matrix[10]);
  return Number.isFinite(yaw) ? yaw : null;
}
function learnYaw(aim, yaw) {
  var fits = aim.yaw.length < 1 || Math.abs(yaw - median(aim.yaw)) <= .15;
  if (fits) aim.yaw.push(yaw);
  aim.strays = fits ? 0 : aim.strays + 1;
  if (aim.yaw.length < 4 && aim.strays >= 4) {
    aim.yaw = [yaw];
    aim.strays = 0;
  }
}
function turnFrom(base, yaw) {
  return yaw === null || base === null ? null : Math.abs(yaw - base);
}
function runLookStep(state, reading) {
  var look = state != null ? state : {
    yaw: [],
    strays: 0,
    base: null,
    hold: null
  };
  var missing = faceIssue(reading);
  var yaw = finite(reading.yaw, null);
  if (!missing && yaw !== null && look.base === null) {
    learnYaw(look, yaw);
    if (look.yaw.length >= 4) look.base = median(look.yaw);
  }
  var turn = turnFrom(look.base, yaw);
  var turned = !missing && turn !== null && turn >= .4;
  var hold = takeHold(look.hold, reading.now, turned);
  look.hold = hold.state;
  var issue = missing;
  if (!missing && turn === null) issue = "Look at the camera.";else if (turned) issue = "Look back.";
  return {
    state: look,
    away: hold.held,
    inFrame: !missing,
    issue: issue,
    detail: yaw === null ? "" : "yaw " + twoDecimals(yaw)
  };
}
`;

/**
 * The bar for the jaw is fixed, so nothing is learned and the first frame can already start a
 * hold. The state is the hold itself, and null means that none has begun. One readable frame under
 * 0.62, or one without a face, resets it, and wide stays true in each further frame while the
 * mouth is held open, where a blink or laugh is told once. A jaw of 0.4 asks to open wider; a
 * smile of 0.5 with a jaw of 0.1 is told that a smile is not wide. At 0.62 or more the issue is
 * empty even before the hold is long enough.
 */
export const WIDE_LIB = `
function finite(value, otherwise) {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}
function twoDecimals(value) {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
function takeHold(state, now, on) {
  if (!on || !Number.isFinite(now)) return {
    state: {
      since: 0,
      last: 0,
      samples: 0
    },
    held: false
  };
  if (!(state && state.samples > 0 && now - state.last <= 450)) return {
    state: {
      since: now,
      last: now,
      samples: 1
    },
    held: false
  };
  return {
    state: {
      since: state.since,
      last: now,
      samples: state.samples + 1
    },
    held: now - state.since >= 350
  };
}
function faceIssue(_ref) {
  var black = _ref.black,
    face = _ref.face;
  if (black) return "Camera picture is black.";
  return face ? "" : "Face is out of the frame.";
}
var WIDE_BAR = .62;
function mouthIssue(jaw, smile) {
  if (jaw >= .62) return "";
  if (jaw >= .2) return "Open wider.";
  return smile >= .35 ? "A smile is not wide." : "";
}
function runWideStep(state, reading) {
  var jaw = finite(reading.jaw, 0);
  var smile = finite(reading.smile, 0);
  var missing = faceIssue(reading);
  var open = !missing && jaw >= .62;
  var hold = takeHold(state, reading.now, open);
  return {
    state: hold.state,
    wide: hold.held,
    open: open,
    inFrame: !missing,
    issue: missing || mouthIssue(jaw, smile),
    detail: "jaw " + twoDecimals(jaw) + " \\xB7 smile " + twoDecimals(smile)
  };
}
`;

/**
 * Escaped backticks and dollar signs keep the inner templates for the page; unescaped they would
 * end this string or be filled in here. The hint element must stand before the script, as
 * watchFaces looks it up at once. The time is taken after decoding and detecting, because
 * arguments are evaluated from left to right, and it comes from a clock that never runs backwards,
 * which the holds and sample windows rely on. The new state is stored only when a step succeeds.
 * The catch sits inside the loop, so a broken frame costs only itself and busy is still cleared.
 */
export const WATCH_FACES_SCRIPT = `
function _extends() { return _extends = Object.assign ? Object.assign.bind() : function (n) { for (var e = 1; e < arguments.length; e++) { var t = arguments[e]; for (var r in t) ({}).hasOwnProperty.call(t, r) && (n[r] = t[r]); } return n; }, _extends.apply(null, arguments); }
function asyncGeneratorStep(n, t, e, r, o, a, c) { try { var i = n[a](c), u = i.value; } catch (n) { return void e(n); } i.done ? t(u) : Promise.resolve(u).then(r, o); }
function _asyncToGenerator(n) { return function () { var t = this, e = arguments; return new Promise(function (r, o) { var a = n.apply(t, e); function _next(n) { asyncGeneratorStep(a, r, o, _next, _throw, "next", n); } function _throw(n) { asyncGeneratorStep(a, r, o, _next, _throw, "throw", n); } _next(void 0); }); }; }
function postToApp(message) {
  var _window$ReactNativeWe;
  (_window$ReactNativeWe = window.ReactNativeWebView) == null || _window$ReactNativeWe.postMessage(JSON.stringify(message));
}
var LIBRARY = "https://cdn.jsdelivr.net/npm/@mediapipe/tasks-vision@0.10.21";
var MODEL = "https://storage.googleapis.com/mediapipe-models/face_landmarker/face_landmarker/float16/1/face_landmarker.task";
function loadDetector(_x) {
  return _loadDetector.apply(this, arguments);
}
function _loadDetector() {
  _loadDetector = _asyncToGenerator(function* (withMatrix) {
    const library = yield import(\`\${LIBRARY}/vision_bundle.mjs\`);
    const files = yield library.FilesetResolver.forVisionTasks(\`\${LIBRARY}/wasm\`);
    const create = delegate => library.FaceLandmarker.createFromOptions(files, {
      baseOptions: {
        modelAssetPath: MODEL,
        delegate
      },
      runningMode: "IMAGE",
      numFaces: 1,
      outputFaceBlendshapes: true,
      outputFacialTransformationMatrixes: withMatrix
    });
    return create("GPU").catch(() => create("CPU"));
  });
  return _loadDetector.apply(this, arguments);
}
function openImage(_x2) {
  return _openImage.apply(this, arguments);
}
function _openImage() {
  _openImage = _asyncToGenerator(function* (jpeg) {
    const image = new Image();
    image.src = \`data:image/jpeg;base64,\${jpeg}\`;
    yield image.decode();
    return image;
  });
  return _openImage.apply(this, arguments);
}
function draw(image, canvas, width, height) {
  canvas.width = Math.max(16, Math.round(width));
  canvas.height = Math.max(16, Math.round(height));
  const context = canvas.getContext("2d", {
    willReadFrequently: true
  });
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return context;
}
function lumaOf(image, grid) {
  const {
    data
  } = draw(image, grid, 32, 32).getImageData(0, 0, 32, 32);
  return Array.from({
    length: 1024
  }, (_, cell) => {
    const at = cell * 4;
    return .2126 * data[at] + .7152 * data[at + 1] + .0722 * data[at + 2];
  });
}
function createFaceReader(detector) {
  const picture = document.createElement("canvas");
  const grid = document.createElement("canvas");
  let inferMs = 0;
  return image => {
    var _found$faceBlendshape, _found$faceBlendshape2, _found$faceLandmarks$, _found$facialTransfor, _found$facialTransfor2;
    const scale = Math.min(1, (inferMs > 150 ? 320 : 480) / Math.max(image.width, image.height));
    draw(image, picture, image.width * scale, image.height * scale);
    const started = performance.now();
    const found = detector.detect(picture);
    inferMs = performance.now() - started;
    const scores = (_found$faceBlendshape = (_found$faceBlendshape2 = found.faceBlendshapes[0]) == null ? void 0 : _found$faceBlendshape2.categories) != null ? _found$faceBlendshape : [];
    return {
      width: picture.width,
      height: picture.height,
      inferMs,
      landmarks: ((_found$faceLandmarks$ = found.faceLandmarks[0]) != null ? _found$faceLandmarks$ : []).flatMap(({
        x,
        y
      }) => [x, y]),
      luma: lumaOf(image, grid),
      blends: Object.fromEntries(scores.map(({
        categoryName,
        score
      }) => [categoryName, score])),
      matrix: (_found$facialTransfor = (_found$facialTransfor2 = found.facialTransformationMatrixes[0]) == null ? void 0 : _found$facialTransfor2.data) != null ? _found$facialTransfor : null
    };
  };
}
function watchFaces({
  measureFace,
  runStep,
  locked,
  withMatrix
}) {
  const hint = document.getElementById("hint");
  const frames = [];
  let readFace = null;
  let trouble = "Face model is still loading.";
  let state = null;
  let busy = false;
  function tell({
    inFrame,
    blink,
    laugh,
    away,
    wide,
    issue,
    detail
  }) {
    const flags = {
      blink: !!blink,
      laugh: !!laugh,
      away: !!away,
      wide: !!wide
    };
    hint.textContent = issue || locked;
    postToApp(_extends(_extends({
      inFrame
    }, flags), {}, {
      issue,
      detail
    }));
  }
  function tellTrouble() {
    if (!readFace) tell({
      inFrame: false,
      issue: trouble,
      detail: ""
    });
  }
  window.bzFrame = _asyncToGenerator(function* (jpeg) {
    frames.push(jpeg);
    if (frames.length > 3) frames.shift();
    if (busy || !readFace) return;
    busy = true;
    for (let frame = frames.shift(); frame !== void 0; frame = frames.shift()) try {
      const step = runStep(state, measureFace(readFace(yield openImage(frame)), performance.now()));
      state = step.state;
      tell(step);
    } catch (_unused) {}
    busy = false;
  });
  setInterval(tellTrouble, 800);
  loadDetector(withMatrix).then(detector => {
    readFace = createFaceReader(detector);
  }, () => {
    trouble = "Face model did not load.";
    tellTrouble();
  });
}
`;
