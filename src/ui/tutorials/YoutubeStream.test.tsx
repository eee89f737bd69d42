import { act, render, screen } from "@testing-library/react-native";
import { useImperativeHandle, useMemo } from "react";
import type { Store } from "../../platform/store";
import type { WebViewProps } from "../../platform/web-view.types";
import { pass } from "../testing";
import { ClipVideo } from "./ClipVideo";

jest.mock("../../platform/web-view", () => ({ WebView: MockWebView }));
jest.mock("../../platform/app-life/app-state", () => {
  const inFront = jest.requireActual("../../platform/store").createStore(true);
  return { inFront, isAppActive: inFront.get, onAppActive: inFront.subscribe };
});
const { inFront } = jest.requireMock<{ inFront: Store<boolean> }>(
  "../../platform/app-life/app-state",
);

/** Runs the page's script beside a player that notes what it is told. */
function openPage(html: string) {
  const told: string[] = [];
  const note = (word: string) => () => void told.push(word);
  const player = {
    mute: note("mute"),
    unMute: note("unMute"),
    playVideo: note("play"),
    pauseVideo: note("pause"),
    getDuration: () => 40,
    getCurrentTime: () => 10,
  };
  let events: Record<string, (event: object) => void> = {};
  const page = {
    told,
    hear: (_: string) => {},
    hide() {},
    run: (script: string) => new Function("window", script)(window),
    report: (event: string, data?: number) => act(() => events[event]({ target: player, data })),
  };
  const window = { ReactNativeWebView: { postMessage: (text: string) => page.hear(text) } };
  const document = {
    body: { style: {} },
    hidden: false,
    addEventListener: (_: string, hear: () => void) => {
      page.hide = () => {
        document.hidden = true;
        hear();
      };
    },
  };
  const YT = {
    Player: function Player(_: string, options: { events: typeof events }) {
      events = options.events;
    },
  };
  const script = `${html.split(/<\/?script>/)[1]}; onYouTubeIframeAPIReady()`;
  new Function("window", "document", "YT", script)(window, document, YT);
  return page;
}

let pages: ReturnType<typeof openPage>[] = [];

function MockWebView({ html, onMessage = () => {}, ref }: WebViewProps) {
  const page = useMemo(() => {
    pages.push(openPage(html));
    return pages[pages.length - 1];
  }, [html]);
  page.hear = onMessage;
  useImperativeHandle(ref, () => page, [page]);
  return null;
}

const events = { onLoad: jest.fn(), onProgress: jest.fn(), onEnd: jest.fn(), onError: jest.fn() };
const clip = (how: { paused: boolean; sound: boolean; repeat?: boolean }) => (
  <ClipVideo
    source={{ uri: "https://youtu.be/aB3_-6789xY" }}
    {...{ repeat: false, ...how, ...events }}
  />
);

beforeEach(() => {
  jest.clearAllMocks();
  pages = [];
});

test("a page starts silent and learns what it missed as soon as it has its player", () => {
  render(clip({ paused: true, sound: true }));
  expect(pages[0].told).toEqual([]);
  pages[0].report("onReady");
  expect(pages[0].told).toEqual(["mute", "play", "unMute", "pause"]);
});

test("pausing and muting keep the page; only a clip that is to repeat needs another", () => {
  render(clip({ paused: false, sound: false }));
  pages[0].report("onReady");
  pages[0].told.length = 0;
  screen.rerender(clip({ paused: true, sound: false }));
  screen.rerender(clip({ paused: true, sound: true }));
  screen.rerender(clip({ paused: false, sound: true }));
  expect(pages[0].told).toEqual(["pause", "unMute", "play"]);
  expect(pages).toHaveLength(1);
  screen.rerender(clip({ paused: false, sound: true, repeat: true }));
  expect(pages).toHaveLength(2);
});

test("behind other apps the page stops by itself, and goes on when the app says so", () => {
  render(clip({ paused: false, sound: true }));
  pages[0].report("onReady");
  pages[0].told.length = 0;
  pages[0].hide();
  expect(pages[0].told).toEqual(["pause"]);
  act(() => inFront.set(false));
  act(() => inFront.set(true));
  expect(pages[0].told.at(-1)).toBe("play");
});

test("the clip tells its length, where it is, its end and its failure, and nothing else", async () => {
  render(clip({ paused: false, sound: false }));
  for (const text of ["", "null", "[]", '{"current":3}']) pages[0].hear(text);
  pages[0].report("onStateChange", 3);
  for (const tell of Object.values(events)) expect(tell).not.toHaveBeenCalled();

  pages[0].report("onReady");
  expect(events.onLoad).toHaveBeenCalledWith({ duration: 40 });
  await pass(250);
  expect(events.onProgress.mock.calls).toEqual([[{ currentTime: 10 }]]);
  pages[0].report("onStateChange", 0);
  expect(events.onEnd).toHaveBeenCalledTimes(1);
  pages[0].report("onError");
  expect(events.onError).toHaveBeenCalledTimes(1);
});

test("a link that isn't https draws nothing", () => {
  render(
    <ClipVideo
      source={{ uri: "http://clips.example/a.mp4" }}
      paused={false}
      sound={false}
      repeat={false}
    />,
  );
  expect(screen.toJSON()).toBeNull();
});
