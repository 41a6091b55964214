import type { Language } from '../shop/regions';

export type PageKind = 'terms' | 'privacy' | 'help' | 'contact';
type Section = [heading: string, text: string];

export interface PageTexts {
  /** Says that this is a sample. */
  note: string;
  titles: Record<PageKind, string>;
  terms: Section[];
  privacy: Section[];
  help: Section[];
  contact: { lead: string; hours: string };
}

/** Sample texts of the brands' pages. "{brand}" is the brand's name. */
export const pageTexts: Record<Language, PageTexts> = {
  en: {
    note: 'A sample text of the local test shop.',
    titles: { terms: 'Terms of service', privacy: 'Privacy policy', help: 'How can we help?', contact: 'About us' },
    terms: [
      ['Your order', 'A contract comes about when you press “Place Order” and we confirm it by e-mail.'],
      ['Your photos', 'They stay yours. {brand} uses them only to print what you ordered.'],
      ['Prices and delivery', 'All prices include tax. The cart shows the cost of delivery before you order.'],
      ['If something is wrong', 'Write to us within 30 days. We print it again or give your money back.'],
    ],
    privacy: [
      ['What we keep', 'Your account, your address and your orders, for as long as the law asks for it.'],
      ['Photos', 'We delete uploaded photos 90 days after the order has been delivered.'],
      ['Your rights', 'You may see, correct and delete your data at any time, in the app or by writing to us.'],
    ],
    help: [
      ['Will my photos be sharp enough?', 'The editor shows a warning on any photo that is too small for its place.'],
      ['Where is my project?', 'Under “My projects”. You can go on whenever you like.'],
      ['Can I change an order?', 'Yes, as long as it is in your cart. After that, write to us at once.'],
      ['How long does delivery take?', 'Five to seven working days; two with express delivery.'],
    ],
    contact: {
      lead: '{brand} prints photos for people who would rather hold them.',
      hours: 'Monday to Friday, 8 a.m. to 6 p.m.',
    },
  },
  pl: {
    note: 'Przykładowy tekst lokalnego sklepu testowego.',
    titles: { terms: 'Regulamin', privacy: 'Polityka prywatności', help: 'Jak możemy pomóc?', contact: 'O nas' },
    terms: [
      ['Twoje zamówienie', 'Umowa powstaje, gdy naciśniesz „Kupuję i płacę”, a my potwierdzimy to e-mailem.'],
      ['Twoje zdjęcia', 'Pozostają Twoje. {brand} używa ich tylko do wydrukowania zamówienia.'],
      ['Ceny i dostawa', 'Wszystkie ceny zawierają podatek. Koszt dostawy widać w koszyku przed zamówieniem.'],
      ['Gdy coś jest nie tak', 'Napisz do nas w ciągu 30 dni. Wydrukujemy jeszcze raz albo zwrócimy pieniądze.'],
    ],
    privacy: [
      ['Co przechowujemy', 'Konto, adres i zamówienia, tak długo, jak wymaga tego prawo.'],
      ['Zdjęcia', 'Przesłane zdjęcia usuwamy 90 dni po dostarczeniu zamówienia.'],
      ['Twoje prawa', 'W każdej chwili możesz zobaczyć, poprawić i usunąć swoje dane: w aplikacji albo pisząc do nas.'],
    ],
    help: [
      ['Czy moje zdjęcia będą ostre?', 'Edytor ostrzega przy każdym zdjęciu, które jest za małe na swoje miejsce.'],
      ['Gdzie jest mój projekt?', 'W zakładce „Moje projekty”. Możesz wrócić do niego, kiedy chcesz.'],
      ['Czy mogę zmienić zamówienie?', 'Tak, dopóki jest w koszyku. Później napisz do nas od razu.'],
      ['Ile trwa dostawa?', 'Od pięciu do siedmiu dni roboczych, a ekspresowa dwa.'],
    ],
    contact: {
      lead: '{brand} drukuje zdjęcia dla ludzi, którzy wolą trzymać je w ręku.',
      hours: 'Od poniedziałku do piątku, 8.00–18.00',
    },
  },
  de: {
    note: 'Ein Mustertext des lokalen Testshops.',
    titles: {
      terms: 'AGB',
      privacy: 'Datenschutz',
      help: 'Wie können wir helfen?',
      contact: 'Über uns',
    },
    terms: [
      ['Deine Bestellung', 'Der Vertrag entsteht, wenn du auf „Jetzt kaufen“ tippst und wir per E-Mail bestätigen.'],
      ['Deine Fotos', 'Sie bleiben deine. {brand} verwendet sie nur, um deine Bestellung zu drucken.'],
      [
        'Preise und Lieferung',
        'Alle Preise enthalten die Steuer. Die Lieferkosten siehst du im Warenkorb vor der Bestellung.',
      ],
      ['Wenn etwas nicht stimmt', 'Schreib uns innerhalb von 30 Tagen. Wir drucken neu oder erstatten dein Geld.'],
    ],
    privacy: [
      ['Was wir speichern', 'Dein Konto, deine Adresse und deine Bestellungen, so lange das Gesetz es verlangt.'],
      ['Fotos', 'Hochgeladene Fotos löschen wir 90 Tage nach der Lieferung.'],
      [
        'Deine Rechte',
        'Du kannst deine Daten jederzeit sehen, ändern und löschen: in der App oder mit einer Nachricht an uns.',
      ],
    ],
    help: [
      ['Sind meine Fotos scharf genug?', 'Der Editor warnt bei jedem Foto, das für seinen Platz zu klein ist.'],
      ['Wo ist mein Projekt?', 'Unter „Meine Projekte“. Du kannst jederzeit weitermachen.'],
      ['Kann ich eine Bestellung ändern?', 'Ja, solange sie im Warenkorb liegt. Danach schreib uns bitte sofort.'],
      ['Wie lange dauert die Lieferung?', 'Fünf bis sieben Werktage, mit Express zwei.'],
    ],
    contact: {
      lead: '{brand} druckt Fotos für Menschen, die sie lieber in der Hand halten.',
      hours: 'Montag bis Freitag, 8 bis 18 Uhr',
    },
  },
  fr: {
    note: 'Texte d’exemple de la boutique de test locale.',
    titles: {
      terms: 'Conditions d’utilisation',
      privacy: 'Confidentialité',
      help: 'Comment vous aider ?',
      contact: 'À propos de nous',
    },
    terms: [
      [
        'Votre commande',
        'Le contrat naît quand vous touchez « Commander et payer » et que nous confirmons par e-mail.',
      ],
      ['Vos photos', 'Elles restent à vous. {brand} ne les utilise que pour imprimer votre commande.'],
      ['Prix et livraison', 'Tous les prix sont TTC. Le panier affiche les frais de livraison avant la commande.'],
      ['En cas de problème', 'Écrivez-nous sous 30 jours. Nous réimprimons ou nous remboursons.'],
    ],
    privacy: [
      ['Ce que nous gardons', 'Votre compte, votre adresse et vos commandes, aussi longtemps que la loi le demande.'],
      ['Photos', 'Les photos envoyées sont supprimées 90 jours après la livraison.'],
      [
        'Vos droits',
        'Vous pouvez voir, corriger et supprimer vos données à tout moment, dans l’application ou en nous écrivant.',
      ],
    ],
    help: [
      ['Mes photos seront-elles nettes ?', 'L’éditeur signale chaque photo trop petite pour sa place.'],
      ['Où est mon projet ?', 'Dans « Mes projets ». Vous pouvez le reprendre quand vous voulez.'],
      [
        'Puis-je modifier une commande ?',
        'Oui, tant qu’elle est dans votre panier. Ensuite, écrivez-nous sans attendre.',
      ],
      ['Combien de temps prend la livraison ?', 'De cinq à sept jours ouvrés ; deux en express.'],
    ],
    contact: {
      lead: '{brand} imprime des photos pour ceux qui préfèrent les tenir en main.',
      hours: 'Du lundi au vendredi, de 8 h à 18 h',
    },
  },
  it: {
    note: 'Testo di esempio del negozio di prova locale.',
    titles: {
      terms: 'Termini e condizioni',
      privacy: 'Privacy',
      help: 'Come possiamo aiutarti?',
      contact: 'Chi siamo',
    },
    terms: [
      ['Il tuo ordine', 'Il contratto nasce quando tocchi “Ordina e paga” e noi confermiamo per e-mail.'],
      ['Le tue foto', 'Restano tue. {brand} le usa solo per stampare il tuo ordine.'],
      [
        'Prezzi e consegna',
        'Tutti i prezzi includono le tasse. Il carrello mostra il costo della consegna prima dell’ordine.',
      ],
      ['Se qualcosa non va', 'Scrivici entro 30 giorni. Ristampiamo o ti rimborsiamo.'],
    ],
    privacy: [
      ['Che cosa conserviamo', 'Il tuo account, l’indirizzo e gli ordini, per il tempo richiesto dalla legge.'],
      ['Foto', 'Cancelliamo le foto caricate 90 giorni dopo la consegna.'],
      ['I tuoi diritti', 'Puoi vedere, correggere e cancellare i tuoi dati in ogni momento, nell’app o scrivendoci.'],
    ],
    help: [
      ['Le mie foto saranno nitide?', 'L’editor segnala ogni foto troppo piccola per il suo posto.'],
      ['Dov’è il mio progetto?', 'In “I miei progetti”. Puoi continuare quando vuoi.'],
      ['Posso modificare un ordine?', 'Sì, finché è nel carrello. Dopo, scrivici subito.'],
      ['Quanto dura la consegna?', 'Da cinque a sette giorni lavorativi; due con l’espressa.'],
    ],
    contact: {
      lead: '{brand} stampa foto per chi preferisce tenerle in mano.',
      hours: 'Dal lunedì al venerdì, dalle 8 alle 18',
    },
  },
  es: {
    note: 'Texto de ejemplo de la tienda de prueba local.',
    titles: {
      terms: 'Condiciones de uso',
      privacy: 'Privacidad',
      help: '¿Cómo podemos ayudarte?',
      contact: 'Sobre nosotros',
    },
    terms: [
      ['Tu pedido', 'El contrato nace cuando tocas «Comprar y pagar» y lo confirmamos por correo.'],
      ['Tus fotos', 'Siguen siendo tuyas. {brand} solo las usa para imprimir tu pedido.'],
      [
        'Precios y entrega',
        'Todos los precios incluyen impuestos. La cesta muestra los gastos de envío antes del pedido.',
      ],
      ['Si algo no está bien', 'Escríbenos en un plazo de 30 días. Lo imprimimos otra vez o te devolvemos el dinero.'],
    ],
    privacy: [
      ['Qué guardamos', 'Tu cuenta, tu dirección y tus pedidos, durante el tiempo que pide la ley.'],
      ['Fotos', 'Borramos las fotos subidas 90 días después de la entrega.'],
      [
        'Tus derechos',
        'Puedes ver, corregir y borrar tus datos en cualquier momento, en la aplicación o escribiéndonos.',
      ],
    ],
    help: [
      ['¿Se verán nítidas mis fotos?', 'El editor avisa de cada foto que es demasiado pequeña para su sitio.'],
      ['¿Dónde está mi proyecto?', 'En «Mis proyectos». Puedes seguir cuando quieras.'],
      ['¿Puedo cambiar un pedido?', 'Sí, mientras esté en tu carrito. Después, escríbenos enseguida.'],
      ['¿Cuánto tarda la entrega?', 'De cinco a siete días laborables; dos con la entrega exprés.'],
    ],
    contact: {
      lead: '{brand} imprime fotos para quienes prefieren tenerlas en la mano.',
      hours: 'De lunes a viernes, de 8 a 18 h',
    },
  },
  cs: {
    note: 'Ukázkový text místního testovacího obchodu.',
    titles: {
      terms: 'Obchodní podmínky',
      privacy: 'Ochrana osobních údajů',
      help: 'Jak můžeme pomoci?',
      contact: 'O nás',
    },
    terms: [
      ['Vaše objednávka', 'Smlouva vzniká, když klepnete na „Objednat a zaplatit“ a my to potvrdíme e-mailem.'],
      ['Vaše fotky', 'Zůstávají vaše. {brand} je používá jen k tisku vaší objednávky.'],
      ['Ceny a doručení', 'Všechny ceny obsahují daň. Cenu doručení ukáže košík ještě před objednáním.'],
      ['Když něco není v pořádku', 'Napište nám do 30 dnů. Vytiskneme to znovu, nebo vrátíme peníze.'],
    ],
    privacy: [
      ['Co uchováváme', 'Váš účet, adresu a objednávky, po dobu, kterou žádá zákon.'],
      ['Fotky', 'Nahrané fotky mažeme 90 dnů po doručení.'],
      ['Vaše práva', 'Své údaje můžete kdykoli zobrazit, opravit a smazat: v aplikaci, nebo zprávou pro nás.'],
    ],
    help: [
      ['Budou moje fotky ostré?', 'Editor upozorní na každou fotku, která je na své místo příliš malá.'],
      ['Kde je můj projekt?', 'V části „Moje projekty“. Můžete pokračovat, kdy chcete.'],
      ['Mohu objednávku změnit?', 'Ano, dokud je v košíku. Potom nám hned napište.'],
      ['Jak dlouho trvá doručení?', 'Pět až sedm pracovních dnů, expresní dva.'],
    ],
    contact: {
      lead: '{brand} tiskne fotky pro lidi, kteří je raději drží v ruce.',
      hours: 'Pondělí až pátek, 8–18 hodin',
    },
  },
};
