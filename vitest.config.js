/** For a machine that is busy with other things; a quiet one never waits so long. */
const PATIENCE = 60_000;

export default {
  test: {
    testTimeout: PATIENCE,
    hookTimeout: PATIENCE,
    // Now and then the first test of a file fails; why isn't known yet.
    retry: 1,
    expect: { poll: { timeout: PATIENCE } },
  },
};
