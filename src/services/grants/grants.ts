import {
  openAppDetails,
  openInputMethodSettings,
} from "../../platform/keyboard-side/settings-pages";
import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import {
  getSharedItem,
  isCustomImeEnabled,
  isCustomImeSelected,
  openAccessibilitySettings,
  prepareGrantReturn,
  showInputMethodPicker,
} from "../../platform/keyboard-side/shared-storage";
import { askAnew, askPermission, hasPermission } from "../../platform/permissions";
import type { RequestAnswer } from "../../platform/permissions.types";
import { whoIsIn } from "../account/signed-in";
import { syncSuggestPlace } from "../writing/suggest-place";
import { askAccessibilityConsent } from "./accessibility-consent";
import { hasAgreed, keepConsent, maySend } from "./consents";

const CHECKS = {
  mic: () => hasPermission("microphone"),
  location: () => maySend("place"),
  /** The keyboard is one of the phone's keyboards. */
  enableIme: isCustomImeEnabled,
  /** The keyboard is the one in use. */
  defaultIme: isCustomImeSelected,
  /** The keyboard's service reads the visible chat. */
  accessibility: () => maySend("chats"),
  /** The keyboard may fetch and paste suggestions. */
  fullAccess: async () => (await getSharedItem(SHARED_KEYS.fullAccessEnabled)) === "true",
};

/** What the user lets the keyboard and the app do. */
export type GrantKind = keyof typeof CHECKS;

export const ALL_GRANT_KINDS = Object.keys(CHECKS) as GrantKind[];

/** Whether something is granted now; asks nobody. What is no grant is never given. */
export const checkGrant = async (kind: GrantKind): Promise<boolean> =>
  Object.hasOwn(CHECKS, kind) && CHECKS[kind]();

/** The same of several. What can't be looked up stays out: that is no "no". */
export async function checkGrants<Kind extends GrantKind>(
  kinds: readonly Kind[],
): Promise<Partial<Record<Kind, boolean>>> {
  const granted: Partial<Record<Kind, boolean>> = {};
  const look = async (kind: Kind) => {
    granted[kind] = await checkGrant(kind);
  };
  await Promise.allSettled(kinds.map(look));
  return granted;
}

const LOCATION_RATIONALE = {
  title: "location",
  message:
    "KIRU uses your approximate area for nearby answers, like restaurants, and when a reply depends on where you are.",
  buttonPositive: "allow",
  buttonNegative: "not now",
};

/**
 * Asks the user for a grant. Where that takes a page of the phone's settings, the answer is of the
 * moment when the page opens: check again when the app is back in front.
 */
export async function requestGrant(kind: GrantKind): Promise<boolean> {
  switch (kind) {
    case "mic":
      return orInSettings(await askPermission("microphone"));
    case "location": {
      const answer = await askLocation();
      // Who allows it in the settings does so for themselves.
      if (answer === "not_asked") await keepConsent(await whoIsIn(), "place", true);
      return orInSettings(answer);
    }
    case "accessibility":
      return (await askAccessibilityConsent()) && enableChatCapture();
    case "defaultIme":
      await openImePicker();
      break;
    case "enableIme":
    case "fullAccess":
      await openImeSettings();
  }
  return checkGrant(kind);
}

/** After two refusals Android never asks again, and a press would do nothing. */
async function orInSettings(answer: RequestAnswer): Promise<boolean> {
  if (answer === "not_asked") await openAppDetails();
  return answer === "granted";
}

/** Asks for the location, and no more: for those who come to it on the way to something else. */
export async function askLocation(): Promise<RequestAnswer> {
  const session = await whoIsIn();
  // Android asks nothing once somebody has allowed it, who may have been another user of the phone.
  const isOthers = (await hasPermission("location")) && !(await hasAgreed("place"));
  const answer = await (isOthers ? askAnew : askPermission)("location", LOCATION_RATIONALE);
  await keepConsent(session, "place", answer === "granted");
  void syncSuggestPlace();
  return answer;
}

/** Only a keyboard that is enabled can be picked. */
async function openImePicker(): Promise<void> {
  if (!(await isCustomImeEnabled())) return openImeSettings();
  prepareGrantReturn("defaultIme");
  await showInputMethodPicker();
}

/** Opens the phone's list of keyboards, or where it has none the app's own settings. */
export async function openImeSettings(): Promise<void> {
  prepareGrantReturn("enableIme");
  await openInputMethodSettings().catch(openAppDetails);
}

/** Takes the user, who has consented, to the switch of the service that reads the visible chat. */
export async function enableChatCapture(): Promise<boolean> {
  await keepConsent(await whoIsIn(), "chats", true);
  const isOn = () => checkGrant("accessibility").catch(() => false);
  // It may be on already, for whoever used the phone before.
  if (await isOn()) return true;
  await openAccessibilityPage();
  return isOn();
}

/** Opens the phone's switch of that service, or where there is no such page the app's own settings. */
export const openAccessibilityPage = () => openAccessibilitySettings().catch(openAppDetails);

export const suggestNeedsAccessibility = async () => !(await checkGrant("accessibility"));
