import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AppState, Image } from "react-native";
import { tellLineBack } from "../../platform/app-life/line";
import { FindMediaProvider } from "./FindMediaProvider";
import { ResourceThumb } from "./ResourceThumb";

const findId = "0b5b7e0a-1c2d-4e3f-8a9b-0c1d2e3f4a5b";
const picture = () => screen.UNSAFE_queryByType(Image)?.props.source[0];
const fail = () => fireEvent(screen.UNSAFE_getByType(Image), "error");

test("a picture comes from the user's server, else from its own site, else a letter for the time being", async () => {
  const listen = jest.spyOn(AppState, "addEventListener");
  const onEmpty = jest.fn();
  render(
    <FindMediaProvider apiBaseUrl="https://kiru.example/" deviceKey="k">
      <ResourceThumb
        findId={findId}
        remoteUrl="https://i.ytimg.com/a.jpg"
        mark="T"
        onEmpty={onEmpty}
      />
    </FindMediaProvider>,
  );
  expect(picture()).toEqual({
    uri: `https://kiru.example/api/v1/finds/${findId}/thumbnail`,
    headers: { Authorization: "Bearer k" },
  });
  fail();
  expect(picture()).toMatchObject({
    uri: "https://i.ytimg.com/a.jpg",
    headers: { Referer: "https://www.youtube.com/" },
  });
  expect(onEmpty).not.toHaveBeenCalled();
  fail();
  expect(screen.getByText("T")).toBeOnTheScreen();
  expect(onEmpty).toHaveBeenCalledTimes(1);
  act(() => listen.mock.lastCall?.[1]("active"));
  expect(picture()).toHaveProperty("headers.Authorization");
  fail();
  fail();
  act(() => tellLineBack());
  expect(picture()).toHaveProperty("headers.Authorization");
});

test("without a session the server isn't asked", () => {
  render(<ResourceThumb findId={findId} remoteUrl="https://cdn.example/a.jpg" />);
  expect(picture()).toEqual({ uri: "https://cdn.example/a.jpg", headers: undefined });
});

test("other records say where their picture is, and a sample has none on the server", () => {
  const view = render(
    <FindMediaProvider apiBaseUrl="https://kiru.example" deviceKey="k">
      <ResourceThumb findId="f-sample" proxyPath="/api/v1/analyzer/7/thumbnail" />
    </FindMediaProvider>,
  );
  expect(picture()).toMatchObject({ uri: "https://kiru.example/api/v1/analyzer/7/thumbnail" });
  view.rerender(
    <FindMediaProvider apiBaseUrl="https://kiru.example" deviceKey="k">
      <ResourceThumb findId="f-sample" omitEmpty />
    </FindMediaProvider>,
  );
  expect(screen.toJSON()).toBeNull();
});
