/**
 * Renders the sign-in form as one HTML string with its style inline, so the page loads nothing
 * else. The requested locales choose between the English and the Spanish texts, and the kind of
 * visitor chooses the title and the login field. After a refusal the same page comes back with an
 * alert and the typed login filled in again.
 */
const TEXTS = {
  en: {
    title: 'Sign in',
    candidateTitle: 'Candidate sign-in',
    lead: 'Use your Korvani account to open Me@Korvani.',
    userId: 'User ID',
    email: 'Email',
    password: 'Password',
    submit: 'Sign in',
    wrong: 'That account and password do not match. Try again.',
  },
  es: {
    title: 'Iniciar sesión',
    candidateTitle: 'Acceso para candidatos',
    lead: 'Usa tu cuenta de Korvani para abrir Me@Korvani.',
    userId: 'ID de usuario',
    email: 'Correo electrónico',
    password: 'Contraseña',
    submit: 'Iniciar sesión',
    wrong: 'La cuenta y la contraseña no coinciden. Inténtalo de nuevo.',
  },
};

const STYLE = `
  * { box-sizing: border-box; }
  body { margin: 0; font: 16px/24px system-ui, sans-serif; color: #2e2f32; }
  header { padding: 20px 24px; background: #0071dc; color: #fff; font-size: 22px; font-weight: 700; text-align: center; }
  main { max-width: 420px; margin: 0 auto; padding: 32px 24px; }
  h1 { margin: 0 0 8px; font-size: 28px; line-height: 36px; }
  p { margin: 0; color: #515357; }
  [role=alert] { margin-top: 20px; padding: 12px 16px; border-left: 4px solid #de1c24; border-radius: 4px; background: #fce8e9; color: #9b1419; }
  label { display: block; margin: 24px 0 6px; font-weight: 700; }
  input, button { width: 100%; height: 56px; font: inherit; font-size: 18px; }
  input { padding: 0 16px; border: 1px solid #74767c; border-radius: 6px; }
  button { margin-top: 32px; border: 0; border-radius: 28px; background: #0071dc; color: #fff; font-weight: 700; cursor: pointer; }
  :focus-visible { outline: 2px solid #0071dc; outline-offset: 1px; }`;

/**
 * Turns the characters that could end an attribute or open a tag into numeric references: a double
 * quote becomes &#34; and < becomes &#60;. The typed login goes back into the value attribute, so
 * it has to pass through here.
 */
const escaped = (text: string) => text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

interface PageOptions {
  readonly forCandidate: boolean;
  readonly locales?: string;
  /** What was typed in an attempt that failed. */
  readonly refusedLogin?: string;
}

/** The form posts to its own address, which holds the app's request. It asks no browser to remember anybody. */
export function signInPage({ forCandidate, locales, refusedLogin }: PageOptions) {
  // The start of the string decides: "es-MX" gives Spanish, while "en es", another language or no
  // value gives English.
  const language = locales?.startsWith('es') ? 'es' : 'en';
  const texts = TEXTS[language];
  const title = forCandidate ? texts.candidateTitle : texts.title;
  // Compared with undefined because an empty login is a refused attempt too. The focus then goes
  // to the password, since the login is already filled in; on a first visit it goes to the login.
  const refused = refusedLogin !== undefined;
  return `<!doctype html>
<html lang="${language}">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${title} · Korvani</title>
  <style>${STYLE}</style>
</head>
<body>
  <header>Korvani</header>
  <main>
    <h1>${title}</h1>
    <p>${texts.lead}</p>
    ${refused ? `<p role="alert">${texts.wrong}</p>` : ''}
    <form method="post" autocomplete="off">
      <label for="login">${forCandidate ? texts.email : texts.userId}</label>
      <input id="login" name="login" type="${forCandidate ? 'email' : 'text'}" value="${escaped(refusedLogin ?? '')}"
        required autocapitalize="none" spellcheck="false" ${refused ? '' : 'autofocus'}>
      <label for="password">${texts.password}</label>
      <input id="password" name="password" type="password" required ${refused ? 'autofocus' : ''}>
      <button>${texts.submit}</button>
    </form>
  </main>
</body>
</html>`;
}
