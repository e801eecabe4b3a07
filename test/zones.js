// Lets a test travel: `inZone` moves it to another time zone. Only outside a test's own world can the zone be changed.
const { TestEnvironment } = require('jest-environment-node');

module.exports = class extends TestEnvironment {
  home = process.env.TZ;

  async setup() {
    await super.setup();
    this.global.inZone = (zone, run) => {
      process.env.TZ = zone;
      try {
        return run();
      } finally {
        process.env.TZ = this.home;
      }
    };
  }
};
