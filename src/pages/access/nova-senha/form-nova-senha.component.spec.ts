/*
 * Renders the new-password form and checks which messages two entries lead to, how the length and
 * digit rules follow the inputs, and that a failure empties the captcha. The helper replaces
 * ENVIRONMENT, sets the inputs before the first rendering and waits until it is stable.
 */
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/settings/environment';
import { FormNovaSenhaComponent } from './form-nova-senha.component';

async function open(inputs: Record<string, unknown>, showCaptcha = false) {
  TestBed.configureTestingModule({
    providers: [{ provide: ENVIRONMENT, useValue: { showCaptcha } }],
  });
  const fixture = TestBed.createComponent(FormNovaSenhaComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  return fixture;
}

it.each([
  ['', '', ['Por favor, informe a senha.', 'Por favor, informe novamente a senha.']],
  ['12345', '12345', ['Informe pelo menos 6 caracteres.']],
  ['123456', '', ['As senhas devem ser iguais.']],
  ['123456', '123456', []],
])('"%s" and "%s" are told %j', async (nova, confirmacao, messages) => {
  const fixture = await open({});
  const { formGroup } = fixture.componentInstance;
  // Typed in this order, the confirmation differs at first.
  formGroup.patchValue({ password_confirm: confirmacao });
  // This patch has to make the confirmation check itself again; otherwise the row with '123456'
  // twice would keep its first error and submit would not return true.
  formGroup.patchValue({ password_new: nova });
  const isValid = fixture.componentInstance.submit();
  await fixture.whenStable();
  const shown = [...fixture.nativeElement.querySelectorAll('.error .message')];
  expect(shown.map((message) => message.textContent).filter(Boolean)).toEqual(messages);
  expect(isValid).toBe(!messages.length);
});

it('takes six digits where its page wants a number, and asks for the captcha anew', async () => {
  const fixture = await open({ minLength: 6, maxLength: 6, onlyNumbers: true }, true);
  const { formGroup } = fixture.componentInstance;
  const { password_new, recaptcha } = formGroup.controls;
  const isRight = (password: string) => {
    password_new.setValue(password);
    return password_new.valid;
  };
  // The first has six signs but a letter, the second has seven digits, and the third meets both
  // rules.
  expect(['12345a', '1234567', '123456'].map(isRight)).toEqual([false, false, true]);

  recaptcha.setValue('answer');
  // A truthy failure sets off the effect in the captcha field, which resets the non-nullable
  // control to its initial value.
  fixture.componentRef.setInput('failure', { status: 400 });
  await fixture.whenStable();
  expect(recaptcha.value).toBe('');
});
