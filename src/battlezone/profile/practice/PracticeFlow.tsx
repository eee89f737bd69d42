import type { Session } from "../../../services/http/session";
import { UnbuiltPart } from "../../core/home/UnbuiltPart";
import type { PracticeKind } from "../../core/practice-client";
import { practiceTitle } from "../../core/practice-rules";

export interface PracticeFlowProps {
  session: Session;
  /** Begins at once; without it the user picks a lift. */
  kind?: PracticeKind;
  onClose: () => void;
}

/** Games before the camera, played alone. */
export const PracticeFlow = ({ kind, onClose }: PracticeFlowProps) => (
  <UnbuiltPart name={kind ? practiceTitle(kind) : "Practice zone"} onClose={onClose} />
);
