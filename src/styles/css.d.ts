/** A style sheet that the program puts on the page itself. */
declare module '*.css' {
  const text: string;
  export default text;
}
