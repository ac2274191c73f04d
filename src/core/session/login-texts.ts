/**
 * Wording of the sign-in screen in English and Spanish. The English object sets the shape, and the
 * screen passes the chosen set on to `useLogin` too, so the set holds error messages as well as
 * labels.
 */
const en = {
  welcome: 'Welcome Back',
  subtitle: 'Sign in to your account to continue',
  email: 'Email',
  emailPlaceholder: 'name@company.com',
  password: 'Password',
  passwordPlaceholder: 'Enter your password',
  showPassword: 'Show password',
  hidePassword: 'Hide password',
  remember: 'Remember me',
  forgot: 'Forgot password?',
  signIn: 'Sign In',
  required: 'Email and password are required',
  invalid: 'Invalid credentials',
  unanswered: "Couldn't reach the server. Check your connection and try again.",
  linkHint:
    'Confirm your Velmora account once with your email and password. Next time, just use Facebook.',
  link: 'Link and sign in',
  facebook: 'Continue with Facebook',
  cancelLink: 'Cancel linking',
};

/**
 * Typed as `en`, so a text added there must be added here before the code type-checks.
 */
const es: typeof en = {
  welcome: 'Bienvenido',
  subtitle: 'Inicia sesión en tu cuenta para continuar',
  email: 'Correo Electrónico',
  emailPlaceholder: 'nombre@empresa.com',
  password: 'Contraseña',
  passwordPlaceholder: 'Ingresa tu contraseña',
  showPassword: 'Mostrar contraseña',
  hidePassword: 'Ocultar contraseña',
  remember: 'Recordarme',
  forgot: '¿Olvidaste tu contraseña?',
  signIn: 'Iniciar Sesión',
  required: 'Correo y contraseña son requeridos',
  invalid: 'Credenciales inválidas',
  unanswered: 'Revisa tu conexión e intenta de nuevo.',
  linkHint:
    'Confirma una vez tu cuenta de Velmora con tu correo y contraseña. Después podrás entrar con Facebook.',
  link: 'Vincular y entrar',
  facebook: 'Continuar con Facebook',
  cancelLink: 'Cancelar vinculación',
};

export const LOGIN_TEXTS = { en, es };
/**
 * Derived from the keys, so it is 'en' | 'es'. A further language also needs its own button on the
 * screen, where the buttons are written out one by one.
 */
export type LoginLanguage = keyof typeof LOGIN_TEXTS;
