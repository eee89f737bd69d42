import * as Sentry from "@sentry/react-native";
import { buildSettings } from "./build-settings";
import { initShellSentry, wrapShell } from "./crash-reports";

const init = jest.mocked(Sentry.init);
type Integration = Parameters<typeof Sentry.addIntegration>[0];

const Root = () => null;
const Wrapped = () => null;
jest.mocked(Sentry.wrap).mockReturnValue(Wrapped);

test("a build without an address reports nothing", () => {
  buildSettings.sentryDsn = " ";
  initShellSentry();
  expect(init).not.toHaveBeenCalled();
  expect(wrapShell(Root)).toBe(Root);
});

test("reports start once, after as many tries as it takes", () => {
  buildSettings.sentryDsn = " https://key@sentry.example/1 ";
  init.mockImplementationOnce(() => {
    throw new Error("Not now");
  });
  for (let call = 0; call < 3; call += 1) initShellSentry();
  expect(init).toHaveBeenCalledTimes(2);
  expect(init).toHaveBeenLastCalledWith(
    expect.objectContaining({
      dsn: "https://key@sentry.example/1",
      environment: "production",
      sendDefaultPii: false,
      integrations: ["replay", "console", expect.objectContaining({ name: "WithoutKeys" })],
    }),
  );
  expect(wrapShell(Root)).toBe(Wrapped);
});

test("what is sent and what is remembered for it hold no keys", () => {
  const { integrations, beforeBreadcrumb } = init.mock.lastCall?.[0] ?? {};
  const withoutKeys = (integrations as Integration[]).at(-1);
  const envelope = [{}, [[{ type: "event" }, { transaction: "/search?q=ben" }]]];
  withoutKeys?.setup?.({
    on: (_: string, hear: (sent: unknown) => void) => hear(envelope),
  } as never);
  expect(envelope).toEqual([{}, [[{ type: "event" }, { transaction: "/search" }]]]);
  expect(beforeBreadcrumb?.({ data: { url: "/search?q=ben" } })).toEqual({
    data: { url: "/search" },
  });
});
