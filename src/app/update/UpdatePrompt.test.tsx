/*
 * Follows one update through the real prompt and status service: offered, put off, asked for
 * again, failed and then downloading. Only the native package module is replaced, and each step
 * builds on the status that the one before it left.
 */
import { act, render, screen } from "@testing-library/react-native";
import { downloadPackage } from "../../platform/app-life/app-update";
import { startServer } from "../../services/testing";
import { checkForUpdate } from "../../services/updates/update-status";
import { button, press, pressBack } from "../../ui/testing";
import { UpdatePrompt } from "./UpdatePrompt";

// The installed build is 7 and the manifest below tells of 8, which makes it newer.
jest.mock("../../platform/app-life/app-update", () => ({
  installedVersionCode: () => 7,
  downloadPackage: jest.fn(),
}));

const later = () => screen.queryByRole("button", { name: "I'll do it later" });
/**
 * Gives undefined when no heading shows, which is how the test sees that the prompt is closed.
 */
const title = () => screen.queryByRole("heading")?.props.children;

test("a newer build is offered until it is put off, and fetched without a way out but a failure", async () => {
  const { controls } = startServer();
  const manifest = { versionCode: 8, apkUrl: "https://kiru.example/8.apk" };
  // Two answers, one for each of the two checks.
  controls.answerNext({ path: "/download/version.json", body: manifest, times: 2 });
  let progress = (_percent: number) => {};
  jest
    .mocked(downloadPackage)
    .mockRejectedValueOnce(new Error("unexpected end of stream"))
    .mockImplementation((_, onProgress) => {
      // Keeps the callback so that the test can report progress itself. The promise never settles,
      // which holds the status at downloading to the end.
      progress = onProgress;
      return new Promise(() => {});
    });

  await render(<UpdatePrompt />);
  expect(title()).toBeUndefined();
  await act(() => checkForUpdate());
  expect(title()).toBe("A new build is ready");
  expect(screen.getByText("Update now so you have the latest KIRU Zolt.")).toBeOnTheScreen();

  await pressBack();
  expect(title()).toBeUndefined();
  // The offer was put off just before, and this check, which isn't silent, brings it back.
  await act(() => checkForUpdate({ silent: false }));
  await press("Update the app");
  expect(screen.getByText("The update didn't come through. Try again.")).toBeOnTheScreen();
  await press("Update the app");
  await act(() => progress(42));
  expect(button("Update the app")).toBeDisabled();
  expect(button("Update the app")).toBeBusy();
  expect(later()).toBeNull();
  // Going back closed the offer earlier; during a download it has to leave the title as it is.
  await pressBack();
  expect(title()).toBe("Downloading 42%");
});
