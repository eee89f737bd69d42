import { fakeKeyboardSide } from "../../platform/testing";
import { startServer } from "../testing";
import { DEFAULT_APP_CONFIG } from "./app-config-record";
import { readCachedAppConfig, refreshAppConfig } from "./app-config-refresh";

test("a configuration that hasn't changed isn't fetched", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, controls } = startServer();

  expect(await refreshAppConfig(session.apiBaseUrl)).toEqual({
    envelope: DEFAULT_APP_CONFIG,
    updated: false,
  });
  expect(controls.requests().map(({ path }) => path)).toEqual(["/api/v1/app-config/version"]);
  expect(stored.size).toBe(0);
});

test("maintenance blocks the next start before any answer, until the server lifts it", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, controls } = startServer();
  const maintenance = { enabled: true, message: "Back at noon" };

  controls.changeAppConfig({ maintenance });
  expect(await refreshAppConfig(session.apiBaseUrl)).toMatchObject({ updated: true });
  expect((await readCachedAppConfig()).data.maintenance).toEqual(maintenance);
  expect(stored.get("app_config_version")).toBe("2");

  controls.changeAppConfig({ maintenance: { enabled: false, message: "" } });
  await refreshAppConfig(session.apiBaseUrl);
  expect((await readCachedAppConfig()).data.maintenance.enabled).toBe(false);
});

test("without an answer the last configuration seen stays in force", async () => {
  fakeKeyboardSide({ app_config_json: '{"version":4,"data":{"min_app_version":"2.0"}}' });
  const { session, controls } = startServer();

  controls.answerNext({ path: "/api/v1/app-config", status: 503 });
  expect(await refreshAppConfig(session.apiBaseUrl)).toMatchObject({
    envelope: { version: 4, data: { min_app_version: "2.0" } },
    updated: false,
  });
});

test("a damaged copy counts as none", async () => {
  fakeKeyboardSide({ app_config_json: '{"version":4,' });
  expect(await readCachedAppConfig()).toEqual(DEFAULT_APP_CONFIG);
});
