/** A sample mail that isn't about a quote. */
export type OtherMail = {
  /** Which of Marta's mailboxes the mail is in. */
  box: 'hola' | 'admin' | 'marta';
  /** The sender's name, or the recipient's if the workshop sent the mail. */
  who: string;
  address: string;
  /**
   * When left out, the letter gets an empty list. Copies don't put the mail in further mailboxes:
   * an entry makes one letter, in its box.
   */
  cc?: string[];
  /**
   * Taken as it stands. Unlike the conversations about quotes, these mails get no 'Re: ' and no
   * placeholders filled in, so a reply has to spell out its whole subject.
   */
  subject: string;
  /**
   * Plain text with line breaks, stored unchanged. No signature and no quoted mail is added, so
   * the workshop's own mails must sign themselves. A leading '>' or a file tag would have no
   * special meaning here.
   */
  body: string;
  /** When the mail was sent: days before today and the time of day, or its age in minutes. */
  when: [day: number, time: string] | number;
  /** Delivery status, if the workshop sent the mail. */
  sent?: 'sent' | 'failed' | 'outbound';
  /**
   * By default a mail counts as read at the moment it was sent. With true, read_at stays null
   * until the mail is opened. Unlike in the conversations about quotes, the date plays no part, so
   * even a mail from today is read unless it is marked here.
   */
  unread?: boolean;
  /** Whether a supplier's offer and pictures of fabrics are attached. */
  withOffer?: boolean;
};

/**
 * Spread into the entries below, so that the whole correspondence shares one exact address.
 * answerMail depends on that: it finds the name of a sender who isn't a client by address, and
 * picks the next text by counting that sender's mails. The three received mails below already
 * count, so the first simulated answer takes the text at index 3, wrapped around the number of
 * texts. The name and address also appear on the PDF in supplierOffer and should agree with it.
 */
const telas = { who: 'Telas Serdán', address: 'ventas@telasserdan.example' };
/**
 * Serves received and sent mails alike, because the direction comes from the entry's own `sent`.
 * The order is sent at 08:47 and confirmed at 09:15 on the same day, and these times alone put the
 * two in sequence.
 */
const espumas = { who: 'Espumas del Valle', address: 'pedidos@espumasdelvalle.example' };
/**
 * In the mail that the workshop sent, the name is not used: parties() stores the bare address as
 * the recipient. The comma in the name therefore can't be mistaken for the one that separates
 * addresses in a list.
 */
const contadora = { who: 'Lucía Barragán, contadora', address: 'lucia@barragan.example' };
/**
 * The newest bulletin is given as an age, the older two as a day and a time. An age of 190 minutes
 * keeps it 3 hours and 10 minutes old whenever the samples are generated, though shortly after
 * midnight that falls on the day before.
 */
const gremio = { who: 'Gremio de Tapiceros de Puebla', address: 'boletin@gremiotapicero.example' };

/**
 * The entries may stand in any order, since makeLetters sorts them by time: the supplier's reply
 * about the missing fabric, from 17 days ago, is listed before the complaint from 18 days ago.
 * Nothing links a reply to its question, so the subject, address and times have to fit together by
 * hand. Give mails from today as an age in minutes, because a time of day that is still to come
 * would make makeLetters drop the mail. Ids are assigned after sorting, so a new entry shifts the
 * ids of the later sample mails.
 */
