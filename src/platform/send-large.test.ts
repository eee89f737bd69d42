import { sendLarge } from "./send-large";

/** The phone's own request, without its native side. */
const { default: PhoneRequest } = jest.requireActual(
  "react-native/Libraries/Network/XMLHttpRequest",
);

// The phone has another event for a server that is out of reach for its time limit.
test.each([false, true])(
  "an upload fails when no way leads to the server (late: %p)",
  async (isLate) => {
    const request = new PhoneRequest();
    globalThis.XMLHttpRequest = jest.fn(() => request) as never;
    const upload = { address: "https://a.example", headers: {}, timeoutMs: 1000, onProgress() {} };
    const reply = sendLarge("a photo", upload);
    request.__didCreateRequest(1);
    request.__didCompleteResponse(1, "Connect timed out", isLate);
    await expect(reply).rejects.toMatchObject({ reason: "network" });
  },
);
