const phone = require("@react-native/jest-preset");

// Only types and imports are rewritten: the walks hand functions over to the browser as they are.
const onNode = {
  testEnvironment: "node",
  transform: {
    "^.+\\.tsx?$": [
      "babel-jest",
      {
        configFile: false,
        plugins: [
          "@babel/plugin-transform-typescript",
          "@babel/plugin-transform-dynamic-import",
          "@babel/plugin-transform-modules-commonjs",
        ],
      },
    ],
  },
};

// Dates read alike on every machine; here clocks change on 29 March and 25 October 2026.
process.env.TZ = "Europe/London";

// React's build for production can't be tested, and a shell can ask for it.
process.env.NODE_ENV = "test";

module.exports = {
  // On a new machine a test's first lines wait until every module of a screen has been compiled.
  testTimeout: 30_000,
  // Each file leaves memory behind, and a worker that holds much of it takes so long to end that it counts
  // as hung.
  workerIdleMemoryLimit: "300MB",
  projects: [
    {
      ...phone,
      displayName: "app",
      setupFilesAfterEnv: ["<rootDir>/jest.setup.cjs"],
      haste: { ...phone.haste, defaultPlatform: "android" },
      // Packages of the phone come untranslated.
      transformIgnorePatterns: ["node_modules/(?!@react-native/|(@[^/]+/)?react-native)"],
      testMatch: ["<rootDir>/src/**/*.test.{ts,tsx}"],
    },
    { ...onNode, displayName: "server", testMatch: ["<rootDir>/server/**/*.test.ts"] },
    // Walks need the builds: `npm test` makes them first.
    {
      ...onNode,
      displayName: "walks",
      testEnvironment: "<rootDir>/e2e/phone/environment.mjs",
      setupFilesAfterEnv: ["<rootDir>/e2e/time-limit.ts"],
      testMatch: ["<rootDir>/e2e/**/*.test.ts"],
    },
  ],
};
