// The preset's views lack the commands by which a pressed control draws its ripple.
const views = jest.requireMock("react-native/Libraries/Components/View/ViewNativeComponent");
views.Commands = { hotspotUpdate: jest.fn(), setPressed: jest.fn() };

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
