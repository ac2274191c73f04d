/** Marta's unread messages when the server starts, by the sender's person id. */
export const WAITING: Record<number, string[]> = {
  102: [
    '¡Hola, Marta! Vi tu cabecera en el feed, quedó muy limpia.',
    '¿Me pasas el dato de la espuma? La mía se hunde a los seis meses.',
  ],
};

/** Sample conversations between two members. ">" marks the second person's messages. */
export const EXCHANGES = [
  [
    '¿Tienes cincha elástica de 7 cm? Se me acabó a media butaca.',
    '>Me queda medio rollo.',
    '>Pasa por él cuando quieras, estoy hasta las siete.',
    'Salgo para allá. Te llevo pan.',
    '>Entonces el rollo es tuyo.',
  ],
  [
    '>¿Cuánto cobras por un sofá de tres plazas sin la tela?',
    'Depende del respaldo. Liso, dos semanas de trabajo. Con capitoné, tres.',
    '>El cliente quiere capitoné a precio de liso.',
    'Todos quieren capitoné a precio de liso 😅',
    '>Le voy a mandar dos cotizaciones y que elija.',
    'Eso. Y con la fecha de entrega por escrito.',
  ],
  [
    'Una pregunta rápida: ¿grapa o tachuela en una silla de 1920?',
    '>Tachuela. La madera ya no aguanta grapa.',
    'Me lo temía.',
    '>Y agujeros nuevos, no los viejos. Rellena los viejos con cola y palillo.',
    'Anotado. Gracias, me salvaste las patas de atrás.',
  ],
  [
    '>Llegó el terciopelo verde.',
    '¿Y?',
    '>Es azul.',
    'No puede ser.',
    '>Con luz de tarde es verde. El cliente viene a las cinco, así que vamos bien.',
  ],
  [
    '¿Conoces a alguien que arregle muelles de asiento de coche clásico?',
    '>Ramiro, en León. Tarda, pero los deja como nuevos.',
    '¿Me pasas su número?',
    '>Está en el directorio, búscalo por tapicería automotriz.',
    'Ya lo vi. Le escribo.',
  ],
  [
    '>Mañana entrego las cuarenta sillas del hotel.',
    '¿Las cuarenta?',
    '>Treinta y nueve. Una la usa el perro del taller.',
    'Esa se la cobras como suite.',
  ],
  [
    'Se me descosió la banda del colchón de la banca, justo en la esquina.',
    '>¿Hilo de poliéster o de algodón?',
    'Algodón.',
    '>Ahí está. Poliéster del 20 y puntada de 4 mm, y no vuelve.',
    '>Si la tela es gruesa, cambia también la aguja. Con una del 16 se rompe sola.',
    'Descoso y vuelvo a empezar. Gracias por la paciencia.',
  ],
  [
    '¿Vas a la feria de telas el sábado?',
    '>Sí, temprano. Después de las doce no se puede ni caminar.',
    '¿Nos vemos en la entrada a las nueve?',
    '>A las nueve. Lleva muestras de lo que buscas, que luego todo parece beige.',
    'Todo ES beige.',
  ],
  [
    '>¿Cómo le explicas a un cliente que la tela barata sale cara?',
    'Le doy las dos muestras y un cepillo de alambre.',
    '>Brutal.',
    'Treinta segundos. No falla.',
  ],
  ['¿Ya comiste?', '>No.', 'Yo tampoco. Bajo en diez.', '>Ok'],
];

/** A member's automatic replies to messages, used in turn. */
export const ANSWERS = [
  '¡Hola! Te leo desde el taller, tengo pegamento hasta los codos 😄',
  'Buena idea. Lo pruebo mañana con un retazo y te cuento cómo quedó.',
  'Sí, claro. ¿Me mandas una foto?',
  'Déjame medir y te digo. Creo que con tres metros y medio alcanza, pero si la tela tiene dibujo pide cuatro.',
  '👍',
];

/** Long messages to test the layout: a text with line breaks, and a URL without any spaces. */
export const LONG_MESSAGES = [
  'Marta, te cuento con calma lo del diván porque necesito otra opinión. La estructura es de nogal y está sana, pero alguien le puso espuma de colchón encima de la crin original, y encima de eso una tela plástica que no dejó respirar nada en treinta años.\n\nQuité todo hasta el lienzo. La crin se puede lavar; me falta más o menos un tercio. Mi duda es si completo con crin nueva, que es carísima, o si hago el asiento de látex y dejo la crin solo en el respaldo, que es lo que se ve.\n\nLa clienta no sabe lo que tiene. Era de su bisabuela y lo quiere «para que los niños salten». ¿Tú qué harías?',
  'https://telas.example.com/catalogo/otono/terciopelos/lavables/verde-botella?ancho=140&resistencia=100000&muestra=si&referencia=TVB-0042-1188-AAZ-2291-LOTE-7781-ROLLO-COMPLETO-SIN-CORTES-ENTREGA-INMEDIATA',
];
