/** The values that are filled into the texts of sample mails. */
export type Facts = {
  /** The client's first name. */
  nombre: string;
  titulo: string;
  cotizacion: number;
  total: string;
  vence: string;
  orden: number;
  entrega: string;
  resto: string;
};

type Exchange = {
  /** The mail's subject. Default: the quote's title. */
  subject?: string;
  /**
   * The mails in order. ">" marks those of the workshop. "[pdf]" at the end attaches the quote,
   * "[tela]" a picture of a fabric.
   */
  mails: string[];
};

export type Stage = 'sent' | 'refused' | 'working' | 'ready' | 'delivered';

/** Sample mails between clients and the workshop about a quote, by the quote's stage. */
export const EXCHANGES: Record<Stage, Exchange[]> = {
  sent: [
    {
      mails: [
        'Buenas tardes. Me dio su contacto una vecina del barrio. Les mando las medidas que pidieron por teléfono:\n\n- Ancho: 2.10 m\n- Fondo: 90 cm\n- Alto del respaldo: 85 cm\n\n¿Cuánto me costaría, con todo y tela? ¿Abren los sábados?',
        '>Hola, {nombre}:\n\nCon esas medidas son {total}, tela incluida. Va la cotización {cotizacion} con todo desglosado; vale hasta el {vence}.\n\nSí, los sábados estamos de nueve a una. Si pasas, te enseño las telas con luz de día.[pdf]',
        'Recibida, muchas gracias. La veo hoy en casa y te confirmo esta semana.',
      ],
    },
    {
      mails: [
        '>Hola, {nombre}:\n\nComo quedamos en la visita, aquí está la cotización {cotizacion}. El total es de {total} y vale hasta el {vence}.\n\nPara apartar la fecha pedimos el 50 % de anticipo.[pdf]',
        'Gracias. Dos dudas antes de decidir:\n\n1. ¿La tela aguanta gatos?\n2. ¿El precio incluye subirlo a un tercer piso sin elevador?',
        '>1. Los gatos la respetan más que al lino, pero ninguna tela es a prueba de gato decidido. Si quieres dormir en paz, microfibra: no tiene hilo del que jalar.\n2. Sí. Beto sube lo que sea, nomás invítale un vaso de agua.',
      ],
    },
    {
      subject: '¿Se puede con otra tela?',
      mails: [
        'Hola, vi la cotización {cotizacion} y el precio me parece bien. Lo único es el color. ¿Tendrán algo parecido a la tela de la foto?[tela]',
        '>Hola, {nombre}:\n\nTengo una muy cercana, un punto más cálida. No cambia el precio. Te aparto una muestra en el taller para que la veas junto a tu pared, que es donde se deciden los colores.',
      ],
    },
    {
      mails: [
        '>Hola, {nombre}:\n\nTe mando la cotización {cotizacion} por {total}. Separé la mano de obra de la tela para que puedas comparar.[pdf]',
        'Hola, Marta. Me llegó otra cotización más barata, pero sin cinchas nuevas. ¿De verdad hacen falta?',
      ],
    },
    {
      subject: 'Visita para tomar medidas',
      mails: [
        '¿Podrían pasar a medir antes del fin de semana? El lunes llegan los pintores y ya no va a haber manera de entrar.',
        '>Claro. Paso el jueves a las doce, son veinte minutos. Si puedes, despeja el lado de la ventana: por ahí va a tener que salir.',
        'Perfecto, el jueves a las doce. El timbre no sirve, toca fuerte.',
      ],
    },
  ],
  refused: [
    {
      mails: [
        '>Hola, {nombre}:\n\nAquí tienes la cotización {cotizacion}. Son {total} con la tela que elegiste.[pdf]',
        'Hola, Marta. Muchas gracias por la atención y por venir hasta la casa. Por ahora se sale de nuestro presupuesto. En cuanto nos recuperemos de la mudanza te buscamos.',
        '>Gracias por avisar, {nombre}. Si te sirve, se puede hacer por partes: primero asientos y el año que entra el respaldo. Aquí estamos.',
      ],
    },
    {
      mails: [
        'Buen día. Al final mi mamá decidió quedarse con el mueble como está, «con sus recuerdos y su mancha de mole». No vamos a seguir con la cotización {cotizacion}. Una disculpa por las vueltas.',
        '>No hay de qué disculparse. Dile a tu mamá que esa mancha ya es patrimonio.',
      ],
    },
  ],
  working: [
    {
      subject: 'Acepto la cotización {cotizacion}',
      mails: [
        'Hola, Marta:\n\nAdelante con la cotización {cotizacion}. Hoy mismo les transfiero el anticipo. ¿Para cuándo lo tendrían?',
        '>¡Qué bueno, {nombre}! Ya es la orden #{orden}. La entrega queda para el {entrega}.\n\nHoy pido la tela. Cuando abramos el mueble te mando fotos: siempre aparece algo.',
      ],
    },
    {
      subject: '¿Cómo va la orden #{orden}?',
      mails: [
        'Hola, ¿cómo va mi encargo? No es por presionar, pero el domingo vienen mis suegros y estamos comiendo en sillas de jardín.',
        '>Va bien: la estructura ya está encolada y hoy corto la tela. Para el domingo no llego, pero el {entrega} lo tienes en tu casa.\n\nSi te urge, te presto cuatro sillas del taller. No hacen juego con nada.',
        'Acepto las sillas. Gracias, me salvaste la sobremesa.',
      ],
    },
    {
      subject: 'Cambio de dirección para la entrega',
      mails: [
        'Buenas tardes. Para la orden #{orden}: por favor entreguen por la puerta de servicio, de lunes a jueves y antes de las once. El portero ya tiene el nombre de Beto.\n\n¿Me pueden mandar también la factura del anticipo?',
        '>Anotado en la orden. La factura sale hoy desde admin@losalamos.example.',
      ],
    },
    {
      subject: 'Apareció algo dentro del asiento',
      mails: [
        '>Hola, {nombre}:\n\nAl quitar la tela vieja encontramos, entre las cinchas: tres monedas de 1974, un arete de plata y una carta a los Reyes Magos. Te lo guardo en una bolsa.\n\nLa madera está sana. Seguimos con lo acordado, para el {entrega}.',
        'No lo puedo creer. El arete es de mi abuela, lleva cuarenta años culpando a mi tía.\n\nGracias, de verdad.',
      ],
    },
    {
      subject: 'La tela llega con retraso',
      mails: [
        '>Hola, {nombre}:\n\nTe aviso con tiempo: el proveedor nos entrega tu tela cuatro días tarde. Adelanto la espuma y los vivos para no mover la fecha, pero si algo falla serás la primera persona en saberlo.',
        'Gracias por avisar antes y no después. Sin problema.',
      ],
    },
  ],
  ready: [
    {
      subject: 'Tu encargo está listo',
      mails: [
        '>Hola, {nombre}:\n\nLa orden #{orden} está terminada. Quedan por liquidar {resto}: puedes transferir o pagar al recibirlo.\n\n¿Te queda bien mañana entre diez y una?',
        '¡Qué rápido! Mañana a las once estoy en casa. Pago con tarjeta si llevan la terminal.',
        '>La llevamos. Nos vemos a las once.',
      ],
    },
    {
      subject: 'Entrega de la orden #{orden}',
      mails: [
        'Hola. ¿Podrían entregar en la tarde? En la mañana hay mercado en la calle y no entra ni una bicicleta.',
        '>Sin problema, vamos a las cinco. El saldo es de {resto}.',
      ],
    },
  ],
  delivered: [
    {
      subject: 'Gracias',
      mails: [
        'Marta:\n\nSolo para decirles que quedó precioso. Mi papá se sentó, no dijo nada durante un minuto, y en él eso es una ovación de pie.\n\nYa le pasé su número a medio edificio.',
        '>Ese minuto nos lo quedamos, {nombre}. Gracias por escribir.\n\nLos primeros quince días evita el sol directo, para que la tela se asiente parejo.',
      ],
    },
    {
      subject: 'Una costura suelta',
      mails: [
        'Hola. Todo muy bien desde la entrega, pero hoy vi que se soltó un poco la costura de la esquina izquierda. ¿Eso lo cubre la garantía?',
        '>Claro que sí, costuras y estructura tienen un año. Pasa Beto el martes con aguja curva, son diez minutos. Y una disculpa.',
        'Quedó perfecto. Beto es un artista.',
      ],
    },
    {
      subject: '¿Cómo se limpia?',
      mails: [
        'Hola, Marta. Pregunta urgente: vino tinto. En el asiento. Ahora.',
        '>Seca sin tallar, con papel. Después agua mineral y otra vez papel. NADA de sal ni de vino blanco, eso es de película.\n\nMándame foto en una hora.',
        'Salió. Eres una santa. Mi cuñado ya no está invitado.',
      ],
    },
    {
      subject: 'Factura de la orden #{orden}',
      mails: [
        'Buen día:\n\n¿Me apoyan con la factura por los {total}? Uso de CFDI: gastos en general. Adjunto no les puedo mandar la constancia porque mi correo no me deja, se la llevo en papel.',
        '>Con la razón social basta. Te llega hoy desde admin@losalamos.example.',
      ],
    },
    {
      subject: 'Otra silla para la colección',
      mails: [
        'Hola otra vez. Ya saben cómo es esto: arreglan una cosa y las demás empiezan a verse viejas. Tengo una butaca que pide lo mismo. ¿Paso el sábado?',
        '>Así empieza todo el mundo, {nombre}. El sábado antes de la una, y trae el cojín si lo tiene.',
      ],
    },
  ],
};

