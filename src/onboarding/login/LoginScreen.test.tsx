/*
 * Drives the whole login screen as a user does, by labels, button names and the phone's back
 * button, with a server started for the test and a mocked phone sign-in. Each test opens the
 * screen through one helper, and those that ask for a code first set what the mocked send resolves
 * to. Timers are faked, so a countdown moves only when a test moves the clock.
 */
import { getAuth, onAuthStateChanged, signInWithPhoneNumber } from "@react-native-firebase/auth";
import { act, fireEvent, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { BackHandler } from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { firebasePasswordAuth } from "../../services/account/identity-client";
import { holdCalls, startServer } from "../../services/testing";
import { button, pass, press, pressBack } from "../../ui/testing";
import { LoginScreen } from "./LoginScreen";

/**
 * This changes only the type; the imported function has to be a mock already.
 */
const sendCode = jest.mocked(signInWithPhoneNumber);

/** The phone's kit, which knows one code. */
function expectCode(right: string, idToken: string) {
  // A mock, so that a test can compare the codes that were tried.
  const confirm = jest.fn(async (code: string) => {
    if (code === right) return { user: { idToken } };
    throw Object.assign(new Error("No"), { code: "auth/invalid-verification-code" });
  });
  // The reset also forgets the calls of earlier tests, which would otherwise show up where a test
  // lists the numbers that were sent to.
  sendCode.mockReset().mockResolvedValue({ confirm } as never);
  return confirm;
}

/**
 * With the extras the screen starts at the number form; without them it starts at the landing
 * page, where a way to sign in has to be chosen first.
 */
function open(showDevExtras = false) {
  startServer();
  fakeKeyboardSide();
  const onLoggedIn = jest.fn();
  render(<LoginScreen initialBaseUrl="" onLoggedIn={onLoggedIn} showDevExtras={showDevExtras} />);
  // A page that has just come takes no touches.
  act(() => jest.advanceTimersByTime(300));
  return onLoggedIn;
}

const title = (name: string) => screen.getByRole("heading", { name });

test("a refused password leaves the fields, and its error until the next try", async () => {
  const onLoggedIn = open();
  await press("Continue with email");
  expect(title("Sign in with email")).toBeOnTheScreen();
  // Two spaces are no address, so the button stays disabled though both fields hold text. The
  // address typed later is added behind them, which is why the field then shows spaces and address
  // together.
  await userEvent.type(screen.getByLabelText("Email"), "  ");
  await userEvent.type(screen.getByLabelText("Password"), "wrong");
  expect(button("Sign in")).toBeDisabled();
  await userEvent.type(screen.getByLabelText("Email"), "asha@kiru.example");
  await press("Sign in");
  expect(await screen.findByRole("alert")).toHaveTextContent(
    "That email or password is wrong. Check both and try again.",
  );

  // Going back changes only the stage and its direction, so the error and the typed text stay in
  // the store.
  await pressBack();
  expect(title("KIRU ZOLT")).toBeOnTheScreen();
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  await press("Continue with email");
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getByLabelText("Email")).toHaveDisplayValue("  asha@kiru.example");

  // Typing adds to what is there, so the refused password has to be cleared first.
  await userEvent.clear(screen.getByLabelText("Password"));
  expect(button("Sign in")).toBeDisabled();
  await userEvent.type(screen.getByLabelText("Password"), "monsoon");
  await press("Sign in");
  expect(onLoggedIn).toHaveBeenCalledTimes(1);
});

test("a sign-in whose page has gone is finished by the next page", async () => {
  open();
  await press("Continue with email");
  await userEvent.type(screen.getByLabelText("Email"), "asha@kiru.example");
  await userEvent.type(screen.getByLabelText("Password"), "monsoon");
  // Holds the server's answer back until letGo runs, so that the page can go while the sign-in is
  // still on its way.
  const letGo = holdCalls("POST", "/api/v1/auth/firebase");
  await press("Sign in");
  // Unmounting marks the store as closed, so the session that arrives afterwards is kept for a
  // later page instead of being entered here.
  screen.unmount();
  letGo();
  await pass();

  const onLoggedIn = jest.fn();
  // The new page picks up the kept session by itself; no button is pressed.
  render(<LoginScreen initialBaseUrl="" onLoggedIn={onLoggedIn} />);
  await waitFor(() => expect(onLoggedIn).toHaveBeenCalledTimes(1));
});

test("a number gets a code, and another one after half a minute", async () => {
  open(true);
  expectCode("123456", "");
  // This is nine digits and a hyphen, one digit short of a complete number; the 4 typed next makes
  // it ten.
  await userEvent.type(screen.getByLabelText("Phone number"), "98450-1123");
  expect(button("Get OTP")).toBeDisabled();
  await userEvent.type(screen.getByLabelText("Phone number"), "4");
  await press("Get OTP");
  expect(title("Enter verification pin")).toBeOnTheScreen();
  expect(screen.getByText("Didn't get it? Resend code in 0:30")).toBeOnTheScreen();
  expect(button("Resend via SMS")).toBeDisabled();

  // Goes second by second, so that the screen can follow its countdown.
  for (let second = 0; second < 30; second++) await pass(1000);
  expect(screen.getByText("Didn't get it? Resend when you're ready")).toBeOnTheScreen();
  await press("Resend via SMS");
  expect(screen.getByText("Didn't get it? Resend code in 0:30")).toBeOnTheScreen();
  // Both sends carry the country code and the digits joined, without the typed hyphen.
  expect(sendCode.mock.calls.map(([, number]) => number)).toEqual([
    "+919845011234",
    "+919845011234",
  ]);

  // The second send began a wait of its own, and 31 steps go past its 30 seconds.
  for (let second = 0; second < 31; second++) await pass(1000);
  expect(button("Resend via SMS")).toBeEnabled();
});

