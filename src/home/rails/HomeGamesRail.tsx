/*
 * Turns the table of practice games into cards, whose words and press both depend on whether a
 * game can be tried at once.
 */
import { gamesMark } from "./marks";
import { NotchedRail } from "./NotchedRail";
import { PRACTICE_GAMES } from "./practice-games";

interface HomeGamesRailProps {
  onOpenPublic: () => void;
  onOpenPrivate?: () => void;
  /** Tries a game right away; without it the cards lead to where it is played. */
  onTryGame?: (gameId: string) => void;
}

/**
 * Without `onTryGame`, a "Public" card calls `onOpenPublic` and the others `onOpenPrivate`; if
 * that is missing too, the card is disabled.
 */
export const HomeGamesRail = ({ onOpenPublic, onOpenPrivate, onTryGame }: HomeGamesRailProps) => (
  <NotchedRail
    title="Practice zone"
    lede="Public fights and private challenges."
    mark={gamesMark}
    items={PRACTICE_GAMES.map((game) => ({
      ...game,
      accessibilityLabel: onTryGame ? `Try ${game.label}` : `${game.label}, ${game.tag} zone`,
      onPress: onTryGame
        ? () => onTryGame(game.id)
        : game.tag === "Public"
          ? onOpenPublic
          : onOpenPrivate,
    }))}
  />
);