/** Standard mails that the workshop sends to all clients, by the quote's stage. */
export const ROUTINE: Record<Stage, { subject: string; text: string }> = {
  refused: {
    subject: 'Gracias por tu tiempo',
    text: 'Hola, {nombre}:\n\nGracias por avisarnos. Guardamos tu cotización {cotizacion}: si más adelante la retomas, respondemos con los mismos materiales.',
  },
  sent: {
    subject: 'Tu cotización {cotizacion}',
    text: 'Hola, {nombre}:\n\nTe enviamos la cotización {cotizacion} por {total}. Vale hasta el {vence}. Para apartar la fecha pedimos el 50 % de anticipo.\n\nCualquier duda, responde a este correo.[pdf]',
  },
  working: {
    subject: 'Recibimos tu anticipo de la orden #{orden}',
    text: 'Hola, {nombre}:\n\nTu anticipo ya está registrado y tu trabajo entró al taller como la orden #{orden}. Entrega prevista: {entrega}.\n\nGracias por tu confianza.',
  },
  ready: {
    subject: 'La orden #{orden} está lista',
    text: 'Hola, {nombre}:\n\nTu trabajo está terminado. El saldo es de {resto}. Responde con el día y la hora que te queden mejor para la entrega.',
  },
  delivered: {
    subject: '¿Todo bien con la orden #{orden}?',
    text: 'Hola, {nombre}:\n\nYa pasaron unos días desde la entrega y queremos saber si todo quedó como esperabas. Recuerda que costuras y estructura tienen un año de garantía.',
  },
};

/** Clients' replies to standard mails. */
export const SHORT_REPLIES = [
  'Recibido, gracias.',
  'Perfecto, muchas gracias.',
  'Gracias. Lo reviso y les digo.',
  'Muy amables, gracias.',
  'De acuerdo. Saludos.',
  'Gracias, Marta. Buen fin de semana.',
  'Enterado. Les marco por teléfono en la tarde.',
  '👍',
];

/** Clients' automatic replies to the user's mails, used in turn. */
export const ANSWERS = [
  'Hola, Marta:\n\nGracias por responder tan rápido. Me parece bien, adelante.\n\n¿Necesitan algo más de mi parte?',
  'Recibido. Lo veo con calma esta noche y te confirmo mañana.',
  'Perfecto. ¿Podría ser el sábado por la mañana?',
  '¡Gracias! Quedo al pendiente.',
];
