/*
 * Translates the mail screens by looking up the Spanish text itself, so the screens hold Spanish
 * and need no separate keys. Two contexts decide the language: the chosen language and
 * `SpanishOnly`, which overrides it. The hook returns the lookup, the matching date locale and the
 * mail's title together, so that all three follow the same decision.
 */
import { use } from 'react';

import { LanguageContext, SpanishOnly } from '@/core/preferences/texts';

/**
 * The translator of the mail screens: English for the firm's staff. The workshop's mail is in
 * Spanish only.
 */
export function useMailWords() {
  // If this is truthy, the texts stay Spanish even for a user whose language is English.
  const spanishOnly = use(SpanishOnly);
  const isEnglish = use(LanguageContext) === 'en' && !spanishOnly;
  // A text without an entry comes back unchanged: in English, `t('Responder')` gives "Reply", but
  // a server's own message passes through as it came. That lets callers translate any failure text
  // without checking where it is from. In Spanish the map isn't consulted at all. `title` is a
  // pair of Spanish and English when English is on, otherwise just the Spanish word.
  return {
    t: (text: string): string => (isEnglish && ENGLISH.get(text)) || text,
    /** The locale for formatting dates. */
    locale: isEnglish ? 'en-US' : 'es',
    /** Names the mail in alerts shown after the user has left the screen. */
    title: (isEnglish ? ['Correo', 'Email'] : 'Correo') as string | [string, string],
  };
}

/**
 * The keys must equal the texts in the code character for character, including colons, dots and
 * the "…" sign: "Para" and "Para:" are two entries, and so are "Enviando" and "Enviando…". If a
 * Spanish text is changed where it is used but not here, English users see the Spanish one,
 * without an error. This also holds for texts defined elsewhere, such as `NOT_DONE` and the
 * fallback of `whyNot`. Two keys may share a translation, as "Envío por confirmar" and "Envío en
 * revisión" do.
 */
const ENGLISH = new Map([
  ['CORREOS', 'EMAILS'],
  ['Buscar en el correo', 'Search emails'],
  ['Borrar búsqueda', 'Clear search'],
  ['No encontramos ese correo', 'No matches'],
  ['Prueba con otro nombre o asunto.', 'Try another name or subject.'],
  ['Todo al día', 'All caught up'],
  ['Tus correos recibidos y enviados aparecerán aquí.', 'What you receive and send shows here.'],
  ['Sin leer.', 'Unread.'],
  ['(Sin asunto)', '(No subject)'],
  ['Archivar', 'Archive'],
  ['Archivar correo', 'Archive email'],
  ['Recibido', 'Received'],
  ['Envío por confirmar', 'Not confirmed yet'],
  ['Enviando', 'Sending'],
  ['Enviado', 'Sent'],
  ['No enviado', 'Not sent'],

  ['Responder', 'Reply'],
  ['Responder a todos', 'Reply all'],
  ['Reenviar', 'Forward'],
  ['De:', 'From:'],
  ['Para:', 'To:'],
  ['Fecha:', 'Date:'],
  ['Asunto:', 'Subject:'],
  ['Mensaje original', 'Original message'],
  ['Fecha no disponible', 'No date'],
  ['No se pudo abrir', 'Could not open'],

  ['Escribir correo', 'Write an email'],
  ['Nuevo correo', 'New email'],
  ['Cerrar', 'Close'],
  ['Cerrar redacción', 'Close the email'],
  ['Enviar correo', 'Send email'],
  ['Enviando…', 'Sending…'],
  ['Elegir remitente', 'Choose the sender'],
  ['Para', 'To'],
  ['Destinatario', 'Recipient'],
  ['CC · separa los correos con comas', 'Cc · separate addresses with commas'],
  ['CC, destinatarios en copia', 'Cc, who gets a copy'],
  ['Asunto', 'Subject'],
  ['Imagen', 'Photo'],
  ['Archivo', 'File'],
  ['Quitar', 'Remove'],
  ['Escribe tu mensaje', 'Write your message'],
  ['Mensaje', 'Message'],
  ['Adjuntos demasiado grandes', 'Attachments are too large'],
  [
    'Máximo 5 archivos, 5 MB por archivo y 6 MB en total.',
    'Up to 5 files, of 5 MB each and 6 MB in all.',
  ],
  ['Envío en revisión', 'Not confirmed yet'],
  ['No se reenviará para evitar duplicados.', 'It isn’t sent again, so that nobody gets it twice.'],
  ['¿Conservar lo que escribiste?', 'Keep what you wrote?'],
  [
    'Estará aquí cuando vuelvas a este correo.',
    'It will be here when you come back to this email.',
  ],
  ['Descartar', 'Discard'],
  ['Conservar', 'Keep'],

  ['Cerrar buscador', 'Close search'],
  ['Buscar correo', 'Search'],
  ['Cuentas de correo', 'Email accounts'],
  ['Cerrar cuentas', 'Close accounts'],
  ['Sin nombre', 'No name'],
  ['Editar nombre de', 'Edit the name of'],
  ['Nombre de', 'Name of'],
  ['Nombre del remitente', 'Sender’s name'],
  ['Cancelar', 'Cancel'],
  ['Guardar', 'Save'],
  ['Guardando…', 'Saving…'],
  ['Avisos por email', 'Notify me by email'],
  ['Agregar buzón', 'Add a mailbox'],
  ['Creando…', 'Creating…'],
  ['Una dirección para cada tarea', 'An address for each task'],
  ['Elige un nombre: ventas, facturas o contacto.', 'Choose a name: sales, invoices or contact.'],
  ['Nombre del nuevo buzón', 'Name of the new mailbox'],
  ['ventas', 'sales'],
  ['Configura tu dominio para agregar buzones.', 'Set up your domain to add mailboxes.'],
  ['Ver dominios en Tienda', 'See domains in the store'],
  [
    'Activa tu correo opcional antes de enviar o recibir mensajes.',
    'Turn on your optional email before you send or receive messages.',
  ],

  ['Tu correo, dentro de la app', 'Your email, in the app'],
  [
    'No se pudo cargar tu correo. Revisa tu conexión e intenta de nuevo.',
    'Could not load your email. Check your connection and try again.',
  ],
  [
    'La conexión con el nuevo servicio de correo aún no está disponible en este servidor.',
    'This server has no connection to the new email service yet.',
  ],
  ['Reintentar', 'Retry'],
  ['No se pudo completar', 'That didn’t work'],
  [
    'Tus datos siguen aquí. Revisa tu conexión e intenta de nuevo.',
    'Nothing is lost. Check your connection and try again.',
  ],
]);
