/** Keeps those up to date who didn't get the app from the app store. */

import { inFront, onReturn } from "../../platform/app-life/app-return";
import {
  downloadPackage,
  installedVersionCode,
  installPackage,
} from "../../platform/app-life/app-update";
import { isPlayStoreBuild } from "../../platform/keyboard-side/app-config";
import { createStore } from "../../platform/store";
import { failureText } from "../http/failure-text";
import { type Build, fetchNewestBuild } from "./newest-build";

export type UpdateStatus =
  | { kind: "idle" | "checking" | "current" }
  | {
      kind: "available";
      whatsNew: string;
      forceUpdate: false;
      snoozed: boolean;
      /** The user has tried to get it, in vain. */
      hasFailed: boolean;
    }
  | { kind: "downloading"; progress: number; forceUpdate: boolean; whatsNew: string }
  | { kind: "error"; message: string };

const status = createStore<UpdateStatus>({ kind: "idle" });

/** The build that waits for the user's answer. */
let offered: Build | null = null;
/** Put off until the user asks for a check, or can't go on without the new build. */
let isSnoozed = false;

export const getUpdateStatus = status.get;

/** Tells the listener the status now and after every change; the answer stops it. */
export function subscribeUpdateStatus(listener: (status: UpdateStatus) => void): () => void {
  listener(status.get());
  return status.subscribe(() => listener(status.get()));
}

export const isUpdatePromptVisible = (shown = status.get()) =>
  shown.kind === "downloading" || (shown.kind === "available" && !shown.snoozed);

/**
 * A check that the user didn't ask for is silent: it tells of a newer build, and of nothing else.
 * @param remind offers a build again that was put off
 */
export async function checkForUpdate({ silent = true, remind = false } = {}): Promise<void> {
  if (isPlayStoreBuild()) return;
  if (!silent || remind) isSnoozed = false;
  if (!offered && !isDownloading()) status.set({ kind: "checking" });
  const settle = (outcome: UpdateStatus) => {
    offered = null;
    status.set(silent ? { kind: "idle" } : outcome);
  };
  const fail = (error: unknown) =>
    settle({ kind: "error", message: failureText(error, "update failed") });
  try {
    const newer = await findNewerBuild();
    if (isDownloading()) return;
    if (newer?.forceUpdate) await update(newer).catch(fail);
    else if (newer) offer(newer);
    else {
      isSnoozed = false;
      settle({ kind: "current" });
    }
  } catch (error) {
    // The user may be reading the offer, or have taken it.
    if (!isDownloading() && !(silent && offered)) fail(error);
  }
}

async function findNewerBuild(): Promise<Build | null> {
  const newest = await fetchNewestBuild();
  return newest.versionCode > installedVersionCode() ? newest : null;
}

export function acceptUpdate(): void {
  const build = offered;
  if (build) update(build).catch(() => offer(build, true));
}

/** Puts the offer off; it can still be accepted. */
export function dismissUpdate(): void {
  isSnoozed = true;
  if (offered) offer(offered);
  else status.set({ kind: "idle" });
}

const isDownloading = () => status.get().kind === "downloading";

function offer(build: Build, hasFailed = false): void {
  offered = build;
  const { whatsNew } = build;
  status.set({ kind: "available", whatsNew, forceUpdate: false, snoozed: isSnoozed, hasFailed });
}

async function update(build: Build): Promise<void> {
  const { whatsNew, forceUpdate } = build;
  offered = null;
  isSnoozed = false;
  const show = (percent: number) => {
    const progress = Math.trunc(Math.min(Math.max(percent || 0, 0), 100));
    status.set({ kind: "downloading", progress, forceUpdate, whatsNew });
  };
  show(0);
  const path = await downloadPackage(build, show);
  show(100);
  // Who reads elsewhere meanwhile would see no installer, and be offered the build once more.
  await inFront();
  // The phone may never say that its installer has opened.
  const stopWaiting = offerAgainOnReturn();
  try {
    await installPackage(path);
  } catch (failure) {
    stopWaiting();
    throw failure;
  }
}

/** An update ends the app: whoever comes back to it has left the system's installer without one. */
function offerAgainOnReturn(): () => void {
  const stop = onReturn(() => {
    stop();
    status.set({ kind: "idle" });
    void checkForUpdate();
  });
  return stop;
}
