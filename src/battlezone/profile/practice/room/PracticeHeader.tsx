import { RoomMark } from "../../../core/look/RoomMark";
import { StageTop, stageTopRoom } from "../../../stages/StageTop";

interface PracticeHeaderProps {
  /** What is practised. */
  title: string;
  clock: string;
  isLeaving: boolean;
  onLeave: () => void;
}

/** Over the picture: the run's clock, and the way out. */
export const PracticeHeader = ({ clock, ...way }: PracticeHeaderProps) => (
  <StageTop
    leaveLabel="Leave practice"
    mark={<RoomMark label={clock} tone="live" />}
    style={stageTopRoom}
    {...way}
  />
);
