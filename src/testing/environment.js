/** A phone's environment, whose requests really leave: the tests talk to the local services. */
const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

module.exports = class extends PhoneEnvironment {
  async setup() {
    await super.setup();
    this.global.realRequests = { fetch, Headers, Request, Response, FormData, Blob };
  }
};
