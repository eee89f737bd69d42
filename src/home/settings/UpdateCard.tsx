/*
 * One button that shows how the update stands and starts a check. The status lives in a store
 * outside React, so the outcome of a press comes back through the subscription and not from the
 * call.
 */
import { useSyncExternalStore } from "react";
import {
  checkForUpdate,
  getUpdateStatus,
  subscribeUpdateStatus,
  type UpdateStatus,
} from "../../services/updates/update-status";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { RowFace } from "./RowFace";
import { settingsStyles } from "./settings-look";

/** Looks for a newer build; one that is found is offered over the page. */
export function UpdateCard() {
  // React compares snapshots by identity: `getUpdateStatus` has to return the same object until
  // something changes, or the card would render without end.
  const status = useSyncExternalStore(subscribeUpdateStatus, getUpdateStatus);
  return (
    <CalmButton
      aria-label="Check for app update"
      aria-valuetext={status.kind === "idle" ? undefined : statusLine(status)}
      aria-busy={status.kind === "checking" || status.kind === "downloading"}
      onPress={() => checkForUpdate({ silent: false })}
      style={settingsStyles.card}
    >
      <RowFace mark="↓" title="App update" hint={statusLine(status)}>
        <LineIcon path={icons.chevron} size={18} color={homeOnGlow.muted} />
      </RowFace>
    </CalmButton>
  );
}

/**
 * Each kind returns, so there is no default: under strict checks a new kind without a case fails
 * to compile.
 */
function statusLine(status: UpdateStatus): string {
  switch (status.kind) {
    case "checking":
      return "Checking";
    case "downloading":
      return `Downloading ${status.progress}%`;
    case "current":
      return "You're on this build";
    case "error":
      return "Couldn't check. Try again.";
    case "available":
      // A snoozed build is still on offer, only in quieter words.
      return status.snoozed ? "Update waiting" : "New build ready";
    case "idle":
      return "Check for a new build";
  }
}
