/** Runs the one measurement that needs the app's classes instead of the built app. */
const [app] = require('../jest.config').projects;

module.exports = { ...app, rootDir: '..', testMatch: ['<rootDir>/src/testing/screenCost.bench.ts'] };
