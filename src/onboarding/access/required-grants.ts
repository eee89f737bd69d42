import type { GrantKind } from "../../services/grants/grants";

/** Without these a setup page can't be continued. */
export const REQUIRED_CONTINUE_GRANTS: readonly GrantKind[] = ["fullAccess"];

/** What a setup page knows of its grants: true or "granted", or anything else. */
type GrantStates = Partial<Record<GrantKind, boolean | string>>;

const isGranted = (kind: GrantKind, states: GrantStates) =>
  states[kind] === true || states[kind] === "granted";

export const requiredGrantsOnPage = (kinds: readonly GrantKind[]) =>
  kinds.filter((kind) => REQUIRED_CONTINUE_GRANTS.includes(kind));

export const requiredGrantsSatisfied = (kinds: readonly GrantKind[], states: GrantStates) =>
  requiredGrantsOnPage(kinds).every((kind) => isGranted(kind, states));

export const accessibilityGrantedFrom = (states: GrantStates) => isGranted("accessibility", states);
