import { provideNgxMask } from 'ngx-mask';

/**
 * For a page whose fields have masks. The fields keep their punctuation, as the services expect
 * it; whether a value is complete is for the form's validators to say.
 */
export const provideMasks = () =>
  provideNgxMask({ leadZeroDateTime: true, validation: false, dropSpecialCharacters: false });
