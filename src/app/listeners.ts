/** What runs beside the screens for as long as the shell shows. */

import { onReturn } from "../platform/app-life/app-return";
import { installedVersionName } from "../platform/app-life/app-update";
import { askLineBy } from "../platform/app-life/line";
import { initialLink, onLink } from "../platform/app-life/links";
import { onNewChance } from "../platform/app-life/new-chance";
import { keyboardHeight } from "../platform/keyboard";
import { isPlayStoreBuild } from "../platform/keyboard-side/app-config";
import { onNativeEvent } from "../platform/keyboard-side/native-events";
import type { ChatCaptureResult } from "../platform/keyboard-side/native-events.types";
import { type Stop, together } from "../platform/stop";
import { tellLeftKeys } from "../services/account/left-keys";
import { refreshUserConfig } from "../services/configuration/user-config-refresh";
import { keepTexts } from "../services/finds/find-texts";
import { onSessionEnd } from "../services/http/ended-sessions";
import { settleChoices } from "../services/shared-store/choices";
import type { SharedConfig } from "../services/shared-store/shared-config";
import { subscribeChatCapture } from "../services/shared-store/shared-store";
import { checkForUpdate, getUpdateStatus } from "../services/updates/update-status";
import { syncSuggestPlace } from "../services/writing/suggest-place";
import { hearBack } from "../ui/hardware-back";
import { isServerThere, renewAppConfig } from "./app-config";
import { follow } from "./follow";
import { followChoices } from "./follow-choices";
import { followLink, openFriend, openZone } from "./follow-link";
import { followLab } from "./lab/follow-lab";
import { isUiLab } from "./lab/ui-lab";
import { openRoom, replayParked, showLanding } from "./open-requests";
import { onFriendPushOpen, onRoomPushOpen, onZonePushOpen } from "./push/notice-opens";
import { leaveRoomPush, registerRoomPush } from "./push/room-push";
import { followTappedNotices } from "./push/tapped-notices";
import { leaveSession, welcome } from "./session";
import { resumeSetup } from "./setup";
import { onLanding } from "./shares/share-drain";
import { navigate, type Shell, sessionOf } from "./shell";
import { back } from "./shell-state";
import { captureAppOpen } from "./telemetry/analytics";
import { mustUpdate } from "./update/must-update";

export function startListeners(shell: Shell): Stop {
  const { config, navigation, ready } = shell;
  void tellLeftKeys();
  return together([
    subscribeChatCapture((captured) => shell.config.change(readCapture(captured))),
    onSessionEnd((session) => leaveSession(shell, session, session.isRefused)),
    onLanding(({ landing, isUpdate }) => showLanding(shell, landing, isUpdate)),
    followChoices(shell),
    follow(config, sessionKey, () => whileSignedIn(shell)),
    askLineBy(() => isServerThere(shell)),
    follow(
      config,
      ({ auth_device_key }) => auth_device_key,
      () => void replayParked(shell),
    ),
    follow(
      navigation,
      ({ overlay }) => overlay.kind,
      () => void replayParked(shell),
    ),
    follow(
      ready,
      (isReady) => isReady,
      (isReady) => (isReady ? whenReady(shell) : undefined),
    ),
    followLinks(shell),
    onRoomPushOpen((roomId) => openRoom(shell, roomId)),
    onZonePushOpen((open) => openZone(shell, open)),
    onFriendPushOpen((open) => openFriend(shell, open)),
    hearBack(() => goBack(shell)),
    followLab(shell),
    // The phone doesn't tell of a keyboard that goes down with the app, whose script may see another start.
    () => keyboardHeight.set(0),
  ]);
}

/** Changes with each sign-in and sign-out. */
const sessionKey = ({ api_base_url, auth_device_key }: SharedConfig) =>
  `${api_base_url} ${auth_device_key}`;

function whileSignedIn(shell: Shell): Stop | undefined {
  const session = sessionOf(shell.config.get());
  if (!session) return;
  const drain = () => void shell.drainShares();

  void welcome(session);
  if (!isUiLab()) registerRoomPush(session).catch(() => {});
  drain();
  void settleChoices(session);
  void syncSuggestPlace();
  return together([
    followTappedNotices(),
    keepTexts(session),
    onNewChance(drain),
    onNativeEvent("KiruShare", drain),
    onReturn(captureAppOpen),
    onNewChance(() => {
      void refreshUserConfig(session);
      // The user may have picked something on the keyboard.
      void settleChoices(session);
    }),
    onReturn(syncSuggestPlace),
  ]);
}

/** Links that come before the first screen is chosen wait for it, behind the one that started the app. */
function followLinks(shell: Shell): Stop {
  const waiting: string[] = [];
  const followWaiting = () => {
    if (!shell.ready.get()) return;
    for (const link of waiting.splice(0)) followLink(shell, link);
  };
  initialLink().then(
    (link) => {
      if (link) waiting.unshift(link);
      followWaiting();
    },
    () => {},
  );
  return together([
    onLink((link) => {
      waiting.push(link);
      followWaiting();
    }),
    shell.ready.subscribe(followWaiting),
  ]);
}

/** What must not run before the first screen is chosen. */
function whenReady(shell: Shell): Stop {
  const stops = [
    follow(
      shell.config,
      ({ api_base_url }) => api_base_url,
      () => void renewAppConfig(shell),
    ),
    // Also for who had logged out when the app ended.
    follow(
      shell.config,
      ({ auth_device_key }) => auth_device_key !== "",
      (isSomebodyIn) => (isSomebodyIn ? undefined : leaveRoomPush()),
    ),
    onNewChance(() => {
      void renewAppConfig(shell);
      void resumeSetup(shell);
    }),
  ];
  if (!isPlayStoreBuild()) stops.push(keepUpdated(shell));
  return together(stops);
}

/**
 * Looks for a newer build, but leaves alone who is getting it, and who has put it off and can go on
 * without.
 */
function keepUpdated({ appConfig }: Shell): Stop {
  // The app can start several times while its script lives, and each start offers what was put off.
  checkForUpdate({ remind: true });
  return onReturn(() => {
    const status = getUpdateStatus();
    const isBlocked = mustUpdate(installedVersionName(), appConfig.get().data.min_app_version);
    const isPutOff = status.kind === "available" && status.snoozed && !isBlocked;
    if (status.kind !== "downloading" && !isPutOff) checkForUpdate({ remind: isBlocked });
  });
}

/** An empty text says nothing new. */
function readCapture(captured: ChatCaptureResult): Partial<SharedConfig> {
  const texts = {
    last_chat_snapshot: captured.snapshot_json,
    last_chat_capture_status: captured.status,
    last_chat_capture_summary: captured.summary,
    last_chat_capture_at: captured.at,
    last_chat_capture_trigger: captured.trigger,
  };
  return Object.fromEntries(Object.entries(texts).filter(([, text]) => text));
}

/** Screens that know a better way back are asked before the shell. */
function goBack(shell: Shell): boolean {
  const { state, handled } = back(shell.navigation.get());
  if (!handled) return false;
  navigate(shell, () => state);
  return true;
}
