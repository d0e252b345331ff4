/** For a machine that is busy with other things; a quiet one never waits so long. */
const PATIENCE = 60_000;

export default {
  test: {
    // Each worker loads the program anew, and the browser tests need the rest of the machine.
    maxWorkers: 3,
    testTimeout: PATIENCE,
    hookTimeout: PATIENCE,
    expect: { poll: { timeout: PATIENCE } },
  },
};
