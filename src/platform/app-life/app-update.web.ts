import { createRemembered } from "../remembered";
import { askSystem } from "../system";
import { wait } from "../wait";
import { coverApp } from "./app-state";

export const installedBuild = createRemembered("installed-build", {
  versionCode: 1,
  versionName: "1.0.0",
});

export const installedVersionName = () => installedBuild.get().versionName;
export const installedVersionCode = () => installedBuild.get().versionCode;

const STEP_MS = 120;

/** There is no package to fetch: only the time passes. */
export async function downloadPackage(
  _build: object,
  onProgress: (percent: number) => void,
): Promise<string> {
  for (let percent = 0; percent <= 100; percent += 4) {
    onProgress(percent);
    await wait(STEP_MS);
    if (!navigator.onLine) throw new Error("The connection is lost");
  }
  return "update.apk";
}

export async function installPackage(_path: string): Promise<void> {
  coverApp("installer", true);
  void askForInstallation().finally(() => coverApp("installer", false));
}

async function askForInstallation(): Promise<void> {
  const button = await askSystem({
    title: "KIRU ZOLT",
    message: "Do you want to update this app?",
    buttons: ["Update", "Cancel"],
  });
  if (button !== 0) return;
  const { versionCode, versionName } = await (await fetch("/download/version.json")).json();
  installedBuild.set({ versionCode, versionName });
  window.location.reload();
}
