/*
 * Gives the shared HeaderRow the board's inks and page colour, which stand after the props and so
 * win over them.
 */
import { type HeaderProps, HeaderRow } from "../HeaderRow";
import { useBoard } from "./board-theme";

export function BoardHeader(props: HeaderProps) {
  const board = useBoard();
  return (
    <HeaderRow
      {...props}
      inks={{ title: board.ink, rule: board.ink, signature: board.muted, edge: board.line }}
      style={{ backgroundColor: board.page }}
    />
  );
}
