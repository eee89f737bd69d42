import { signInWithPhoneNumber } from "@react-native-firebase/auth";
import { act, fireEvent, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { BackHandler, DeviceEventEmitter } from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { firebasePasswordAuth } from "../../services/account/identity-client";
import { startServer } from "../../services/testing";
import { LoginScreen } from "./LoginScreen";

const sendCode = jest.mocked(signInWithPhoneNumber);

/** The phone's kit, which knows one code. */
function expectCode(right: string, idToken: string) {
  const confirm = jest.fn(async (code: string) => {
    if (code === right) return { user: { idToken } };
    throw Object.assign(new Error("No"), { code: "auth/invalid-verification-code" });
  });
  sendCode.mockReset().mockResolvedValue({ confirm } as never);
  return confirm;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open(showDevExtras = false) {
  startServer();
  fakeKeyboardSide();
  const onLoggedIn = jest.fn();
  render(<LoginScreen initialBaseUrl="" onLoggedIn={onLoggedIn} showDevExtras={showDevExtras} />);
  // A page that has just come takes no touches.
  act(() => jest.advanceTimersByTime(300));
  return { onLoggedIn, user: userEvent.setup({ advanceTimers: jest.advanceTimersByTime }) };
}

const button = (name: string) => screen.getByRole("button", { name });
const title = (name: string) => screen.getByRole("heading", { name });
const pressBack = () => act(async () => DeviceEventEmitter.emit("hardwareBackPress"));

test("a refused password leaves the fields, and its error until the next try", async () => {
  const { user, onLoggedIn } = open();
  await user.press(button("Continue with email"));
  expect(title("Sign in with email")).toBeOnTheScreen();
  await user.type(screen.getByLabelText("Email"), "  ");
  await user.type(screen.getByLabelText("Password"), "wrong");
  expect(button("Sign in")).toBeDisabled();
  await user.type(screen.getByLabelText("Email"), "asha@kiru.example");
  await user.press(button("Sign in"));
  expect(await screen.findByRole("alert")).toHaveTextContent("INVALID_LOGIN_CREDENTIALS");

  await pressBack();
  expect(title("KIRU ZOLT")).toBeOnTheScreen();
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  await user.press(button("Continue with email"));
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getByLabelText("Email")).toHaveDisplayValue("  asha@kiru.example");

  await user.clear(screen.getByLabelText("Password"));
  expect(button("Sign in")).toBeDisabled();
  await user.type(screen.getByLabelText("Password"), "monsoon");
  await user.press(button("Sign in"));
  expect(onLoggedIn).toHaveBeenCalledTimes(1);
});

test("a number gets a code, and another one after half a minute", async () => {
  const { user } = open(true);
  expectCode("123456", "");
  await user.type(screen.getByLabelText("Phone number"), "98450-1123");
  expect(button("Get OTP")).toBeDisabled();
  await user.type(screen.getByLabelText("Phone number"), "4");
  await user.press(button("Get OTP"));
  expect(title("Enter verification pin")).toBeOnTheScreen();
  expect(screen.getByText("Didn't get it? Resend code in 0:30")).toBeOnTheScreen();
  expect(button("Resend via SMS")).toBeDisabled();

  for (let second = 0; second < 30; second++) await act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText("Didn't get it? Resend when you're ready")).toBeOnTheScreen();
  await user.press(button("Resend via SMS"));
  expect(screen.getByText("Didn't get it? Resend code in 0:30")).toBeOnTheScreen();
  expect(sendCode.mock.calls.map(([, number]) => number)).toEqual([
    "+919845011234",
    "+919845011234",
  ]);
});

test("without the developers' extras the number form offers Google and the way back", async () => {
  const { user } = open(true);
  expect(screen.queryByRole("button", { name: "Back to sign in" })).toBeNull();
  screen.rerender(<LoginScreen initialBaseUrl="" onLoggedIn={jest.fn()} />);
  expect(button("Continue with Google")).toBeEnabled();
  expect(screen.queryByLabelText("API base URL")).toBeNull();
  await user.press(button("Back to sign in"));
  expect(title("KIRU ZOLT")).toBeOnTheScreen();
});

test("a wrong code can be corrected, and the right one signs in once", async () => {
  const { user, onLoggedIn } = open(true);
  const idToken = await firebasePasswordAuth("key", "asha@kiru.example", "monsoon", "signIn");
  const confirm = expectCode("123456", idToken);
  await user.type(screen.getByLabelText("Phone number"), "9845011234");
  await user.press(button("Get OTP"));

  const code = screen.getByLabelText("One-time code");
  await user.type(code, "123457");
  expect(screen.getByRole("alert")).toHaveTextContent(/^That code is wrong or expired\./);
  expect(screen.getByText("6 / 6 entered")).toBeOnTheScreen();

  fireEvent.changeText(code, "12345");
  fireEvent.changeText(code, "123456");
  fireEvent.changeText(code, "123456");
  await waitFor(() => expect(onLoggedIn).toHaveBeenCalled());
  fireEvent.changeText(code, "123456");
  expect(confirm.mock.calls).toEqual([["123457"], ["123456"]]);
});

test("the back button drops a code but keeps the number, and then is the shell's", async () => {
  const leave = jest.spyOn(BackHandler, "exitApp").mockImplementation(() => {});
  const { user } = open(true);
  expectCode("123456", "");
  await user.type(screen.getByLabelText("Phone number"), "9845011234");
  await user.press(button("Get OTP"));
  await user.type(screen.getByLabelText("One-time code"), "12");

  await pressBack();
  expect(screen.getByLabelText("Phone number")).toHaveDisplayValue("9845011234");
  expect(leave).not.toHaveBeenCalled();
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);

  await user.press(button("Get OTP"));
  expect(screen.getByText("0 / 6 entered")).toBeOnTheScreen();
});
