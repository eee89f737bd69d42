import type { Session } from "../services/http/session";

export interface AssistantScreenProps extends Session {
  onBack: () => void;
  /** Opens what an in-app link in a reply leads to. */
  onOpenSource: (link: string) => void;
}

/** A talk with the assistant, in tasks. */
export function AssistantScreen(_: AssistantScreenProps) {
  return null;
}
