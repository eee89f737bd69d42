import { useEffect, useEffectEvent } from "react";
import { hasPendingGrantGuides } from "../../onboarding/startup-grants";
import { openAccessibilityPage } from "../../services/grants/grants";
import { useSaves } from "../../services/use-saves";
import { useGranted } from "../use-granted";
import { missingGrants, SETTINGS_GRANTS } from "./remaining-grants";
import { settleGrant } from "./settle-grant";

interface SettingsGrantsOptions {
  /** Whether the keyboard is to read chats, as the store says. */
  capturesChats: boolean;
  onTogglePeek: (on: boolean) => void;
  /** Leads to the pages that explain the larger grants. */
  onResumeSetup: () => void;
}

/** What the keyboard may do, as the phone says, and the ways to change it. */
export function useSettingsGrants({
  capturesChats,
  onTogglePeek,
  onResumeSetup,
}: SettingsGrantsOptions) {
  const { granted, setGranted, check } = useGranted(SETTINGS_GRANTS);
  const { saving, save } = useSaves();

  // The service can only be switched off in the phone's settings: the keyboard's store follows.
  const stopReading = useEffectEvent(() => onTogglePeek(false));
  useEffect(() => {
    if (granted?.accessibility === false && capturesChats) stopReading();
  }, [granted, capturesChats]);

  const missing = granted ? missingGrants(granted) : [];

  const askForAll = async () => {
    if (await hasPendingGrantGuides().catch(() => false)) {
      onResumeSetup();
      return;
    }
    for (const kind of missing) {
      const isOn = await settleGrant(kind);
      setGranted((before) => ({ ...before, [kind]: isOn }));
      if (kind === "accessibility" && isOn) onTogglePeek(true);
    }
  };

  return {
    /** Before that, nothing can be said of the grants. */
    isChecked: granted !== undefined,
    isSmartSuggestOn: granted?.accessibility === true,
    missing,
    isLeaving: saving.includes("leave"),
    isAskingAll: saving.includes("all"),
    openSmartSuggest: () => save("leave", "", () => openAccessibilityPage().finally(check)),
    // What couldn't be asked for is still on the list.
    grantAll: () => save("all", "", () => askForAll().finally(check)),
  };
}
