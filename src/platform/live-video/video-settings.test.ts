import { installVideoSettings, missingVideoSize } from "./video-settings";

test.each([
  [{ width: 640, height: 480 }, { width: 320, height: 240 }, null],
  [{}, { width: { ideal: 960 }, height: { ideal: 540 } }, { width: 960, height: 540 }],
  [{}, { width: 800, height: { max: 600, min: 300 } }, { width: 800, height: 600 }],
  [{}, undefined, { width: 1280, height: 720 }],
  // An edge alone says nothing of the picture's shape.
  [{ width: 640 }, undefined, { width: 1280, height: 720 }],
  [
    { width: 0, height: 0 },
    { width: -1, height: 0 },
    { width: 1280, height: 720 },
  ],
  // The first bound that is there counts, also when it is of no use.
  [{}, { width: { exact: 0, ideal: 640 } }, { width: 1280, height: 720 }],
])("a track that reports %j and was asked for %j lacks %j", (settings, asked, missing) => {
  expect(missingVideoSize(settings, asked)).toEqual(missing);
});

test("video tracks report a size, other tracks only what they have", () => {
  const phoneSettings = jest.fn(() => ({ frameRate: 30 }));
  class Track {
    constructor(readonly kind: string) {}
    getSettings(): object {
      return phoneSettings();
    }
    getConstraints() {
      return { width: 960, height: { ideal: 540 } };
    }
  }
  Object.assign(globalThis, { MediaStreamTrack: Track });
  installVideoSettings();
  installVideoSettings();

  expect(new Track("video").getSettings()).toEqual({ frameRate: 30, width: 960, height: 540 });
  expect(phoneSettings).toHaveBeenCalledTimes(1);
  expect(new Track("audio").getSettings()).toEqual({ frameRate: 30 });
});
