module.exports = (api) => {
  // Phones run animations in a second JavaScript engine, which gets each function as text; the browser has but one.
  const omitNativeOnlyData = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: false, worklets: false }]],
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData }]],
  };
};
