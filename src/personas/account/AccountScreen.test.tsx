import { fireEvent, render, screen } from "@testing-library/react-native";
import { fetchMe, patchMe } from "../../services/account/account-client";
import { startServer } from "../../services/testing";
import { button, pass, press, pressBack } from "../../ui/testing";
import { AccountScreen } from "./AccountScreen";

const ME = "/api/v1/me";
const CHECK = "/api/v1/me/username-available";

const open = (initial?: "known") => {
  const { session, controls } = startServer();
  const callbacks = { onBack: jest.fn(), onSaved: jest.fn() };
  const start = async (plan?: () => void) => {
    const { user = null } = await fetchMe(session);
    plan?.();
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
  expect(screen.getByLabelText("Username")).toHaveProp("value", "Asha. K9");
  expect(screen.getByText(/underscores: @ashak9\.$/)).toBeOnTheScreen();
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

test("a profile is saved also where the server tells no more than the credits", async () => {
  const { controls, start, onSaved } = open("known");
  const short = { path: ME, method: "GET", body: { credits_remaining: 5 }, times: 9 };
  await start(() => controls.answerNext(short));
  await pass(320);
  type("Description", "Rivers");
  await press("Save profile");
  expect(onSaved).toHaveBeenCalledWith(expect.objectContaining({ bio: "Rivers" }));
});

test("a handle that nobody can have, or somebody has, can't be saved", async () => {
  const { start, checks } = open("known");
  await start();
  await pass(320);
  const before = checks();
  for (const handle of ["1a", "आशा"]) {
    type("Username", handle);
    await pass(400);
    expect(screen.getByText(/^Use 3 to 20 letters/)).toBeOnTheScreen();
    expect(button("Save profile")).toBeDisabled();
    type("Username", "");
    await pass(400);
    expect(screen.queryByText(/^Use 3 to 20 letters/)).toBeNull();
  }
  expect(checks()).toBe(before);

  type("Username", "zoya_in_transit");
  await pass(400);
  expect(screen.getByText(/taken/)).toBeOnTheScreen();
  expect(button("Save profile")).toBeDisabled();
});

test("a handle from before today's rules stays until its user types another", async () => {
  const { controls, start } = open();
  const user = { id: "asha", username: "Asha.Menon", display_name: "Asha", bio: "" };
  controls.answerNext({ path: ME, method: "GET", body: { user }, times: 9 });
  controls.answerNext({ path: ME, method: "PATCH", body: { user }, times: 2 });
  await start();
  await pass(320);
  expect(screen.getByText("@Asha.Menon")).toBeOnTheScreen();
  type("Display name", "Asha the First");
  await press("Save profile");
  type("Username", "Asha.Meno");
  await pass(400);
  await press("Save profile");
  const sent = controls.requests().filter(({ method }) => method === "PATCH");
  expect(sent.map(({ body }) => body)).toMatchObject([
    { username: "Asha.Menon", display_name: "Asha the First" },
    { username: "ashameno" },
  ]);
});

test("an account that couldn't be loaded can't be edited until it has come", async () => {
  const { controls, start } = open();
  const user = await start(() =>
    controls.answerNext({ path: ME, status: 503, body: { detail: "Resting" } }),
  );
  await pass();
  expect(screen.getByRole("alert")).toHaveTextContent("Resting");
  expect(screen.queryByLabelText("Display name")).toBeNull();
  await press("Try again");
  expect(screen.getByLabelText("Display name")).toHaveProp("value", user?.display_name);
});

test("the whole profile is sent, and a name that was changed elsewhere stays", async () => {
  const { session, controls, start, onSaved } = open("known");
  const user = await start();
  await pass(400);
  type("Description", "Rivers");
  await patchMe(session, { display_name: "Asha the First" });
  await press("Save profile");
  const sent = controls.requests().filter(({ method }) => method === "PATCH");
  expect(sent.at(-1)?.body).toEqual({
    username: user?.username,
    display_name: "Asha the First",
    bio: "Rivers",
  });
  expect(onSaved).toHaveBeenCalledWith(
    expect.objectContaining({ display_name: "Asha the First", bio: "Rivers" }),
  );
});

test("what was typed is there at the next opening, whatever took the page's place", async () => {
  const { start } = open();
  await start();
  await pass();
  type("Description", "Rivers");
  screen.unmount();
  await start();
  expect(screen.getByLabelText("Description")).toHaveProp("value", "Rivers");
});

test.each([
  ["the page's", () => press("Back")],
  ["the phone's", pressBack],
])("%s back button leaves without saving", async (_, goBack) => {
  const { controls, start, onBack } = open();
  const user = await start();
  await pass();
  type("Username", "half_typed");
  await goBack();
  expect(onBack).toHaveBeenCalledTimes(1);
  screen.unmount();
  await start();
  expect(screen.getByLabelText("Username")).toHaveProp("value", user?.username);
  type("Description", "Rivers");
  await press("Save profile");
  const sent = controls.requests().filter(({ method }) => method === "PATCH");
  expect(sent.map(({ body }) => body)).toEqual([
    { username: user?.username, display_name: user?.display_name, bio: "Rivers" },
  ]);
});

test("of a bio that was changed on another phone too, the one that is saved here stays", async () => {
  const { session, start } = open("known");
  await start();
  await pass();
  type("Description", "Rivers and ink");
  await patchMe(session, { bio: "Mountains" });
  await press("Save profile");
  expect((await fetchMe(session)).user?.bio).toBe("Rivers and ink");
});

test("a save that fails after Back says so when the page is opened again", async () => {
  const { controls, start, onBack } = open("known");
  await start();
  type("Display name", "Asha the First");
  controls.answerNext({
    path: ME,
    method: "PATCH",
    status: 409,
    body: { detail: "Try another name." },
    delayMs: 200,
  });
  await press("Save profile");
  await press("Back");
  expect(onBack).toHaveBeenCalledTimes(1);
  screen.unmount();
  await pass(300);
  await start();
  expect(screen.getByRole("alert")).toHaveTextContent("Try another name.");
  expect(screen.getByLabelText("Display name")).toHaveProp("value", "Asha the First");
  await press("Save profile");
  expect(screen.queryByRole("alert")).toBeNull();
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
