module.exports = {
  presets: ["module:@react-native/babel-preset"],
  // Metro has an `import()` of its own, the tests have none.
  env: { test: { plugins: ["@babel/plugin-transform-dynamic-import"] } },
};
