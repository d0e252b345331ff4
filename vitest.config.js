/** For a machine that is busy with other things; a quiet one never waits so long. */
const PATIENCE = 60_000;

export default {
  test: {
    testTimeout: PATIENCE,
    hookTimeout: PATIENCE,
    expect: { poll: { timeout: PATIENCE } },
  },
};
