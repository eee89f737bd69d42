import { renderHook } from "@testing-library/react-native";
import { createStore } from "../../../platform/store";
import { OnScreen } from "../../../ui/on-screen";
import { pass } from "../../../ui/testing";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import { useChangeLook } from "./use-change-look";

test("the end of a countdown is looked for until the server has got there, or can't be reached", async () => {
  const match = {
    status: "countdown",
    countdown_ends_at: new Date(Date.now() + 5000).toISOString(),
  } as ZoneMatch;
  const refresh = jest.fn(async () => {});
  const failure = createStore<unknown>(null);
  renderHook(() => useChangeLook(match, { refresh, failure }));
  await pass(5000);
  expect(refresh).toHaveBeenCalledTimes(0);
  await pass(40);
  expect(refresh).toHaveBeenCalledTimes(1);
  await pass(200);
  expect(refresh).toHaveBeenCalledTimes(2);
  // 400, 800, 1600 and 3200 ms later.
  await pass(6000);
  expect(refresh).toHaveBeenCalledTimes(6);
  failure.set(new Error("No connection"));
  await pass(60_000);
  expect(refresh).toHaveBeenCalledTimes(7);
});

test("behind another page no countdown is looked for", async () => {
  const match = { status: "countdown", countdown_ends_at: new Date().toISOString() } as ZoneMatch;
  const refresh = jest.fn(async () => {});
  const live = { refresh, failure: createStore<unknown>(null) };
  renderHook(() => useChangeLook(match, live), {
    wrapper: ({ children }) => <OnScreen value={false}>{children}</OnScreen>,
  });
  await pass(1000);
  expect(refresh).not.toHaveBeenCalled();
});
