import { act, renderHook, waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { readText, writeText } from "../../services/shared-store/texts";
import { useRoomsLayout } from "./use-rooms-layout";

test("the rooms stand as they were last made to, in later runs of the app too", async () => {
  fakeKeyboardSide();
  await writeText(OWN_KEYS.roomsLayout, "list");
  const { result } = renderHook(useRoomsLayout);
  await waitFor(() => expect(result.current[0]).toBe("list"));
  act(() => result.current[1]("grid"));
  expect(result.current[0]).toBe("grid");
  await waitFor(async () => expect(await readText(OWN_KEYS.roomsLayout)).toBe("grid"));
});
