/** Captions for pictures of finished furniture, keyed by its kind. One of `ENDINGS` is appended. */
export const PIECES: Record<string, string[]> = {
  sofa: [
    'Sofá de tres plazas para una casa en el centro',
    'El sofá de los domingos de una familia de seis',
    'Sofá de los años sesenta, estructura de haya',
    'Un sofá que iba a la basura',
    'Sofá a medida para una sala angosta',
  ],
  butaca: [
    'La butaca de la abuela de una clienta',
    'Sillón de lectura',
    'Butaca de 1958, con sus muelles originales',
    'Un sillón que llegó en una bolsa, en once piezas',
    'Butaca para la recepción de un hotel pequeño',
  ],
  silla: [
    'Dos de las ocho sillas de un comedor',
    'Sillas de comedor',
    'Las primeras sillas de un pedido de cuarenta',
    'Sillas de un café que reabre el viernes',
  ],
  banco: [
    'Banco para el pie de la cama',
    'Banco de recibidor',
    'Banco corrido para un probador',
    'Banco a juego con la cabecera del mes pasado',
  ],
  taburete: [
    'Taburetes para una barra de cocina',
    'Taburetes de un bar que no cierra nunca',
    'Taburetes altos, asiento nuevo sobre madera vieja',
  ],
  puf: [
    'Un par de pufs hechos con los retales del taller',
    'Pufs plisados a mano',
    'Pufs para una sala infantil, con funda lavable',
  ],
  reservado: [
    'Reservado de una cafetería de barrio',
    'Uno de los seis reservados de un restaurante familiar',
    'Reservado en vinilo náutico, por si caen los refrescos',
  ],
  cabecero: [
    'Cabecero a medida, fijado con listón francés',
    'Cabecero para una habitación sin ventanas, que pedía color',
  ],
  asiento: [
    'Asiento de un clásico de los setenta',
    'Asiento deportivo con la costura del color del coche',
  ],
};

/** Captions for other pictures of members' work, keyed by what the picture shows. */
export const GLIMPSES: Record<string, string[]> = {
  armazon: [
    'Así llegó. Encolar, escuadrar y volver a empezar.',
    'Antes de la espuma está la madera. Si esto cruje, todo cruje.',
  ],
  restauracion: ['Antes y después.', 'Misma butaca, cincuenta años menos.'],
  telas: [
    'El cliente dice "algo neutro". Estas son las opciones.',
    'Llegaron las muestras de otoño. ¿Con cuál se quedan?',
  ],
  costura: ['Costura francesa, hilo 20. Sin prisa.', 'A mano, porque la máquina no llega.'],
  capitone: [
    'Treinta y dos botones y ninguno torcido.',
    'El secreto del capitoné: medir tres veces la diagonal.',
  ],
  rollos: ['Día de inventario.', 'No tengo demasiada tela. Tengo poco taller.'],
  mesa: ['La mesa un lunes a las siete.', 'Orden antes de cortar.'],
};

/**
 * Endings are joined to a `PIECES` caption with nothing in between, so each brings its own full
 * stop or space, and those captions have no final punctuation. "Sillón de lectura" plus ". Se
 * entrega el jueves." gives "Sillón de lectura. Se entrega el jueves.", while the last entry gives
 * "Sillón de lectura 🧵". The ending is drawn without regard to the kind of furniture, so a new one
 * has to make sense after a sofa, a stool or a car seat. Captions from `GLIMPSES` are used as they
 * stand.
 */
export const ENDINGS = [
  '. Cinchas nuevas, espuma de alta densidad y tres días de paciencia.',
  '. Debajo había cuatro telas; llegamos hasta la primera.',
  '. De vuelta a casa.',
  '. El cliente trajo la tela de un viaje y alcanzó por cuatro centímetros.',
  '. Lo más difícil: que las rayas casen en las esquinas.',
  '. Tachuela por tachuela, como me enseñó mi papá.',
  '. Antes y después en mi portafolio.',
  '. Terciopelo que se limpia con agua, ideal para quien tiene gatos.',
  '. Relleno original lavado y cardado, nada se tiró.',
  '. Entrega hecha esta mañana.',
  '. ¿Ustedes habrían puesto vivo o costura francesa?',
  '. Se entrega el jueves.',
  '. Segunda vez que lo tapizo: la primera fue en 2009.',
  ' 🧵',
];

