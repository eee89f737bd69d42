import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Modal } from "react-native";
import { downloadPackage } from "../../platform/app-life/app-update";
import { startServer } from "../../services/testing";
import { checkForUpdate } from "../../services/updates/update-status";
import { UpdatePrompt } from "./UpdatePrompt";

jest.mock("../../platform/app-life/app-update", () => ({
  installedVersionCode: () => 7,
  downloadPackage: jest.fn(),
}));

const update = () => screen.getByRole("button", { name: "Update the app" });
const later = () => screen.queryByRole("button", { name: "I'll do it later" });
const title = () => screen.queryByRole("heading")?.props.children;
const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), "requestClose");

test("a newer build is offered until it is put off, and then fetched without a way out", async () => {
  const { controls } = startServer();
  const manifest = { versionCode: 8, apkUrl: "https://kiru.example/8.apk" };
  controls.answerNext({ path: "/download/version.json", body: manifest, times: 2 });
  let progress = (_percent: number) => {};
  jest.mocked(downloadPackage).mockImplementation((_, onProgress) => {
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
  await act(() => checkForUpdate({ silent: false }));
  await fireEvent.press(update());
  await act(() => progress(42));
  expect(update()).toBeDisabled();
  expect(update()).toBeBusy();
  expect(later()).toBeNull();
  await pressBack();
  expect(title()).toBe("Downloading 42%");
});
