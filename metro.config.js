const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/** The settings are written into the code, so what was cached for other settings would talk to the wrong servers. */
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort(([one], [other]) => (one < other ? -1 : 1));

module.exports = { ...config, cacheVersion: JSON.stringify([config.cacheVersion, settings]) };
