import type { ShopTexts } from './types';

export const es: ShopTexts = {
  categories: {
    photobook: { name: 'Fotolibros', about: 'Tus mejores historias, impresas y encuadernadas para generaciones.' },
    tabBook: { name: 'Libros rápidos', about: 'Un libro pequeño, listo antes de que se enfríe el café.' },
    accordion: { name: 'Acordeones', about: 'Despliega unas vacaciones enteras y guárdalas en el bolsillo.' },
    calendar: { name: 'Calendarios', about: 'Doce buenas razones para mirar la pared.' },
    prints: { name: 'Copias', about: 'Las fotos del móvil, por fin en tus manos.' },
    canvas: { name: 'Para la pared', about: 'Imágenes grandes para las habitaciones en las que vives.' },
    cards: { name: 'Tarjetas con foto', about: 'Pequeñas copias con sitio para unas palabras.' },
    gifts: { name: 'Regalos', about: 'Cosas que se usan todos los días.' },
  },
  products: {
    classic: {
      name: 'Fotolibro clásico',
      short: 'Tapa dura y páginas planas, hasta 60.',
      about:
        '<p>Una <b>tapa dura</b> con tu foto y páginas que <b>se abren del todo planas</b>: una panorámica cruza el pliegue sin cortes.</p><p>Tú eliges las fotos, nosotros proponemos el diseño.</p>',
    },
    linen: {
      name: 'Fotolibro de lino',
      short: 'Lino natural por fuera, papel mate sedoso por dentro.',
      about:
        '<p><b>Lino natural</b> tejido, una ventanita para una foto y papel grueso mate sedoso. Para bodas, primeros años y todo lo que pasa una sola vez.</p>',
    },
    quick: {
      name: 'Libro rápido',
      short: 'Página a página, en unos minutos.',
      about: '<p>Una página, una foto, un toque. El <b>camino más corto</b> del móvil a un libro de verdad.</p>',
    },
    accordion: {
      name: 'Libro acordeón',
      short: 'Una larga tira de recuerdos, 10 × 10 cm plegada.',
      about:
        '<p>Tira, y todo el viaje queda de pie en la mesa. <b>Dos tapas duras</b> y entre ellas una tira de cartulina gruesa.</p>',
    },
    wallCalendar: {
      name: 'Calendario de pared',
      short: 'Trece hojas, empieza en cualquier mes.',
      about:
        '<p>Una foto grande para <b>cada mes</b> y una cuadrícula clara con los festivos. Empieza por el mes que quieras.</p>',
    },
    deskCalendar: {
      name: 'Calendario de mesa',
      short: 'Se sostiene solo, junto al café.',
      about: '<p>Una base firme, una espiral metálica y <b>doce vistas nuevas</b> para tu escritorio.</p>',
    },
    prints: {
      name: 'Copias de fotos',
      short: 'En papel fotográfico de verdad. Cuantas más, más baratas.',
      about:
        '<p>Reveladas en <b>papel fotográfico de verdad</b>, con colores para décadas. Añade todas las fotos que quieras: el precio por copia baja con la cantidad.</p>',
    },
    canvas: {
      name: 'Lienzo',
      short: 'Lienzo de algodón sobre bastidor, listo para colgar.',
      about:
        '<p>Tu foto sobre un grueso <b>lienzo de algodón</b>, tensado a mano en un bastidor de pino. El colgador ya está puesto.</p>',
    },
    poster: {
      name: 'Póster',
      short: 'Papel mate grueso, sin reflejos.',
      about:
        '<p>Negros profundos y <b>ningún reflejo</b>, en papel mate grueso. Llega enrollado en un tubo resistente.</p>',
    },
    yearbook: {
      name: 'Anuario',
      short: 'Un año entero en un volumen, de 40 a 100 páginas.',
      about:
        '<p>Doce meses uno junto a otro: <b>60 páginas</b> para empezar y hasta 100 si el año dio para mucho. El lomo crece con ellas.</p>',
    },
    planner: {
      name: 'Planificador de cocina',
      short: 'Una línea para cada día del año.',
      about:
        '<p>Largo y estrecho, para que quepa junto a la nevera: <b>una línea para cada día</b>, con los santos y sitio para el dentista.</p>',
    },
    yearSheet: {
      name: 'Póster del año',
      short: 'Doce meses en una hoja grande.',
      about: '<p>Una foto y, debajo, <b>todo el año</b>. Cuélgalo por donde pasen todos.</p>',
    },
    retro: {
      name: 'Copias retro',
      short: 'Con un borde blanco ancho para escribir.',
      about:
        '<p>Copias como las de la <b>cámara instantánea</b>, pero con las fotos que salieron bien. A partir de diez, en tres tamaños.</p>',
    },
    card: {
      name: 'Tarjetas con foto',
      short: 'Tu foto y, debajo, lo que quieras decir.',
      about:
        '<p>Gracias, saludos o solo un nombre: <b>una foto con una línea de texto</b>, en tres diseños y dos tamaños.</p>',
    },
    mug: {
      name: 'Taza con foto',
      short: 'Dos fotos y unas palabras, apta para lavavajillas.',
      about:
        '<p>Buenos días de parte de <b>tu gente favorita</b>: la imagen rodea la taza y sigue brillante durante años, también en el lavavajillas.</p>',
    },
  },
  words: {
    format: 'Formato',
    pages: 'Páginas',
    paper: 'Papel',
    cover: 'Cubierta',
    material: 'Material',
    matte: 'mate',
    silk: 'mate sedoso',
    glossy: 'brillante',
    hard: 'dura, con tu foto',
    linen: 'lino natural',
    soft: 'blanda',
    cotton: 'algodón, 380 g/m²',
    ceramic: 'cerámica blanca',
    bestseller: 'Más vendido',
    novelty: 'Nuevo',
    chooseFormat: 'Elige un formato',
    pieces: '',
    from: 'desde',
  },
  delivery: {
    title: 'Entrega',
    express: {
      label: 'Entrega exprés',
      sub: '<b>en 2 días laborables</b>',
      header: 'Entrega exprés',
      text: '<p>Pide antes del mediodía e imprimimos el mismo día. El mensajero llega <b>dos días laborables</b> después.</p>',
    },
    standard: {
      label: 'Entrega estándar',
      sub: '<b>en 5 a 7 días laborables</b>',
      header: 'Entrega estándar',
      text: '<p>En tu puerta o en un punto de recogida cercano. Te enviamos un enlace para seguir el paquete.</p>',
    },
  },
  promise: {
    title: 'Conviene saberlo',
    quality: {
      label: 'Te gusta o lo reimprimimos',
      sub: 'Gratis, durante 30 días',
      header: 'Te gusta o lo reimprimimos',
      text: '<p>Si algo de tu pedido no está bien, escríbenos en un plazo de <b>30 días</b>. Lo imprimimos otra vez o te devolvemos el dinero.</p>',
    },
    code: { label: '20 % en tu primer fotolibro', sub: 'Toca el código para copiarlo' },
  },
  campaign: {
    title: 'El verano en un libro',
    line: 'Fotolibros hasta un 35 % menos',
    about: 'La arena ya salió de los zapatos, las fotos siguen en el móvil. Dales un sitio mejor.',
  },
  banners: {
    summer: { title: 'El verano en un libro', line: 'Hasta un 35 % menos' },
    calendar: { title: 'Un año muy tuyo', line: 'Calendarios desde cualquier mes' },
    prints: { title: 'Fuera del móvil', line: 'Copias en papel fotográfico' },
    canvas: { title: 'Habitación con vistas', line: 'Lienzo listo para colgar' },
  },
  messages: {
    welcome: { title: '¡Te damos la bienvenida!', line: 'Tu primer fotolibro cuesta un 20 % menos.' },
    code: { title: 'Un regalo para ti', line: 'El código SUNNY20 te espera en la tienda.' },
    projects: { title: 'Tus proyectos están a salvo', line: 'Empieza en el móvil y termina cuando quieras.' },
  },
  payments: {
    'Online transfer': 'Transferencia en línea',
    Card: 'Tarjeta',
    'BLIK, test version': 'BLIK, versión de prueba',
    'Google Pay, card form': 'Google Pay, formulario de tarjeta',
    'Open banking': 'Banca abierta',
  },
};
