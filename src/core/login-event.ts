/** The customer asks to log in. */
export class LoginEvent extends Event {
  constructor(
    readonly username: string,
    readonly password: string,
    /** The captcha's answer. */
    readonly recaptcha: string,
  ) {
    super('Login');
  }
}
