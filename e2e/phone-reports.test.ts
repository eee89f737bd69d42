import { readFileSync } from "node:fs";
import { startOnlinePhone } from "./phone/network";

beforeEach(() => jest.useFakeTimers());
const pass = (ms = 3000) => jest.advanceTimersByTimeAsync(ms);

test("what goes with a crash report names no invite and none of the user's people", async () => {
  const link = "kiru://join/kiru-20260101000000-Abc";
  const { tell, press, texts, breadcrumbs } = startOnlinePhone("asha@kiru.example", { link });
  await pass();
  tell("url", { url: "kiru://friends" });
  await pass();
  expect(texts()).toContain("Zoya Khan");
  press("Remove Zoya Khan");
  await pass();

  const told = JSON.stringify(breadcrumbs);
  expect(told).toContain("/finds/rooms/invites/…");
  expect(told).not.toMatch(/kiru-2026|Zoya/);
});

/** The native side of the crash reports, and what it is told. */
function createReports() {
  const reported: string[] = [];
  const RNSentry = {
    initNativeSdk: async () => true,
    addBreadcrumb: (breadcrumb: object) => reported.push(JSON.stringify(breadcrumb)),
    captureEnvelope: async (envelope: string) => {
      reported.push(Buffer.from(envelope, "base64").toString());
    },
  };
  return { reported, RNSentry };
}

test("of the console only the app's own lines go along, and nothing that packages write there", async () => {
  const { reported, RNSentry } = createReports();
  startOnlinePhone("asha@kiru.example", {
    link: "kiru://zone/fights/imran-greta",
    host: { RNSentry },
  });
  await pass(10_000);

  const own = reported.filter((report) => report.includes("[shell] place home -> zone"));
  expect(own).toHaveLength(2);
  // React Native says so at each start.
  expect(reported.join()).not.toContain("Running");
});

test("a recording of the screen covers texts and pictures also where Android's own views aren't used", async () => {
  const initNativeSdk = jest.fn(async (_options: object) => true);
  const RNSentry = { ...createReports().RNSentry, initNativeSdk };
  startOnlinePhone("asha@kiru.example", { host: { RNSentry } });
  await pass();
  expect(initNativeSdk.mock.calls).toMatchObject([
    [{ mobileReplayOptions: { screenshotStrategy: "canvas" } }],
  ]);
});

test("a failure that ends the app is reported first, with the id of the build's source map", async () => {
  const { reported, RNSentry } = createReports();
  const AppUpdate = { versionName: 7, versionCode: 1 };
  const { hasEnded } = startOnlinePhone("asha@kiru.example", { host: { RNSentry, AppUpdate } });
  await pass(10_000);

  const { debugId } = JSON.parse(readFileSync("dist/phone.js.map", "utf8"));
  const report = reported.find((told) => told.includes('{"exception":'));
  expect(report).toContain(`"debug_id":"${debugId}"`);
  expect(hasEnded()).toBe(true);
});