test("a code that is sent slowly doesn't call back who has gone back to the number", async () => {
  open(true);
  expectCode("123456", "");
  await userEvent.type(screen.getByLabelText("Phone number"), "9845011234");
  await press("Get OTP");
  for (let second = 0; second < 30; second++) await pass(1000);
  // Gets replaced by the resolve of the promise below, which lets the test choose the moment at
  // which the code counts as sent.
  let sent = (_: never) => {};
  sendCode.mockReturnValueOnce(
    new Promise((resolve) => {
      sent = resolve;
    }),
  );
  await press("Resend via SMS");
  // Leaves the code stage while the send is still pending; its late success must not bring that
  // stage back.
  await pressBack();
  await act(async () => sent({} as never));
  expect(screen.getByLabelText("Phone number")).toBeOnTheScreen();
});

test("who has got the code on this phone is in without typing it, as the phone has used it up", async () => {
  const onLoggedIn = open(true);
  // The sign-in goes through to the server here, so it needs a token from there rather than an
  // empty one.
  const idToken = await firebasePasswordAuth("asha@kiru.example", "monsoon", "signIn");
  const auth = { currentUser: null as { idToken: string } | null };
  // Only the next call of getAuth gets this object. The test holds on to it, so it can put a user
  // in later.
  jest.mocked(getAuth).mockReturnValueOnce(auth as never);
  expectCode("used up", "");
  await userEvent.type(screen.getByLabelText("Phone number"), "9845011234");
  await press("Get OTP");

  auth.currentUser = { idToken };
  // Takes the listener that was registered last; calling it plays the phone reporting a user whom
  // it has signed in without a typed code.
  const [, hear] = jest.mocked(onAuthStateChanged).mock.lastCall as unknown as [
    unknown,
    (user: unknown) => void,
  ];
  await act(async () => hear(auth.currentUser));
  await waitFor(() => expect(onLoggedIn).toHaveBeenCalledTimes(1));
});

test("without the developers' extras the number form offers Google and the way back", async () => {
  open(true);
  expect(screen.queryByRole("button", { name: "Back to sign in" })).toBeNull();
  // A rerender keeps the store, so the number form stays although the extras are now off. A newly
  // mounted screen without them would start at the landing page.
  screen.rerender(<LoginScreen initialBaseUrl="" onLoggedIn={jest.fn()} />);
  expect(button("Continue with Google")).toBeEnabled();
  expect(screen.queryByLabelText("API base URL")).toBeNull();
  await press("Back to sign in");
  expect(title("KIRU ZOLT")).toBeOnTheScreen();
});

test("a wrong code can be corrected, and the right one signs in once", async () => {
  const onLoggedIn = open(true);
  const idToken = await firebasePasswordAuth("asha@kiru.example", "monsoon", "signIn");
  const confirm = expectCode("123456", idToken);
  await userEvent.type(screen.getByLabelText("Phone number"), "9845011234");
  await press("Get OTP");

  const code = screen.getByLabelText("One-time code");
  // The sixth digit sets off the check, so no button is pressed.
  await userEvent.type(code, "123457");
  expect(screen.getByRole("alert")).toHaveTextContent(/^That code is wrong or expired\./);
  expect(screen.getByText("6 / 6 entered")).toBeOnTheScreen();

  // Going down to five digits and up again makes a new try; the same six digits coming twice must
  // not make another.
  fireEvent.changeText(code, "12345");
  fireEvent.changeText(code, "123456");
  fireEvent.changeText(code, "123456");
  await waitFor(() => expect(onLoggedIn).toHaveBeenCalled());
  fireEvent.changeText(code, "123456");
  // Four changes ended at six digits, yet only two codes were tried: the wrong one, and the right
  // one once.
  expect(confirm.mock.calls).toEqual([["123457"], ["123456"]]);
});

test("the back button drops a code but keeps the number, and then is the shell's", async () => {
  // Keeps the app from being left and records the attempt, which shows that the screen has passed
  // the press on.
  const leave = jest.spyOn(BackHandler, "exitApp").mockImplementation(() => {});
  open(true);
  expectCode("123456", "");
  await userEvent.type(screen.getByLabelText("Phone number"), "9845011234");
  await press("Get OTP");
  await userEvent.type(screen.getByLabelText("One-time code"), "12");

  await pressBack();
  expect(screen.getByLabelText("Phone number")).toHaveDisplayValue("9845011234");
  expect(leave).not.toHaveBeenCalled();
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);

  // A new send starts with an empty code; the two digits from before are gone.
  await press("Get OTP");
  expect(screen.getByText("0 / 6 entered")).toBeOnTheScreen();
});
