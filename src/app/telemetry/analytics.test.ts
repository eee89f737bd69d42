import { buildSettings } from "../../platform/app-life/build-settings";
import { endSession } from "../../services/http/ended-sessions";
import {
  captureAppOpen,
  captureKeyboardEnabled,
  captureShellEvent,
  identifyAnalyticsUser,
} from "./analytics";

const send = jest.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("No network"));
const sent = () =>
  send.mock.calls.map(([url, options]) => ({ url, body: JSON.parse(String(options?.body)) }));

beforeEach(() => {
  send.mockClear();
  buildSettings.posthogApiKey = " key ";
  buildSettings.posthogHost = "https://posthog.example//";
});

test("an event says what happened, and nothing private", () => {
  captureShellEvent("saved", {
    text: "Dear Diya",
    Email: "asha@kiru.example",
    count: 2,
    first: false,
    surface: "sheet",
    $lib: "other",
    tags: ["tea"],
    none: null,
    "": 1,
  });
  expect(sent()).toEqual([
    {
      url: "https://posthog.example/capture/",
      body: {
        api_key: "key",
        event: "saved",
        distinct_id: "anonymous",
        properties: {
          surface: "sheet",
          platform: "android",
          count: 2,
          first: false,
          $lib: "kiru-type-shell",
        },
      },
    },
  ]);
});

test("events belong to the user who is known at that moment", () => {
  identifyAnalyticsUser(" u1 ");
  captureAppOpen();
  identifyAnalyticsUser("");
  captureKeyboardEnabled(false);
  expect(sent()).toMatchObject([
    { body: { event: "app_open", distinct_id: "u1" } },
    {
      body: { event: "keyboard_enabled", distinct_id: "anonymous", properties: { enabled: false } },
    },
  ]);
});

test("nothing that happens after a log-out belongs to who was in", () => {
  identifyAnalyticsUser("u1");
  endSession({ apiBaseUrl: "https://kiru.example", deviceKey: "key" });
  captureAppOpen();
  expect(sent()).toMatchObject([{ body: { distinct_id: "anonymous" } }]);
});

test("a build without a key sends nothing", () => {
  buildSettings.posthogApiKey = " ";
  captureAppOpen();
  expect(sent()).toEqual([]);
});
