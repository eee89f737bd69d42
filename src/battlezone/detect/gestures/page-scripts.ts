// Written by `npm run pages` from the modules beside it: change those.

export const CALL_LIB = `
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
function runCallHold(state, _ref) {
  var now = _ref.now,
    shape = _ref.shape,
    wanted = _ref.wanted;
  var on = (wanted === "rock" || wanted === "paper") && shape === wanted;
  var hold = takeHold(state, now, on);
  return {
    state: hold.state,
    held: hold.held,
    shape: on ? wanted : ""
  };
}
`;

/**
 * Reads one hand report without any state, so no takeHold is needed here; its `shape` is what
 * runCallHold and statuePoseOn compare with the call. The text brings its own helpers and has no
 * imports, so it can run as a plain script. The backslash in \\xB7 is doubled because this is a
 * template string: the script then holds \xB7 and shows a middle dot. A score of 0.874 at 112.4 px
 * gives "Closed_Fist · 0.87 · 112px".
 */
export const GESTURE_LIB = `
function finite(value, otherwise) {
  return typeof value === "number" && Number.isFinite(value) ? value : otherwise;
}
function twoDecimals(value) {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
var NO_HAND = {
  black: false,
  hand: false,
  name: "",
  score: 0,
  handPx: 0
};
function shapeOf(name) {
  if (name === "Closed_Fist") return "rock";
  if (name === "Open_Palm") return "paper";
  return name === "Victory" ? "scissors" : "unclear";
}
function handIssue(_ref, score, handPx) {
  var black = _ref.black,
    hand = _ref.hand,
    name = _ref.name;
  if (black) return "Camera picture is black.";
  if (!hand) return "Show one hand.";
  if (handPx < 40) return "Bring your hand closer.";
  if (score < .5) return "Hold the shape steady.";
  return shapeOf(name) === "unclear" ? "Hold rock, paper, or scissors." : "";
}
function runGestureStep(sample) {
  var seen = sample != null ? sample : NO_HAND;
  var score = finite(seen.score, 0);
  var handPx = finite(seen.handPx, 0);
  var issue = handIssue(seen, score, handPx);
  return {
    shape: issue ? "unclear" : shapeOf(seen.name),
    issue: issue,
    detail: seen.hand ? (seen.name || "hand") + " \\xB7 " + twoDecimals(score) + " \\xB7 " + Math.round(handPx) + "px" : ""
  };
}
`;

/**
 * The hold needs 350 ms between its first and current frame, so one frame is never enough: with
 * frames every 100 ms from 0, `up` comes at 400. A frame with lowered hands resets it, and a gap
 * above 450 ms starts it anew. The test of `samples` matters early on: a reset state has `last` 0,
 * so at 400 ms it would otherwise look like a hold running since 0 and be held at once.
 */
export const HANDS_LIB = `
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
function jointSeen(joint, axis) {
  return !!joint && Number.isFinite(joint[axis]) && joint.visibility >= .5;
}
var NOBODY = {
  now: 0,
  nose: null,
  left: null,
  right: null
};
function wristsUp(_ref) {
  var nose = _ref.nose,
    left = _ref.left,
    right = _ref.right;
  if (!jointSeen(nose, "y") || !jointSeen(left, "y") || !jointSeen(right, "y")) return false;
  return left.y + .03 < nose.y && right.y + .03 < nose.y;
}
function handsIssue(_ref2, raised) {
  var nose = _ref2.nose,
    left = _ref2.left,
    right = _ref2.right;
  if (!nose) return "Step into the frame.";
  if (raised) return "";
  return jointSeen(left, "y") && jointSeen(right, "y") ? "Both hands up." : "Show both wrists.";
}
function runHandsStep(state, sample) {
  var body = sample != null ? sample : NOBODY;
  var raised = wristsUp(body);
  var hold = takeHold(state, body.now, raised);
  return {
    state: hold.state,
    up: hold.held,
    raised: raised,
    issue: handsIssue(body, raised)
  };
}
`;

/**
 * Compares the middle of the shoulders with that of the hips. Shoulders at 0.60 and 0.64 and hips
 * at 0.50 and 0.56 give 0.62 - 0.53 = 0.09, a lean. Unseen joints give null, which counts as a
 * shift of 0 and resets the hold, but the hint is taken from the null itself, so the player is
 * asked to show them. The limit of 0.08 stands both in LEAN_SHIFT and in leanIssue; the two must
 * agree, or some shifts would neither lean nor bring a hint.
 */
export const LEAN_LIB = `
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
function jointSeen(joint, axis) {
  return !!joint && Number.isFinite(joint[axis]) && joint.visibility >= .5;
}
var LEAN_SHIFT = .08;
function shiftOf(_ref) {
  var leftShoulder = _ref.leftShoulder,
    rightShoulder = _ref.rightShoulder,
    leftHip = _ref.leftHip,
    rightHip = _ref.rightHip;
  if (!jointSeen(leftShoulder, "x") || !jointSeen(rightShoulder, "x")) return null;
  if (!jointSeen(leftHip, "x") || !jointSeen(rightHip, "x")) return null;
  return (leftShoulder.x + rightShoulder.x) / 2 - (leftHip.x + rightHip.x) / 2;
}
function leanIssue(shift) {
  if (shift === null) return "Show your shoulders and hips.";
  var size = Math.abs(shift);
  return size >= .03 && size < .08 ? "Hold still." : "";
}
function runLeanStep(state, sample) {
  var seen = shiftOf(sample);
  var shift = seen != null ? seen : 0;
  var leaning = Math.abs(shift) >= LEAN_SHIFT;
  var hold = takeHold(state, sample.now, leaning);
  return {
    state: hold.state,
    lean: hold.held,
    leaning: leaning,
    shift: shift,
    issue: leanIssue(seen)
  };
}
`;

/**
 * Runs two holds in turn: `inHold` until the pose is acquired, then `outHold`, which is fed the
 * opposite of the pose. With frames every 100 ms and the pose shown from 0, it is acquired at 400;
 * lost from 500 on, it is left at 900. A frame back in the pose before that resets `outHold`. Once
 * left, the early return keeps the result final. The state object is changed in place, so each
 * game needs its own, starting from null. The hand's shape and the raised wrists must be read
 * beforehand and passed to statuePoseOn.
 */
export const STATUE_LIB = `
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
function runStatueStep(state, _ref) {
  var now = _ref.now,
    pose = _ref.pose;
  var statue = state != null ? state : {
    inHold: null,
    outHold: null,
    acquired: false,
    left: false
  };
  if (statue.left) return {
    state: statue,
    acquired: true,
    left: true,
    inPose: false
  };
  if (statue.acquired) {
    var hold = takeHold(statue.outHold, now, !pose);
    statue.outHold = hold.state;
    statue.left = hold.held;
  } else {
    var _hold = takeHold(statue.inHold, now, pose);
    statue.inHold = _hold.state;
    statue.acquired = _hold.held;
  }
  return {
    state: statue,
    acquired: statue.acquired,
    left: statue.left,
    inPose: pose
  };
}
function statuePoseOn(called, shape, wrists) {
  if (called === "up") return wrists;
  return (called === "rock" || called === "paper") && shape === called;
}
`;
