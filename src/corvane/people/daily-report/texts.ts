/**
 * The texts of the daily report. They are in Spanish, unlike the rest of the business area, because
 * its users speak Spanish.
 */
export const PM = {
  screenTitle: 'Reporte diario',
  header: { date: 'Fecha', shop: 'Taller' },
  production: {
    title: 'Resumen de produccion',
    day: 'Hoy',
    week: 'Esta semana',
    month: 'Este mes',
    // The amount comes already formatted, since nothing is added to it but the label: target('12')
    // gives "Objetivo: 12".
    target: (amount: string) => `Objetivo: ${amount}`,
    pending: 'Lo calcula el sistema',
  },
  system: {
    title: 'Lo que el sistema detecto',
    orders_without_date: 'Ordenes en produccion sin fecha de calendario',
    orders_without_photos: 'Ordenes recibidas hoy sin fotos de madera',
    materials_below_min: 'Materiales bajo el minimo',
    pending: '—',
  },
  quality: {
    title: 'Calidad',
    question: '¿Alguna pieza fue regresada el dia de hoy?',
    hint: 'Indica si alguna pieza producida fue devuelta o rechazada.',
  },
  areas: {
    title: 'Areas del taller',
    question: '¿Las areas de trabajo quedaron limpias por completo?',
    hint: 'Verifica que todas las estaciones y areas de trabajo se hayan dejado limpias.',
  },
  blockers: {
    title: 'Observaciones (opcional)',
    titleRequired: 'Observaciones',
    hint: 'Agrega comentarios o detalles adicionales sobre la produccion del dia.',
    placeholder: 'Escribe tus observaciones aqui…',
    required: 'Obligatorio: explica que paso',
  },
  yes: 'Si',
  no: 'No',
  submit: 'Enviar y cerrar turno',
  submitHint: 'Al enviar se cierra tu turno.',
  submitting: 'Enviando…',
  validation: {
    title: 'Falta esto para poder enviar:',
    answerBoth: 'Contesta las dos preguntas.',
    explainBad: 'Algo salio mal hoy — explica que paso abajo.',
  },
  legend: { auto: 'Lo calcula el sistema' },
  saving: 'Guardando…',
  // Takes a time that is ready for display. The report form formats it for es-MX with hour and
  // minute only, so the status line doesn't show on which day the save took place.
  savedAt: (time: string) => `Guardado ${time}`,
  unsaved: 'Sin guardar',
  loading: 'Abriendo tu reporte…',
  loadFailed: 'No se pudo abrir tu reporte.',
  unreadable: 'El API devolvio un reporte que no se pudo leer.',
  saveFailed: 'No se pudo guardar tu borrador.',
  submitFailed: 'No se pudo enviar tu reporte.',
  alreadySubmitted: 'Ya entregaste el reporte de hoy.',
  readOnlyHint: 'Un reporte entregado no se edita.',
  otherRoleTitle: 'Este reporte no es el tuyo',
  otherRoleBody:
    'Tu reporte diario tiene otro formato y todavia no esta en la app. Entregalo desde la computadora, en Reportes.',
  shiftClosedTitle: 'Reporte enviado',
  // The sentence adds no unit, so the text passed in has to carry its own: "8 h" gives "Trabajaste
  // 8 h hoy." The text below is the variant for when there is no figure to show.
  shiftClosedBody: (hours: string) => `Turno cerrado. Trabajaste ${hours} hoy.`,
  shiftClosedNoHours: 'Turno cerrado.',
  done: 'Listo',
};

/**
 * Used for the submit job and also spread into UNSAVED_WORDS, so a change here alters the buttons
 * of both the submit and the autosave alerts.
 */
export const JOB_WORDS = { notNow: 'Ahora no', tryAgain: 'Reintentar', open: 'Abrir' };

/** The alert texts for a user who left before their last changes were saved. */
export const UNSAVED_WORDS = {
  ...JOB_WORDS,
  notSaved: PM.saveFailed,
  unanswered: 'Revisa tu conexion.',
  // A function that ignores whatever it is called with, so the text is the same for any unsaved
  // change. It promises that nothing typed was lost, which holds only as long as the autosave
  // keeps the fields after a failed save.
  keptChanges: () => 'Lo que escribiste no se ha perdido.',
};