export const OTHER_MAILS: OtherMail[] = [
  {
    box: 'admin',
    ...telas,
    subject: 'Terciopelos de temporada: muestras y precios',
    body: 'Estimada Marta:\n\nLe enviamos la cotización de los terciopelos, con precio para talleres. El verde olivo y el azul petróleo ya están en bodega; el vino llega a fin de mes.\n\nAdjuntamos dos muestras fotografiadas con luz de día. Si le interesa alguna, le apartamos el rollo hasta el viernes.\n\nSaludos,\nIsmael Ponce\nTelas Serdán · Calle 16 de Septiembre, Puebla',
    when: 25,
    unread: true,
    withOffer: true,
  },
  {
    box: 'admin',
    ...telas,
    subject: 'Su pedido va en camino',
    body: 'Su pedido salió hoy de nuestra bodega:\n\n- Lino crudo, 24 m\n- Loneta de rayas para exterior, 12 m\n\nEntrega mañana entre las 9:00 y las 13:00. Guía TS-88214.',
    when: [3, '17:40'],
  },
  {
    box: 'admin',
    ...telas,
    subject: 'Re: Faltaron dos metros de chenille',
    body: 'Tiene razón, el corte salió corto. Le mandamos los dos metros con el pedido del jueves, sin costo. Una disculpa por la molestia.\n\nIsmael',
    when: [17, '11:05'],
  },
  {
    box: 'admin',
    ...telas,
    subject: 'Faltaron dos metros de chenille',
    body: 'Hola, Ismael:\n\nMedí el rollo de chenille gris perla y trae 18 metros, no 20. Lo revisé dos veces porque la primera no lo quise creer.\n\n¿Cómo lo arreglamos? Tengo un sofá esperando.\n\nMarta',
    when: [18, '18:31'],
    sent: 'sent',
  },
  {
    box: 'admin',
    ...espumas,
    subject: 'Nuevos precios de la espuma de alta densidad',
    body: 'A partir del día primero, la hoja de 5 cm sube 4 % y la de 10 cm queda igual. Los pedidos que nos confirme antes respetan el precio actual.',
    when: [1, '10:26'],
    unread: true,
  },
  {
    box: 'admin',
    ...espumas,
    subject: 'Pedido de espuma para esta semana',
    body: 'Buenos días:\n\nNecesito para el jueves:\n\n- 6 hojas de alta densidad, 5 cm\n- 4 hojas de alta densidad, 10 cm\n- 3 hojas suaves para respaldo\n\nSi llegan antes de las diez, hay café.\n\nMarta Ibáñez\nTapicería Los Álamos',
    when: [8, '08:47'],
    sent: 'sent',
  },
  {
    box: 'admin',
    ...espumas,
    subject: 'Re: Pedido de espuma para esta semana',
    body: 'Confirmado, jueves a las 9:30. Que sea con pan.',
    when: [8, '09:15'],
  },
  {
    box: 'admin',
    ...contadora,
    subject: 'Me faltan dos comprobantes del mes',
    body: 'Hola, Marta:\n\nCerrando el mes me faltan:\n\n1. La factura de la gasolina del día 18.\n2. El recibo de la luz.\n\nCon eso presento antes del 17 y nos ahorramos los recargos.',
    when: [2, '13:20'],
  },
  {
    box: 'admin',
    ...contadora,
    subject: 'Re: Me faltan dos comprobantes del mes',
    body: 'Aquí van los dos. El de la luz estaba en la guantera de la camioneta, no preguntes.\n\nMarta',
    when: [2, '16:58'],
    sent: 'sent',
  },
  {
    box: 'admin',
    who: '',
    address: 'cobranza.arrendamientos@inmobiliariaanalco.example',
    subject: 'Recibo de renta',
    body: 'Estimado inquilino: su recibo del mes está disponible en nuestras oficinas, de lunes a viernes de 10:00 a 14:00.',
    when: [6, '07:00'],
  },
  {
    box: 'admin',
    who: 'Compras Hotel Mirador del Valle',
    address: 'compras@miradordelvalle.example',
    cc: ['mantenimiento@miradordelvalle.example', 'gerencia@miradordelvalle.example'],
    subject:
      'Alta como proveedor y condiciones de pago para el proyecto de cabeceras de las 32 habitaciones',
    body: 'Buen día:\n\nPara darla de alta como proveedora necesitamos:\n\n- Constancia de situación fiscal\n- Carátula del estado de cuenta\n- Tres referencias de trabajos en hoteles\n\nNuestras condiciones son 30 % de anticipo y el resto a 30 días. Copio a Mantenimiento, que coordina el acceso a las habitaciones, y a Gerencia.\n\nQuedo atenta,\nGraciela Montes',
    when: [1, '12:02'],
    unread: true,
  },
  {
    box: 'hola',
    ...gremio,
    subject: 'Boletín: la crin vuelve, y otras noticias del oficio',
    body: 'BOLETÍN DEL GREMIO\n\nLA CRIN VUELVE\nTres talleres de Puebla han vuelto a rellenar con crin lavada. Les preguntamos cuánto tardan, cuánto cuesta y si el cliente nota la diferencia (sí, sí y sí).\nhttps://gremiotapicero.example/boletin/crin\n\nAGUJAS CURVAS: CUÁL PARA QUÉ\nUna tabla para colgar junto a la máquina.\nhttps://gremiotapicero.example/boletin/agujas\n\nTALLER ABIERTO\nEl último sábado del mes, capitoné paso a paso. Cupo para doce personas, cada quien trae su tela.\n\n—\nRecibes este boletín porque eres parte del gremio. Para dejar de recibirlo: https://gremiotapicero.example/baja',
    when: 190,
    unread: true,
  },
  {
    box: 'hola',
    ...gremio,
    subject: 'Boletín: cómo cobrar el tiempo que nadie ve',
    body: 'BOLETÍN DEL GREMIO\n\nEL TIEMPO QUE NADIE VE\nDesgrapar, limpiar, enderezar. Un tercio de cada trabajo ocurre antes de cortar la tela. Cuatro colegas cuentan cómo lo ponen en la cotización.\nhttps://gremiotapicero.example/boletin/tiempo\n\nSE BUSCA\nMáquina de triple arrastre en buen estado. Razón: taller de Rogelio, en Cholula.',
    when: [30, '07:30'],
  },
  {
    box: 'hola',
    ...gremio,
    subject: 'Boletín: telas para exterior que sí aguantan',
    body: 'BOLETÍN DEL GREMIO\n\nSEIS LONETAS, UN AÑO DE SOL\nLas dejamos en una azotea de Atlixco durante doce meses. Dos siguen como nuevas; una ya es transparente.\nhttps://gremiotapicero.example/boletin/lonetas',
    when: [61, '07:30'],
  },
  {
    box: 'hola',
    who: 'Soporte de Correo',
    address: 'soporte@verificacion-buzones.example',
    subject: 'URGENTE: su buzón se cerrará en 24 horas',
    body: 'Estimado usuario hola@losalamos.example:\n\nSu buzón superó el límite. Confirme su contraseña en el siguiente enlace para no perder sus mensajes:\n\nhttp://losalamos.example.verificacion-buzones.example/entrar\n\nEquipo de Soporte',
    when: [4, '03:14'],
  },
  {
    box: 'hola',
    who: '',
    address: 'rocio_medel@example.com',
    subject: '',
    body: '¿Tapizan asientos de lancha?',
    when: [1, '20:41'],
    unread: true,
  },
  {
    box: 'hola',
    who: 'Rocío Medel',
    address: 'rocio_medel@example.con',
    subject: 'Re: Asientos de lancha',
    body: 'Hola, Rocío:\n\nSí, con vinil marino y espuma de celda cerrada, que no guarda agua. ¿Cuántos asientos son? Con una foto te doy un precio aproximado.\n\nMarta Ibáñez\nTapicería Los Álamos',
    when: 75,
    sent: 'failed',
  },
  {
    box: 'marta',
    who: 'Feria del Mueble',
    address: 'expositores@feriadelmueble.example',
    subject: 'Su gafete de expositor',
    body: 'Hola, Marta:\n\nSu lugar es el B-14, entre los barnices y la puerta. El montaje es el día anterior, de 15:00 a 20:00. Recoja su gafete en el acceso 3 con una identificación.',
    when: [5, '14:10'],
  },
  {
    box: 'marta',
    who: 'Rosa Elena Quiroga',
    address: 'rosaelena@example.com',
    subject: '¿Compartimos camioneta a la feria?',
    body: 'Marta:\n\nYo llevo dos butacas y tú, conociéndote, medio taller. ¿Rentamos una camioneta entre las dos? Salgo a las cuatro de la mañana, pero pongo los tamales.\n\nRosa Elena',
    when: [2, '19:33'],
  },
  {
    box: 'marta',
    who: 'Rosa Elena Quiroga',
    address: 'rosaelena@example.com',
    subject: 'Re: ¿Compartimos camioneta a la feria?',
    body: 'Con tamales voy a donde sea. Yo pongo los cinturones de carga y la música.\n\nMarta',
    when: [1, '21:02'],
    sent: 'outbound',
  },
  {
    box: 'marta',
    who: 'Escuela Taller de Atlixco',
    address: 'direccion@escuelatalleratlixco.example',
    subject: 'Invitación a dar una clase de capitoné',
    body: 'Estimada maestra Ibáñez:\n\nNuestros alumnos de tercer año vieron su cabecera en la comunidad y no dejan de preguntar cómo se marcan los rombos. ¿Aceptaría darles una clase de dos horas? Pagamos el transporte y la gratitud es eterna.',
    when: [12, '10:00'],
  },
];
