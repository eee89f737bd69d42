import { render, screen } from "@testing-library/react-native";
import { startServer } from "../../../services/testing";
import { button, pass, press, pressBack, tap } from "../../../ui/testing";
import { type Battle, joinBattle } from "../../core/clients/battles-client";
import { BattleHereScreen } from "./BattleHereScreen";

const { session, controls } = startServer();
const grant = jest.fn();
const onClose = jest.fn();

const person = (name: string, roles: Partial<Battle["people"][0]> = {}) => ({
  user_id: name,
  display_name: name,
  identity: name,
  is_host: false,
  is_speaker: false,
  is_you: false,
  ...roles,
});
const here = (battle: Battle, busyKey = "") => (
  <BattleHereScreen battle={battle} grants={{ busyKey, error: "", grant }} onClose={onClose} />
);
const rows = () => screen.getAllByLabelText(/^\w+, /).map((row) => row.props["aria-label"]);

test("people stand by their roles, which a host gives one at a time", async () => {
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 600 });
  const joined = await joinBattle(session, id);
  const you = person("Asha", { is_you: true, is_host: true, is_speaker: true });
  const [ben, cara] = [person("Ben"), person("Cara")];
  const battle = { ...joined, people: [ben, cara, person("Dan", { is_speaker: true }), you] };
  const view = render(here(battle));
  await pass(500);
  expect(rows()).toEqual([
    "Asha, Host, speaker",
    "Dan, Speaker",
    "Ben, Listening",
    "Cara, Listening",
  ]);
  expect(screen.queryByRole("button", { name: /Make Asha|Make Dan a speaker/ })).toBeNull();

  await press("Make Ben a host");
  expect(grant).toHaveBeenCalledWith("host", expect.objectContaining({ user_id: "Ben" }));
  view.rerender(here(battle, "host:Ben"));
  expect(button("Make Cara a host")).toBeDisabled();
  // Ben moves up, and Cara's button comes under the finger.
  const people = [{ ...ben, is_host: true }, ...battle.people.slice(1)];
  view.rerender(here({ ...battle, people }));
  tap(button("Make Cara a host"));
  expect(grant).toHaveBeenCalledTimes(1);
  await press("Make Cara a host");
  expect(grant).toHaveBeenCalledTimes(2);

  view.rerender(here({ ...battle, you_are_host: false }));
  expect(screen.queryByRole("button", { name: /^Make/ })).toBeNull();
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);
});
