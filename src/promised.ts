/**
 * What the app promises to those who build on it, and doesn't call itself yet. Nothing imports this file:
 * it is for whoever looks for dead code. A name may go once nobody counts on it, not for want of a caller.
 * The same holds for the screens and components that only the preview shows.
 */

export { regenerateCreatorPack } from "./analyzer/analyses-client";
export { roomOpenAppLink } from "./app/links/app-links";
export { zoneTabFromOpenUrl } from "./app/links/link-opens";
export { savedFromLine } from "./app/shares/source-label";
export { flushPendingFinds } from "./app/shares/upload-shares";
export { battleMono, camBorder } from "./battlezone/battles/battle-look";
export {
  countdownSentence,
  fighterLine,
  fightOffersLeave,
  watchingLabel,
} from "./battlezone/core/battle-copy";
export { lengthMinutes } from "./battlezone/core/fight-length";
export { subscribeFightMedia } from "./battlezone/core/fight-media";
export { toggleReaction } from "./battlezone/core/reactions";
export { useBoard } from "./battlezone/core/stage-kit/stage";
export {
  FACE_BLINK_HTML,
  FACE_LAUGH_HTML,
  FACE_LOOK_HTML,
  FACE_WIDE_HTML,
} from "./battlezone/detect/face/face-page";
export { WIDE_BAR } from "./battlezone/detect/face/wide-step";
export { hipLevel, kneeLine, kneeWidth } from "./battlezone/detect/form/stance-checks";
export { GAUGE_PAINT_MS, holdGauges } from "./battlezone/detect/gauge/gauge-hold";
export { steadyLevel } from "./battlezone/detect/gauge/gauge-levels";
export { LEAN_SHIFT } from "./battlezone/detect/gestures/lean-step";
export {
  CALL_LIB,
  GESTURE_LIB,
  HANDS_LIB,
  LEAN_LIB,
  STATUE_LIB,
} from "./battlezone/detect/gestures/page-scripts";
export { postedLabel } from "./battlezone/fighters/community/posted-label";
export { FighterMark } from "./battlezone/profile/booking/FighterPair";
export { lineAtPoint } from "./curatorix/detail/line-at-point";
export { analysisFingerprint } from "./curatorix/detail/reanalysis-watch";
export { createShelf } from "./curatorix/library/shelves-client";
export { defaultGrantsBody, defaultGrantsTitle } from "./onboarding/access/grants-page-words";
export {
  accessibilityGrantedFrom,
  REQUIRED_CONTINUE_GRANTS,
  requiredGrantsOnPage,
} from "./onboarding/access/required-grants";
export { keyboardChatWash, resolveKeyboardLook } from "./onboarding/keyboard-picture/keyboard-look";
export { fallbackApiBaseUrl } from "./onboarding/login/api-base-url";
export {
  loginBadgeShadow,
  loginCardShadow,
  loginDarkBtnShadow,
  loginLook,
  loginMeshStyle,
} from "./onboarding/login/login-look";
export { resolveSetupLook, setupLook } from "./onboarding/setup-look";
export { personalityLook } from "./personas/contact/personality-look";
export { fetchVoiceStatus } from "./personas/voice/voice-client";
export { ProfilePersonaScreen } from "./personas/you/YouScreen";
export { frameScript, frameTapReady, subscribeLiveFrames } from "./platform/battlezone/frame-tap";
export { unbanRoomMember } from "./rooms/details/room-members-client";
export { DEFAULT_MAINTENANCE } from "./services/configuration/app-config-record";
export {
  readCachedAppConfigVersion,
  writeCachedAppConfig,
} from "./services/configuration/app-config-refresh";
export { fetchLaunchConfig } from "./services/configuration/config-client";
export {
  HOME_SECTION_IDS,
  isHomeSectionId,
  placeAlsoWriteUnderVoice,
} from "./services/configuration/home-sections";
export {
  DEFAULT_USER_CONFIG,
  sharedConfigToUserPrefs,
} from "./services/configuration/user-config-record";
export {
  applyUserConfigEnvelope,
  applyUserConfigToSharedStorage,
  readCachedUserConfigVersion,
  writeCachedUserConfigVersion,
} from "./services/configuration/user-config-refresh";
export { isStoredFindId } from "./services/find-media/picture-sources";
export { publishFind, unpublishFind, updateFindTags } from "./services/finds/finds-client";
export { readFriendSettings } from "./services/friends/friends-client";
export { suggestNeedsAccessibility } from "./services/grants/grants";
export { AUTH_FETCH_TIMEOUT_MS, FETCH_TIMEOUT_MS } from "./services/http/fetch-with-timeout";
export { onboardContactPersona } from "./services/persona/persona-client";
export { isContactPersonaComplete } from "./services/persona/persona-rules";
export { addRoomCollection } from "./services/rooms/room-collections-client";
export { roomInviteAppLink } from "./services/rooms/room-invite";
export { deleteRoomComment, deleteRoomPost } from "./services/rooms/room-posts-client";
export { discoverRooms } from "./services/rooms/rooms-client";
export { APP_APPEARANCE } from "./services/shared-store/appearance";
export { writeSuggestScanLimit } from "./services/shared-store/shared-store";
export { fetchBrandTools } from "./services/writing/suggest-client";
export { patchThread } from "./services/writing/threads-client";
export { WRITER_SUGGESTION_FALLBACK } from "./services/writing/writer-catalog";
export {
  saveWriterSuggestions,
  writeTranslateLanguages,
  writeWriterSuggestions,
} from "./services/writing/writer-list-sync";
export { listFromUnknown, normalizeWriterSuggestions } from "./services/writing/writer-lists";
export { useBoardPanel } from "./ui/board/BoardPanel";
export { boardTheme, boardThemes } from "./ui/board/board-theme";
export { backDiscOn } from "./ui/look/back-disc";
export { clayPressScale } from "./ui/look/clay";
export { defaultScheme } from "./ui/look/color-schemes";
export { homeMeshStyle } from "./ui/look/home-look";
export { elevation, shadows } from "./ui/look/shadows";
export { shellPageStyle } from "./ui/look/shell-canvas";
export { appFont } from "./ui/look/typefaces";
export { typeSize, typeWeight } from "./ui/look/typography";
export { dateFromClock, shortClock } from "./words/local-instant";
export { formatLocalRange } from "./words/locale-time";
export { rewriteChoiceIdsMatchCatalog } from "./writer/choice/style-choices";
export { WRITER_MODES } from "./writer/exchange/mode-copy";
export { roomSuggestIdentity } from "./writer/suggest/suggest-calls";
