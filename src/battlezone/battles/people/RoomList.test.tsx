import { fireEvent, render, screen } from "@testing-library/react-native";
import { button, pass, press, tap } from "../../../ui/testing";
import type { PrivateZone, ZonePerson } from "../../core/clients/zones-client";
import { RoomList } from "./RoomList";

const onGrant = jest.fn();
const onYourMic = jest.fn();
beforeEach(() => jest.clearAllMocks());

const person = (name: string, roles: Partial<ZonePerson> = {}): ZonePerson => ({
  user_id: name,
  display_name: name,
  identity: `${name}'s phone`,
  avatar_url: "",
  is_host: false,
  is_speaker: false,
  is_you: false,
  ...roles,
});

const list = (
  people: ZonePerson[],
  { isHost = false, ...props }: Partial<Parameters<typeof RoomList>[0]> & { isHost?: boolean } = {},
) => (
  <RoomList
    zone={{ people, you_are_host: isHost } as PrivateZone}
    isBusy={false}
    isYourMicOn={false}
    canSwitchMic={false}
    openMics={new Set()}
    onYourMic={onYourMic}
    onGrant={onGrant}
    {...props}
  />
);
const faces = () => screen.getAllByLabelText(/^[\w ]+, /).map((face) => face.props["aria-label"]);
const buttons = () =>
  screen.queryAllByRole("button").map((found) => found.props.accessibilityLabel);

function scrollTo(toEnd: number) {
  fireEvent.scroll(screen.getAllByLabelText(/, Listener$/)[0], {
    nativeEvent: {
      contentOffset: { y: 1000 - toEnd },
      contentSize: { height: 1420 },
      layoutMeasurement: { height: 420 },
    },
  });
}

test("each arrival at the end brings twenty more, until somebody comes or goes", () => {
  const people = Array.from({ length: 45 }, (_, place) => person(`Guest ${place}`));
  const view = render(list(people));
  expect(faces()).toHaveLength(20);
  scrollTo(49);
  expect(faces()).toHaveLength(20);
  for (const toEnd of [48, 20, 0]) scrollTo(toEnd);
  expect(faces()).toHaveLength(40);
  scrollTo(300);
  scrollTo(0);
  expect(faces()).toHaveLength(45);

  view.rerender(list([...people]));
  expect(faces()).toHaveLength(45);
  view.rerender(list([...people, person("Late")]));
  expect(faces()).toHaveLength(20);
  scrollTo(0);
  expect(faces()).toHaveLength(40);
});

const [ben, cara] = [person("Ben"), person("Cara", { is_speaker: true })];
const [dan, you] = [person("Dan", { is_host: true }), person("Asha", { is_you: true })];

test("a host gives roles to those who lack them, but not to who has just moved", async () => {
  const host = { ...you, is_host: true, is_speaker: true };
  const view = render(list([ben, cara, dan, host], { isHost: true }));
  expect(faces()).toEqual(["Dan, Host", "Asha, Host, speaker", "Cara, Speaker", "Ben, Listener"]);
  expect(buttons()).toEqual(["Make Cara a host", "Give Ben the mic", "Make Ben a host"]);
  await press("Give Ben the mic");
  await press("Make Cara a host");
  expect(onGrant.mock.calls).toEqual([
    ["speaker", ben],
    ["host", cara],
  ]);

  view.rerender(list([ben, { ...cara, is_host: true }, dan, host], { isHost: true }));
  tap(button("Give Ben the mic"));
  expect(onGrant).toHaveBeenCalledTimes(2);
  await pass(500);
  view.rerender(list([ben, { ...cara, is_host: true }, dan, host], { isHost: true, isBusy: true }));
  expect(button("Give Ben the mic")).toBeDisabled();
  expect(button("Make Ben a host")).toBeDisabled();
});

test("others switch nothing but their own microphone, and only if they may", async () => {
  const view = render(list([ben, cara, dan, you]));
  expect(buttons()).toEqual([]);
  view.rerender(list([ben, cara, dan, you], { canSwitchMic: true }));
  await press("Turn your mic on");
  expect(onYourMic).toHaveBeenCalledTimes(1);
  view.rerender(list([ben, cara, dan, you], { canSwitchMic: true, isYourMicOn: true }));
  expect(buttons()).toEqual(["Turn your mic off"]);
});
