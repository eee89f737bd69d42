import { fireEvent, render, screen } from "@testing-library/react-native";
import { fetchMe } from "../../services/account/account-client";
import { startServer } from "../../services/testing";
import { button, pass, press } from "../../ui/testing";
import { AccountScreen } from "./AccountScreen";

const ME = "/api/v1/me";
const CHECK = "/api/v1/me/username-available";

const open = (initial?: "known") => {
  const { session, controls } = startServer();
  const callbacks = { onBack: jest.fn(), onSaved: jest.fn() };
  const start = async () => {
    const { user = null } = await fetchMe(session);
    render(<AccountScreen {...session} {...callbacks} initial={initial ? user : null} />);
    return user;
  };
  const checks = () => controls.requests().filter(({ path }) => path === CHECK).length;
  return { session, controls, start, checks, ...callbacks };
};

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(field), text);

test("a handle is cleaned, checked once typing rests, and saved with the other fields", async () => {
  const { session, start, checks, onSaved } = open("known");
  await start();
  await pass(320);
  const before = checks();

  type("Username", "Asha. K");
  await pass(300);
  type("Username", "Asha. K9");
  expect(screen.getByLabelText("Username")).toHaveProp("value", "ashak9");
  await pass(320);
  expect(checks()).toBe(before + 1);
  expect(screen.getByText("@ashak9 is yours.")).toBeOnTheScreen();

  type("Description", " Rivers ");
  await press("Save profile");
  expect(onSaved).toHaveBeenCalledWith(
    expect.objectContaining({ username: "ashak9", bio: "Rivers" }),
  );
  expect((await fetchMe(session)).user?.bio).toBe("Rivers");
});

test("a handle that nobody can have, or somebody has, can't be saved", async () => {
  const { start, checks } = open("known");
  await start();
  await pass(320);
  const before = checks();
  type("Username", "1a");
  await pass(400);
  expect(screen.getByText(/^Use 3 to 20 letters/)).toBeOnTheScreen();
  expect(button("Save profile")).toBeDisabled();
  expect(checks()).toBe(before);

  type("Username", "zoya_in_transit");
  await pass(400);
  expect(screen.getByText(/taken/)).toBeOnTheScreen();
  expect(button("Save profile")).toBeDisabled();
});

test("what the user never saw is not overwritten", async () => {
  const { start, onSaved } = open();
  const user = await start();
  type("Username", "asha_new");
  await pass(400);
  await press("Save profile");
  expect(onSaved).toHaveBeenCalledWith(
    expect.objectContaining({ display_name: user?.display_name, bio: user?.bio }),
  );
});

test("a save that fails keeps what was typed", async () => {
  const { controls, start, onSaved } = open("known");
  await start();
  type("Display name", "Asha the First");
  controls.answerNext({
    path: ME,
    method: "PATCH",
    status: 409,
    body: { detail: "Try another name." },
  });
  await press("Save profile");
  expect(screen.getByRole("alert")).toHaveTextContent("Try another name.");
  expect(screen.getByLabelText("Display name")).toHaveProp("value", "Asha the First");

  jest.mocked(fetch).mockRejectedValueOnce(new TypeError("Network request failed"));
  await press("Save profile");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not save your profile.");
  expect(onSaved).not.toHaveBeenCalled();

  await press("Save profile");
  expect(onSaved).toHaveBeenCalled();
});

test("what is typed during a save stays, to be saved next", async () => {
  const { session, controls, start, onSaved } = open("known");
  await start();
  type("Display name", "Asha the First");
  controls.answerNext({ path: ME, method: "PATCH", delayMs: 500 });
  await press("Save profile");
  type("Description", "Rivers");
  await pass(600);
  expect(onSaved).not.toHaveBeenCalled();
  expect(screen.getByLabelText("Description")).toHaveProp("value", "Rivers");

  await press("Save profile");
  expect(onSaved).toHaveBeenCalled();
  expect((await fetchMe(session)).user).toMatchObject({
    display_name: "Asha the First",
    bio: "Rivers",
  });
});