/**
 * Complete captions that replace both the `PIECES` text and its ending, for testing the feed with
 * long text and line breaks. `makePosts` considers them at every eleventh index, starting at 3,
 * but a question, a glimpse or a missing caption is decided first. Of indexes 0 to 399, 37 match,
 * yet 146 and 399 are questions: 146 is 11 × 13 + 3 and also 23 × 6 + 8. They aren't tied to a
 * kind of furniture either, so the text may appear under any piece.
 */
export const LONG_CAPTIONS = [
  'Llegó con las patas flojas, el asiento hundido y una historia: fue el primer mueble que compraron al casarse, en 1971. Desarmé todo, encolé la estructura, cambié cinchas y muelles, y cosí el respaldo a mano porque la máquina no entra en la curva.\n\nMateriales: crin vegetal, guata de algodón, lino lavado de 420 g.\nHoras: 31.\n\nCuando lo vieron, ella se sentó y no dijo nada durante un minuto. Por eso hago esto.',
  'Para quien preguntó cómo se casa un estampado grande: primero el respaldo, siempre centrado en el motivo; de ahí baja al asiento sin cortar la tela, y los brazos se hacen al final con lo que manda el dibujo, no con lo que sobra. Se gasta un 20 % más de tela y se nota en cada foto.',
  'Nota para mí mismo dentro de diez años: sí, valió la pena hacer la plantilla en cartón antes de cortar. Sí, dos veces. No, no lo vuelvas a hacer de memoria.',
];

/** Posts without a picture, in which members ask for advice. */
export const QUESTIONS = [
  '¿Alguien conoce un proveedor de crin vegetal que envíe pocos kilos? El mío cerró.',
  'Busco ayudante con experiencia en costura de cuero. Taller pequeño, buen café, buena música.',
  '¿Qué le cobran a un restaurante por retapizar un gabinete de 2 metros? No quiero regalar mi trabajo, pero tampoco perder al cliente.',
  'Vendo máquina de triple arrastre, poco uso. Escríbanme por mensaje.',
  '¿Cómo quitan el olor a humedad de una estructura antigua sin lijarla entera?',
];

/**
 * Generated comments take their text by arithmetic, not by luck: `(id * 5 + n * 3) %
 * COMMENTS.length`. With 14 texts, post 395 starts at 1975 % 14 = 1 and goes on with 4, 7 and 10.
 * Because 14 shares no factor with 3, fourteen comments in a row all differ, and texts repeat only
 * on longer threads. Keep that in mind when adding or removing entries: with 15 texts, a step of 3
 * would return to the first after five comments, and a post's id could lead to only three starting
 * points.
 */
export const COMMENTS = [
  'Qué limpio te quedó.',
  'Las costuras, impecables 👏',
  '¿Qué tela es? La estoy buscando para un cliente.',
  'Bravo.',
  'Yo habría puesto patas más bajas, pero así también funciona muy bien.',
  'Ese color es una maravilla.',
  '¿Cuántos metros se fueron?',
  'Se nota el oficio. Felicidades desde el otro lado del charco.',
  'Tuve uno igual en el taller el año pasado: los muelles son eternos si se atan bien.',
  'Me lo llevo 😍',
  'Gracias por enseñar el proceso, no solo el resultado.',
  '¿Haces envíos? Tengo una clienta que lo quiere tal cual.',
  'Prueba con vapor antes de estirar, en las curvas ayuda muchísimo. A mí me cambió la vida cuando empecé con los respaldos redondos y dejé de pelearme con las arrugas de las esquinas.',
  'Precioso trabajo, colega.',
];
