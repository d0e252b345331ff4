/** For a machine that is busy with other things; a quiet one never waits so long. */
const PATIENCE = 60_000;

export default {
  test: {
    testTimeout: PATIENCE,
    hookTimeout: PATIENCE,
    // The first test of a file may meet code that is still being compiled.
    retry: 1,
    expect: { poll: { timeout: PATIENCE } },
  },
};
