/**
 * Wording of the forgot-password screen in Spanish and English, picked there by the `lang` route
 * parameter. The Spanish object sets the shape that the English one must match. `title` and
 * `description` give way to `success` and `detail` once the request has gone through.
 */
const es = {
  title: 'Recuperar contraseña',
  description:
    'Escribe el correo de tu cuenta y te enviaremos un enlace para crear una nueva contraseña.',
  email: 'Correo electrónico',
  emailPlaceholder: 'nombre@empresa.com',
  send: 'Enviar enlace',
  back: 'Volver a iniciar sesión',
  invalid: 'Ingresa un correo válido.',
  error: 'No pudimos solicitar el enlace. Revisa tu conexión e inténtalo de nuevo.',
  limited: 'Demasiados intentos. Espera unos minutos antes de volver a intentarlo.',
  success: 'Revisa tu correo',
  detail:
    'Si existe una cuenta con ese correo, recibirás un enlace para cambiar tu contraseña. Revisa también la carpeta de spam.',
};

/**
 * Typed as `es`, so a missing or misspelt key fails type checking.
 */
const en: typeof es = {
  title: 'Reset your password',
  description: 'Enter your account email and we’ll send you a link to create a new password.',
  email: 'Email',
  emailPlaceholder: 'name@company.com',
  send: 'Send reset link',
  back: 'Back to sign in',
  invalid: 'Enter a valid email address.',
  error: 'We couldn’t request the link. Check your connection and try again.',
  limited: 'Too many attempts. Wait a few minutes before trying again.',
  success: 'Check your email',
  detail:
    'If an account exists with this email, you’ll receive a password reset link. Please check your spam folder too.',
};

/**
 * The keys are the language codes that the screen looks up.
 */
export const FORGOT_PASSWORD_TEXTS = { es, en };
