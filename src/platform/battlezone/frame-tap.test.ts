/*
 * Drives the frame tap through a faked phone and checks which switches reach it, in which order.
 * People who need the detector, people who want pictures and the attached camera are shared state
 * of the module, so each test must undo its holds before the next begins. Reading the phone's
 * calls also empties them, which is why some readings stand alone: they drop what was set up
 * before.
 */
import { DeviceEventEmitter } from "react-native";
import { fakeBattleZone } from "../testing";
import {
  attachFrameTap,
  clearLiveFrame,
  frameScript,
  haltLiveFrames,
  liveFramesWanted,
  publishLiveFrame,
  releaseDetect,
  retainDetect,
  subscribeLiveFrames,
  subscribeWant,
} from "./frame-tap";

const phone = fakeBattleZone();

test("the detector sees, whichever comes first: who needs it or the camera", () => {
  const want = jest.fn(liveFramesWanted);
  const stopListening = subscribeWant(want);
  retainDetect();
  // Without a camera the need is counted, but no switch is sent.
  expect(phone.calls()).toEqual([]);
  const detach = attachFrameTap(phone.track);
  expect(phone.calls()).toEqual(["copying false", "detecting true", "effect battlezone-frame"]);

  // The count goes to 2 and back to 1: both steps send the switches again, but neither tells the
  // listeners of wants.
  retainDetect();
  releaseDetect();
  expect(phone.calls()).toEqual([
    "copying false",
    "detecting true",
    "copying false",
    "detecting true",
  ]);
  releaseDetect();
  expect(phone.calls()).toEqual(["copying false", "detecting false"]);
  retainDetect();
  expect(phone.calls()).toEqual(["copying false", "detecting true"]);

  detach();
  expect(phone.calls()).toEqual(["copying false", "detecting false"]);
  // The need ends after the camera has gone, so the count falls to 0 without a call to the phone.
  releaseDetect();
  expect(phone.calls()).toEqual([]);
  expect(want.mock.results.map(({ value }) => value)).toEqual([true, false, true, false]);
  stopListening();
});

test("who wants the pictures themselves gets each one, and the last one at once", () => {
  const detach = attachFrameTap(phone.track);
  phone.calls();
  const receive = jest.fn();
  const stop = subscribeLiveFrames(receive);
  expect(phone.calls()).toEqual(["copying true", "detecting false"]);
  // The empty and the missing picture are dropped; neither may replace the last good one.
  for (const jpeg of ["", undefined, "/9j/"]) DeviceEventEmitter.emit("BattleZoneFrame", { jpeg });
  const receiveLater = jest.fn();
  // Ends at once, so its one picture can only be the kept one, handed over during the
  // subscription.
  subscribeLiveFrames(receiveLater)();
  expect([receive.mock.calls, receiveLater.mock.calls]).toEqual([[["/9j/"]], [["/9j/"]]]);

  phone.calls();
  stop();
  expect(phone.calls()).toEqual(["copying false", "detecting false"]);
  detach();
});

test("a camera that was turned stays tapped when the old one is let go", () => {
  // Copies, because a camera is recognised by the identity of its track object.
  const detachFront = attachFrameTap({ ...phone.track });
  const detachBack = attachFrameTap({ ...phone.track });
  phone.calls();
  detachFront();
  expect(phone.calls()).toEqual([]);
  haltLiveFrames();
  expect(phone.calls()).toEqual(["copying false", "detecting false"]);
  detachBack();
});

test("a track that takes no effect is left alone", () => {
  const broken = {
    kind: "video",
    _setVideoEffect() {
      throw new Error("Unknown effect");
    },
  };
  // The track is taken and switched on before its effect throws, so attaching has to undo both
  // itself.
  attachFrameTap(broken)();
  phone.calls();
  for (const track of [null, { kind: "video" }, { ...phone.track, kind: "audio" }]) {
    attachFrameTap(track)();
  }
  // Shows that none of these tracks stayed attached, as a need would otherwise send switches.
  retainDetect();
  releaseDetect();
  expect(phone.calls()).toEqual([]);
});

test("a picture that was cleared is handed to nobody", () => {
  publishLiveFrame("/9j/");
  clearLiveFrame();
  const receive = jest.fn();
  subscribeLiveFrames(receive)();
  expect(receive).not.toHaveBeenCalled();
});

test("a page gets the picture as it is, whatever stands in it", () => {
  const jpeg = `/9j/"); stolen = true; ("\\\u2028</script>`;
  const page = { bzFrame: jest.fn() };
  const script = frameScript(jpeg);
  new Function("window", script)(page);
  expect(page.bzFrame).toHaveBeenCalledWith(jpeg);
  // A raw closing tag would end a script element early, and older engines end a line at U+2028
  // inside a string.
  expect(script).not.toMatch(/[<\u2028]/);
  // The page may not be there yet.
  new Function("window", script)({});
});
