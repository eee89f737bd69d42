// Written by `npm run pages` from the modules beside it: change those.

export const PLAY_VIDEO_SCRIPT = `
function _extends() { return _extends = Object.assign ? Object.assign.bind() : function (n) { for (var e = 1; e < arguments.length; e++) { var t = arguments[e]; for (var r in t) ({}).hasOwnProperty.call(t, r) && (n[r] = t[r]); } return n; }, _extends.apply(null, arguments); }
function onUnseen(rest) {
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) rest();
  });
}
function postToApp(message) {
  var _window$ReactNativeWe;
  (_window$ReactNativeWe = window.ReactNativeWebView) == null || _window$ReactNativeWe.postMessage(JSON.stringify(message));
}
var STATES = {
  0: "end",
  1: "playing",
  2: "paused"
};
function playVideo(video) {
  let player = null;
  document.body.style.background = "#000";
  const events = {
    onReady({
      target
    }) {
      player = target;
      window.__player = target;
      target.mute();
      target.playVideo();
      postToApp({
        type: "load",
        duration: target.getDuration() || 0
      });
    },
    onStateChange({
      data
    }) {
      if (STATES[data]) postToApp({
        type: STATES[data]
      });
    },
    onError() {
      postToApp({
        type: "error"
      });
    }
  };
  new YT.Player("player", _extends(_extends({}, video), {}, {
    events
  }));
  onUnseen(() => player == null ? void 0 : player.pauseVideo());
  setInterval(() => {
    const duration = (player == null ? void 0 : player.getDuration()) || 0;
    if (duration > 0) postToApp({
      type: "progress",
      current: (player == null ? void 0 : player.getCurrentTime()) || 0,
      duration
    });
  }, 250);
}
`;
