import type { FightNews } from "../use-fight-news";
import { FightNote } from "./FightNote";
import { ResultDialog } from "./ResultDialog";

/** For who is out of the zone by now: how their fight there has ended. */
export const FightEnd = ({ result, closeResult, end }: FightNews) => (
  <>
    {end && <FightNote about={end} />}
    <ResultDialog result={result} onClose={closeResult} />
  </>
);
