import { useBattles } from "../../battlezone/core/clients/use-battles";
import { useFighterList } from "../../battlezone/core/clients/use-fighter-list";
import type { Session } from "../../services/http/session";
import { useOpening } from "../../services/server-data/use-opening";
import { battleMark, fightersMark } from "./marks";
import { NotchedRail } from "./NotchedRail";
import { SectionHead } from "./SectionHead";
import { fightCard, fighterCard, openFights, otherFighters } from "./zone-cards";

interface HomeZoneRailProps extends Session {
  onOpenZoneList: (list: "fights" | "fighters") => void;
  onOpenFight?: (battleId: string) => void;
  onOpenFighter?: (userId: string) => void;
}

/** The fights of Vazuva Vive that are open, or else its fighters. */
export function HomeZoneRail(props: HomeZoneRailProps) {
  const { onOpenZoneList, onOpenFight, onOpenFighter, ...session } = props;
  const listFights = () => onOpenZoneList("fights");
  const listFighters = () => onOpenZoneList("fighters");
  const { isOpening, battles, fighters } = useZone(session);
  const fights = openFights(battles);
  if (fights.length > 0) {
    return (
      <NotchedRail
        title="Battlezone"
        lede="Recently active fights."
        mark={battleMark}
        actionLabel="All"
        onAction={listFights}
        items={fights.map((fight) => ({
          ...fightCard(fight),
          onPress: onOpenFight ? () => onOpenFight(fight.id) : listFights,
        }))}
      />
    );
  }

  // Open fights need no fighters beside them, but fighters must not stand in for fights to come.
  if (isOpening) return null;
  const others = otherFighters(fighters);
  const head = {
    title: "Fighters",
    lede: "Recently active fighters.",
    mark: fightersMark,
    actionLabel: "All",
    onAction: listFighters,
  };
  if (others.length === 0) return <SectionHead {...head} />;
  return (
    <NotchedRail
      {...head}
      items={others.map((fighter) => ({
        ...fighterCard(fighter),
        onPress: onOpenFighter ? () => onOpenFighter(fighter.user_id) : listFighters,
      }))}
    />
  );
}

/** A list that can't be had counts as empty, or as it was when it last came. */
function useZone(session: Session) {
  const battles = useBattles(session);
  const fighters = useFighterList(session);
  return {
    isOpening: useOpening(battles.isFirstLoad || fighters.isFirstLoad),
    battles: battles.answer ?? [],
    fighters: fighters.answer ?? [],
  };
}
