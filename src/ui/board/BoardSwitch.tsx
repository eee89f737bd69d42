/*
 * Gives the shared PillSwitch the board's colours; the look follows the props and so can't be
 * overridden.
 */
import { PillSwitch, type SwitchProps } from "../PillSwitch";
import { boardOn, useBoard } from "./board-theme";

export function BoardSwitch(props: SwitchProps) {
  const board = useBoard();
  return (
    <PillSwitch
      {...props}
      look={{
        on: boardOn(board),
        off: { backgroundColor: board.page, borderColor: board.line },
        thumb: { backgroundColor: board.onAccent },
      }}
    />
  );
}
