module.exports = (api) => {
  const testing = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Tests load screens the way the bundler does: at once, as ordinary modules.
    plugins: testing ? ['dynamic-import-node'] : [],
    // And components as they are shipped: what the compiler remembers too long, no test would see without it.
    overrides: testing ? [{ exclude: /node_modules/, plugins: ['babel-plugin-react-compiler'] }] : [],
  };
};
