/** A phone's environment, whose requests really leave: the tests talk to the local services. */
const { once } = require('node:events');
const { createServer } = require('node:net');
const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Node.js tidies its memory before a process ends; on a busy machine Jest takes that wait for a leak. Only for Jest's
// helpers: its own process says at the very end whether a test has failed.
if (process.argv[1]?.includes('jest-worker')) process.once('exit', (code) => process.reallyExit(code));

module.exports = class extends PhoneEnvironment {
  async setup() {
    await super.setup();
    this.global.realRequests = { fetch, Headers, Request, Response, FormData, Blob };

    // The app reads the services' address when it loads. A free port is held for them until they start.
    this.place = createServer((connection) => connection.destroy()).listen(0, '127.0.0.1');
    await once(this.place, 'listening');
    this.global.localServicesAddress = `http://localhost:${this.place.address().port}`;
    this.global.leavePort = () => new Promise((done) => this.place.close(done));
  }

  async teardown() {
    this.place.close();
    await super.teardown();
  }
};
