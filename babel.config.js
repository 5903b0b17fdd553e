module.exports = (api) => {
  const testing = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Tests load screens the way the bundler does: at once, as ordinary modules.
    plugins: testing ? ['dynamic-import-node'] : [],
  };
};
