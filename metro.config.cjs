const { getDefaultConfig } = require("@react-native/metro-config");
const { createSentryMetroSerializer } = require("@sentry/react-native/metro");

const config = getDefaultConfig(__dirname);

module.exports = {
  ...config,
  // By the id that this gives a build, crash reports find its source map.
  serializer: { ...config.serializer, customSerializer: createSentryMetroSerializer() },
};
