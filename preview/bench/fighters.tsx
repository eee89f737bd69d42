import { use } from "react";
import { VerifiedFighterScreen } from "../../src/battlezone/fighters/VerifiedFighterScreen";
import type { Session } from "../../src/services/http/session";
import type { BenchParts } from "./bench-part";

async function loadStaffKey(): Promise<string> {
  return (await (await fetch("/local/staff-key")).json()).staff_key;
}
let staffKey: Promise<string> | undefined;

function StaffFighters({ session }: { session: Session }) {
  staffKey ??= loadStaffKey();
  const onClose = () => window.history.back();
  return <VerifiedFighterScreen {...session} opsKey={use(staffKey)} onClose={onClose} />;
}

export const fighterParts: BenchParts = { "Fighters, as the staff sees them": StaffFighters };
