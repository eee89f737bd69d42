import * as Sentry from "@sentry/react-native";
import { buildSettings } from "./build-settings";
import { initShellSentry, wrapShell } from "./crash-reports";

const init = jest.mocked(Sentry.init);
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
      integrations: ["replay"],
    }),
  );
  expect(wrapShell(Root)).toBe(Wrapped);
});
