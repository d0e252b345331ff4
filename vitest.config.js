/** In milliseconds: a whole `npm test` names more, as the machine is busy with other checks. */
const PATIENCE = Number(process.env.PATIENCE ?? 5000);

export default {
  test: {
    // Each worker loads the program anew, and the browser tests need the rest of the machine.
    maxWorkers: 3,
    testTimeout: PATIENCE,
    hookTimeout: PATIENCE,
    expect: { poll: { timeout: PATIENCE } },
  },
};
