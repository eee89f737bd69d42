import { act, renderHook, waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { endSession } from "../../services/http/ended-sessions";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { readText, writeText } from "../../services/shared-store/texts";
import { useRoomsLayout } from "./use-rooms-layout";

const ASHA = { apiBaseUrl: "", deviceKey: "asha" };
const LEO = { apiBaseUrl: "", deviceKey: "leo" };

test("the rooms stand as their user has last made them to, in later runs of the app too", async () => {
  fakeKeyboardSide();
  await writeText(OWN_KEYS.roomsLayout, "list");
  const { result, rerender } = renderHook(useRoomsLayout, { initialProps: ASHA });
  await waitFor(() => expect(result.current[0]).toBe("list"));
  act(() => result.current[1]("grid"));
  expect(result.current[0]).toBe("grid");
  await waitFor(async () => expect(await readText(OWN_KEYS.roomsLayout)).toBe("grid"));

  act(() => result.current[1]("list"));
  // Rooms are still open as the server puts her out.
  act(() => endSession(ASHA));
  await writeText(OWN_KEYS.roomsLayout, "");
  rerender(LEO);
  await waitFor(() => expect(result.current[0]).toBe("grid"));
});
