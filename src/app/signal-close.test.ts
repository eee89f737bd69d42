import { DeviceEventEmitter } from "react-native";
import { cleanLeave, installSignalClose } from "./signal-close";

const { default: PhoneSocket } = jest.requireActual<{ default: typeof WebSocket }>(
  "react-native/Libraries/WebSocket/WebSocket",
);

/** A connection of the phone, through a patched class, and what its handlers hear. */
function connect() {
  class Connection extends PhoneSocket {}
  installSignalClose(Connection);
  const socket = new Connection("wss://kiru.example");
  const heard: unknown[] = [];
  socket.onerror = () => heard.push("error");
  socket.onclose = ({ code, reason }) => heard.push([code, reason]);
  return { socket, heard };
}

/** The phone tells every socket, and each picks its own events by its number. */
let sockets = 0;
const lose = () =>
  DeviceEventEmitter.emit("websocketFailed", { id: sockets++, message: "Software caused abort" });

test("a connection that the app has closed ends well, and without an error", () => {
  const { socket, heard } = connect();
  socket.close();
  lose();
  expect(heard).toEqual([[1000, "Software caused abort"]]);
});

test("a connection that is lost says so", () => {
  const { heard } = connect();
  lose();
  expect(heard).toEqual(["error", [1006, "Software caused abort"]]);
});

test("a handler can be taken away", () => {
  const { socket, heard } = connect();
  socket.onclose = null;
  lose();
  expect(heard).toEqual(["error"]);
});

test.each([
  [
    { code: 4001, reason: "full", wasClean: true },
    { code: 4001, reason: "full", wasClean: true },
  ],
  [{ code: 1000 }, { code: 1000 }],
  [
    { code: 1006, reason: "gone" },
    { code: 1000, reason: "gone", wasClean: true },
  ],
  [{ code: 1006 }, { code: 1000, reason: "", wasClean: true }],
])("once the app has closed a connection, the end %j is heard as %j", (event, heard) => {
  expect(cleanLeave(event)).toEqual(heard);
});
