const { format } = require("node:util");

// Whoever complains in a test has found a fault, in the app or in the test. A test that provokes a
// complaint expects it by a spy.
const complaints = [];
for (const kind of ["error", "warn"]) {
  console[kind] = function complain(...words) {
    const complaint = new Error(format(...words));
    Error.captureStackTrace(complaint, complain);
    complaints.push(complaint);
  };
}
function failByComplaints() {
  const [first] = complaints.splice(0);
  if (first) throw first;
}
afterEach(failByComplaints);
// Some come only as the last screen goes.
afterAll(failByComplaints);

// What the app would do seconds later, like asking once more, keeps no worker whose tests are over.
const { setTimeout } = globalThis;
globalThis.setTimeout = (...timer) => setTimeout(...timer).unref();

// What the phone's engine finds by `matchAll` has no named groups.
const { matchAll } = String.prototype;
String.prototype.matchAll = function* (pattern) {
  for (const found of matchAll.call(this, pattern)) {
    found.groups = undefined;
    yield found;
  }
};

// Days and times read as in American English, whatever the machine's language.
const { DateTimeFormat } = Intl;
Intl.DateTimeFormat = function inEnglish(locale = "en-US", options) {
  return new DateTimeFormat(locale, options);
};

// The preset's views lack the commands by which a pressed control draws its ripple.
const views = jest.requireMock("react-native/Libraries/Components/View/ViewNativeComponent");
views.Commands = { hotspotUpdate: jest.fn(), setPressed: jest.fn() };

// Nothing is laid out in a test, but whoever measures a view waits for an answer.
jest
  .requireActual("@react-native/jest-preset/jest/MockNativeMethods")
  .default.measureInWindow.mockImplementation((answer) => answer(0, 0, 0, 0));

jest.mock("react-native-safe-area-context", () => {
  const safeArea = jest.requireActual("react-native-safe-area-context/jest/mock").default;
  // The app fills the window, as on a phone.
  Object.assign(safeArea.initialWindowMetrics.frame, { width: 750, height: 1334 });
  return safeArea;
});

// Tests hold whichever settings a company gives its builds. Addresses may end with a "/" there.
jest.mock("./build-settings.json", () => ({
  ...jest.requireActual("./build-settings.json"),
  publicOrigin: "https://kiru-zolt.example/",
  legacyApiUrls: ["http://203.0.113.20/"],
  liveVoiceOrigin: "https://generativelanguage.googleapis.com/",
  firebaseProjectId: "kirutype",
  posthogApiKey: "",
  sentryDsn: "",
  sentryEnvironment: "production",
  tutorialClipUrl: "https://www.youtube.com/watch?v=aqz-KE-bpKQ",
}));

// The phone's own views are drawn as elements of their names, and its files live in memory.
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
jest.mock("react-native-video", () => "Video");
jest.mock("@react-native-clipboard/clipboard", () =>
  jest.requireActual("@react-native-clipboard/clipboard/jest/clipboard-mock"),
);
jest.mock("@dr.pogodin/react-native-fs", () => {
  const files = new Map();
  return {
    DocumentDirectoryPath: "/documents",
    exists: async (path) => files.has(path),
    readFile: async (path) => files.get(path),
    writeFile: async (path, text) => {
      files.set(path, text);
    },
  };
});

jest.mock("@react-native-google-signin/google-signin", () => ({
  GoogleSignin: {
    configure: jest.fn(),
    hasPlayServices: jest.fn(async () => true),
    signIn: jest.fn(async () => ({ type: "cancelled", data: null })),
    signOut: jest.fn(async () => null),
    revokeAccess: jest.fn(async () => null),
  },
  statusCodes: { SIGN_IN_CANCELLED: "12501", PLAY_SERVICES_NOT_AVAILABLE: "2" },
}));

jest.mock("@react-native-firebase/auth", () => ({
  getAuth: jest.fn(() => ({ currentUser: null })),
  getIdToken: jest.fn(async (user) => user.idToken),
  onAuthStateChanged: jest.fn(() => () => {}),
  signInWithPhoneNumber: jest.fn(),
  signOut: jest.fn(async () => {}),
}));

// A build without the maker's settings, which can't be reached.
jest.mock("@react-native-firebase/messaging", () => ({
  getMessaging: () => {
    throw new Error("No Firebase app");
  },
}));

jest.mock("@sentry/react-native", () => ({
  init: jest.fn(),
  mobileReplayIntegration: jest.fn(() => "replay"),
  consoleLoggingIntegration: jest.fn(() => "console"),
  wrap: jest.fn((Root) => Root),
}));
