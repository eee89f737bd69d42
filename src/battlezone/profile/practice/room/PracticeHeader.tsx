import { RoomMark } from "../../../core/look/RoomMark";
import { StageTop, stageTopRoom } from "../../../stages/StageTop";

interface PracticeHeaderProps {
  clock: string;
  isLeaving: boolean;
  onLeave: () => void;
}

/** Over the picture: the run's clock, and the way out. */
export const PracticeHeader = ({ clock, ...way }: PracticeHeaderProps) => (
  <StageTop
    title="Practice zone"
    leaveLabel="Leave practice"
    mark={<RoomMark label={clock} tone="live" />}
    style={stageTopRoom}
    {...way}
  />
);
