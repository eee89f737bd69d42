/**
 * What the app keeps for itself: members of "settings_json", as a host app may refuse keys that the keyboard has no
 * use for.
 */
export const OWN_KEYS = {
  accountId: "app_account_id",
  leftKeys: "app_left_keys",
  leftShares: "app_left_shares",
  sharesSentSince: "app_shares_sent_since",
  settledFinds: "app_settled_finds",
  editedTexts: "app_edited_texts",
  choicesJson: "app_choices_json",
  placeAgreed: "app_place_agreed",
  textsAgreed: "app_texts_agreed",
  calendarAgreed: "app_calendar_agreed",
  roomsLayout: "app_rooms_layout",
  noticesRefusedAt: "app_notices_refused_at",
} as const;

export type OwnKey = (typeof OWN_KEYS)[keyof typeof OWN_KEYS];
