/** The development server takes the program's settings from the local store. */
export default {
  '/config.json': { target: `http://localhost:${process.env.STORE_PORT ?? 4300}` },
};
