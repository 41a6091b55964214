module.exports = (api) => {
  // Phones run animations in a second JavaScript engine, which gets each function as text; the browser has but one.
  const omitNativeOnlyData = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: false, worklets: false }]],
    // Checkouts share Metro's cache: a path in it has to hold in each of them.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData, relativeSourceLocation: true }]],
  };
};
