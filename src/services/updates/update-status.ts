/** Keeps those up to date who didn't get the app from the app store. */

import { onReturn } from "../../platform/app-life/app-return";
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
  | { kind: "available"; whatsNew: string; forceUpdate: false; snoozed: boolean }
  | { kind: "downloading"; progress: number; forceUpdate: boolean; whatsNew: string }
  | { kind: "error"; message: string };

const status = createStore<UpdateStatus>({ kind: "idle" });

/** The build that waits for the user's answer. */
let offered: Build | null = null;
/** Put off until the user asks for a check, or can't go on without the new build. */
let isSnoozed = false;
/** A check that the user didn't ask for tells of a newer build, and of nothing else. */
let isSilent = true;

export const getUpdateStatus = status.get;

/** Tells the listener the status now and after every change; the answer stops it. */
export function subscribeUpdateStatus(listener: (status: UpdateStatus) => void): () => void {
  listener(status.get());
  return status.subscribe(() => listener(status.get()));
}

export const isUpdatePromptVisible = (shown = status.get()) =>
  shown.kind === "downloading" || (shown.kind === "available" && !shown.snoozed);

/** @param remind offers a build again that was put off */
export async function checkForUpdate({ silent = true, remind = false } = {}): Promise<void> {
  if (isPlayStoreBuild()) return;
  isSilent = silent;
  if (!silent || remind) isSnoozed = false;
  if (!offered && !isDownloading()) status.set({ kind: "checking" });
  try {
    const newest = await fetchNewestBuild();
    if (isDownloading()) return;
    if (newest.versionCode <= installedVersionCode()) {
      isSnoozed = false;
      settle({ kind: "current" });
    } else if (newest.forceUpdate) await update(newest);
    else offer(newest);
  } catch (error) {
    fail(error);
  }
}

export function acceptUpdate(): void {
  if (offered) update(offered).catch(fail);
}

/** Puts the offer off; it can still be accepted. */
export function dismissUpdate(): void {
  isSnoozed = true;
  if (offered) offer(offered);
  else status.set({ kind: "idle" });
}

const isDownloading = () => status.get().kind === "downloading";

function offer(build: Build): void {
  offered = build;
  const { whatsNew } = build;
  status.set({ kind: "available", whatsNew, forceUpdate: false, snoozed: isSnoozed });
}

async function update({ apkUrl, whatsNew, forceUpdate }: Build): Promise<void> {
  offered = null;
  isSnoozed = false;
  const show = (percent: number) => {
    const progress = Math.trunc(Math.min(Math.max(percent || 0, 0), 100));
    status.set({ kind: "downloading", progress, forceUpdate, whatsNew });
  };
  show(0);
  const path = await downloadPackage(apkUrl, show);
  show(100);
  await installPackage(path);
  offerAgainOnReturn();
}

/** An update ends the app: whoever comes back to it has left the system's installer without one. */
function offerAgainOnReturn(): void {
  const stop = onReturn(() => {
    stop();
    status.set({ kind: "idle" });
    void checkForUpdate();
  });
}

function fail(error: unknown): void {
  settle({ kind: "error", message: failureText(error, "update failed") });
}

/** Nothing is on offer any more; a silent check doesn't say why. */
function settle(outcome: UpdateStatus): void {
  offered = null;
  status.set(isSilent ? { kind: "idle" } : outcome);
}
