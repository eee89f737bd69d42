import { UnbuiltPart } from "../../core/home/UnbuiltPart";
import type { OpenedCommunity } from "./use-community";

export interface FighterCommunityProps extends OpenedCommunity {
  /** The user is a verified fighter: they challenge others, and don't follow them. */
  isFighter: boolean;
  onBack: () => void;
}

/** Who has gathered around a fighter, and what is said there. */
export const FighterCommunityScreen = ({ community, onBack }: FighterCommunityProps) => (
  <UnbuiltPart name={community.name} onClose={onBack} />
);
