import { startOnlinePhone } from "./phone-network";

beforeEach(() => jest.useFakeTimers());
const pass = (ms = 3000) => jest.advanceTimersByTimeAsync(ms);

test("what goes with a crash report names no invite and none of the user's people", async () => {
  const invite = "kiru://join/kiru-20260101000000-Abc";
  const { tell, press, texts, breadcrumbs } = startOnlinePhone("asha@kiru.example", invite);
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

test("of the console only the app's own lines go along, and nothing that packages write there", async () => {
  const reported: string[] = [];
  startOnlinePhone("asha@kiru.example", "kiru://zone/fights/imran-greta", {
    RNSentry: {
      initNativeSdk: async () => true,
      addBreadcrumb: (breadcrumb: object) => reported.push(JSON.stringify(breadcrumb)),
      captureEnvelope: async (envelope: string) => {
        reported.push(Buffer.from(envelope, "base64").toString());
      },
    },
  });
  await pass(10_000);

  const own = reported.filter((report) => report.includes("[shell] place home -> zone"));
  expect(own).toHaveLength(2);
  // React Native says so at each start.
  expect(reported.join()).not.toContain("Running");
});
