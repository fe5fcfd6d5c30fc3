/*
 * Builds the demo's address book from a fixed table of people. Each row passes through one
 * builder, which derives id, category, notes, favourite mark and whether there is an e-mail
 * address from the position. The short list then adds pictures and blocked marks; the long list
 * mixes names and companies from the same table and gets neither. Inserting or moving a row
 * therefore changes the ids and marks of the rows after it.
 */
import { type ContactPhone, PhoneType, type SimpleContact } from '#core/contacts/types.ts';

/** The contact form saves nobody without a name, so each of them has a first name. */
type Person = [firstName: string, lastName: string, company: string, jobTitle: string, ...phoneNumbers: string[]];

/** Customers, suppliers and neighbours of a joinery that works in France, in Belgium and in England. */
const PEOPLE: Person[] = [
  ['Élodie', 'Vauquelard', 'Maison Tuilefort', 'Architecte', '+33 6 39 98 10 01', '+33 1 99 00 20 01'],
  ['Marcus', 'Thornebrook', 'Thornebrook & Hasp', 'Site manager', '+44 20 7946 0201'],
  ['Anaïs', 'Rocquembert', '', '', '+33 6 39 98 10 02'],
  ['Hugo', 'Tavolard', 'Menuiserie Tavolard', 'Menuisier', '+33 3 65 71 00 03'],
  ['Joost', 'Van den Wyngaeckel', 'Wyngaeckel Hout', 'Zaakvoerder', '+32 460 00 02 04'],
  ['Priya', 'Ashwellan', 'Larkmere Interiors', 'Designer', '+44 113 496 0205'],
  ['Théo', 'Brindacier', '', '', '+33 6 39 98 10 06', '+33 5 36 49 00 06'],
  ['Marie-Françoise', 'de la Roncheraie-Villeperdue', 'Domaine de la Roncheraie', 'Propriétaire', '+33 6 39 98 10 07'],
  ['Oma', '', '', '', '+32 2 308 02 08'],
  ['Gwendoline', 'Pettifrost', 'Quillmarsh School', 'Bursar', '+44 20 7946 0209'],
  ['Ismaël', 'Kerbouziane', 'Transports Volepierre', 'Chauffeur', '+33 6 39 98 10 10'],
  ['Zoé', 'Lantremange', 'Lantremange & Filles', 'Ébéniste', '+32 460 00 02 11'],
  ['Callum', 'Dunwhistle', '', '', '+44 113 496 0212'],
  ['Odile', 'Marchecourt', 'Quincaillerie du Beffroi', 'Gérante', '+33 3 65 71 00 13'],
  ['Noémie', 'Castelfranche', 'Cabinet Castelfranche', 'Comptable', '+33 1 99 00 20 14', '+33 6 39 98 10 14'],
  ['Baptiste', 'Orgeval-Quénut', '', '', '+33 6 39 98 10 15'],
  ['Fenella', 'Crookshaw', 'Crookshaw Timber', 'Sales', '+44 20 7946 0216'],
  ['Lucien', 'Mirepoulx', 'Mairie de Saint-Amblard', 'Adjoint aux travaux', '+33 3 65 71 00 17'],
  ['Wout', 'Hazelaerts', 'Hazelaerts Trappen', 'Installateur', '+32 460 00 02 18'],
  ['Saoirse', 'Mullindarragh', 'Mullindarragh Lettings', 'Agent', '+44 113 496 0219'],
  ['Côme', 'Fauvernier', '', '', '+33 6 39 98 10 20'],
  ['Inès', 'Bellacorte', 'Hôtel des Trois Rivages', 'Directrice', '+33 4 65 71 00 21', '+33 6 39 98 10 21'],
  ['Tobias', 'Wexcombe', 'Wexcombe Glazing', 'Estimator', '+44 20 7946 0222'],
  ['Aurélien', 'Poidevaux', 'Peintures Poidevaux', 'Peintre', '+33 6 39 98 10 23'],
  ['Maïlys', 'Grandcombe', '', '', '+33 6 39 98 10 24'],
  ['Régis', 'Lampretout', 'Papeterie Encre & Cie', 'Vendeur', '+33 3 65 71 00 25'],
  ['Hendrik', 'Loosveldermans', '', '', '+32 460 00 02 26'],
  ['Beatrix', 'Allardyce-Fenn', 'Fenn House Museum', 'Curator', '+44 20 7946 0227'],
  ['Yanis', 'Dubrequet', 'Électricité Dubrequet', 'Électricien', '+33 6 39 98 10 28'],
  ['Solène', 'Kermadeuc', 'Librairie La Marge', 'Libraire', '+33 2 61 91 00 29'],
  ['Papa', '', '', '', '+33 6 39 98 10 30'],
  ['Rupert', 'Oakhanger', 'Oakhanger Farm', 'Owner', '+44 113 496 0231'],
  ['Clémence', 'Aubrillac', 'Notaires Aubrillac', 'Notaire', '+33 1 99 00 20 32'],
  ['Gaspard', 'Trévilliers', '', '', '+33 6 39 98 10 33'],
  ['Lieselotte', 'Vanderquaede', 'Vanderquaede Logistics', 'Planner', '+32 2 308 02 34'],
  ['Nadia', 'Oulmezoud', 'Crèche Les Pinsons', 'Directrice', '+33 3 65 71 00 35'],
  ['Edmund', 'Farthingley', '', '', '+44 20 7946 0236'],
  ['Perrine', 'Soulanges', 'Atelier Soulanges', 'Tapissière', '+33 6 39 98 10 37'],
  ['Mathéo', 'Vercourt', 'Vercourt Couverture', 'Couvreur', '+33 6 39 98 10 38'],
  ['Imogen', 'Starlingham', 'Starlingham Studio', 'Photographer', '+44 113 496 0239'],
  ['Ömer', 'Yıldızkaya', 'Yıldızkaya Carrelages', 'Carreleur', '+32 460 00 02 40'],
  ['Apolline', 'Quesneville', '', '', '+33 6 39 98 10 41'],
  ['Dirk', 'Mostaerdt', 'Café De Zwaluw', 'Uitbater', '+32 2 308 02 42'],
  ['Mireille', 'Volepierre', 'Livraisons Volepierre', 'Gérante', '+33 3 65 71 00 43'],
  ['Harriet', 'Blythewick', 'Blythewick Primary', 'Head teacher', '+44 20 7946 0244'],
  ['Rémi', 'Chantepleure', 'Chantepleure Paysages', 'Jardinier', '+33 6 39 98 10 45'],
  ['Salomé', 'Dargenteau', '', '', '+33 6 39 98 10 46'],
  ['Owen', 'Pryddwyn', 'Pryddwyn Joinery', 'Joiner', '+44 113 496 0247'],
  ['Éléonore', 'Vassivière', 'Banque du Vieux Pont', 'Conseillère', '+33 1 99 00 20 48'],
  ['Simão', 'Castanheirinho', '', '', '+33 6 39 98 10 49'],
  ['Tilde', 'Overgaarden', 'Overgaarden Design', 'Designer', '+44 20 7946 0250'],
  ['Lazare', 'Montcibert', 'Serrurerie Montcibert', 'Serrurier', '+33 6 39 98 10 51'],
  ['Maud', 'Pierrelaye-Duchamblay', 'Mairie de Saint-Amblard', 'Urbanisme', '+33 3 65 71 00 52'],
  ['Jasper', 'Nethercliffe', '', '', '+44 113 496 0253'],
  ['Fatou', 'Dianguéré', 'Traiteur Le Fromager', 'Cheffe', '+33 6 39 98 10 54'],
  ['Kobe', 'Ruysschenaert', '', '', '+32 460 00 02 55'],
  ['Victoire', 'Hautecombelle', 'Galerie Hautecombelle', 'Galeriste', '+33 1 99 00 20 56'],
  ['Nils', 'Åkerstrand', 'Åkerstrand Timber', 'Supplier', '+44 20 7946 0257'],
  ['Dr', 'Quillfeather', 'Quillfeather Dental', 'Dentist', '+44 113 496 0258'],
  ['Margaux', 'Tisserenc', '', '', '+33 6 39 98 10 59'],
];

/**
 * Handed out in turn to every sixth contact: index 0 gets the first, 6 the second, 12 the third
 * and 18 the first again.
 */
const NOTES = [
  'Escalier en chêne, pose en deux jours.\nPréfère être appelée le matin.',
  'Wants the sash windows before the winter term.',
  'Paie à réception. Toujours confirmer par SMS.',
];

/**
 * The type is tested on the spaced form: '+33 6 39 98 10 01' is MOBILE wherever it stands, while
 * '+33 1 99 00 20 14' is MAIN in first place and WORK later. A number written without spaces never
 * matches the pattern and is typed by its position alone.
 */
const toPhone = (number: string, index: number): ContactPhone => ({
  number,
  normalNumber: number.replace(/[\s+]/g, ''),
  type: /^\+(33 [67]|32 4)/.test(number) ? PhoneType.MOBILE : index === 0 ? PhoneType.MAIN : PhoneType.WORK,
});

/**
 * NFD splits an accented letter into a plain letter and a mark, and the filter drops only the
 * mark: 'Élodie' gives elodie. The dotless ı has no such split and goes entirely, so 'Yıldızkaya'
 * gives yldzkaya.
 */
const toMailName = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[^a-zA-Z]/g, '')
    .toLowerCase();

/**
 * The same index gives the same marks each time. Index 6 becomes contact-7 in category-1 with the
 * second note; index 9 is a favourite.
 */
function createContact([firstName, lastName, company, jobTitle, ...numbers]: Person, index: number): SimpleContact {
  const email = `${toMailName(firstName)}@${toMailName(lastName) || 'mail'}.example`;
  return {
    id: `contact-${index + 1}`,
    categoryId: `category-${(index % 3) + 1}`,
    firstName,
    lastName,
    company,
    jobTitle,
    notes: index % 6 === 0 ? NOTES[(index / 6) % NOTES.length] : '',
    favorite: index % 9 === 0,
    blocked: false,
    phones: numbers.map(toPhone),
    emails: index % 3 === 2 ? [] : [{ email, type: company ? 'work' : 'home' }],
  };
}

/** By last name. They can neither call the user nor write to them. */
const BLOCKED_PEOPLE = ['Nethercliffe', 'Ruysschenaert'];

/**
 * The spreads come last, so the blocked mark replaces the builder's false. A condition that fails
 * adds no key: index 0, 3 and 6 get portrait-1, portrait-4 and portrait-7, the contacts between
 * them have no imageUrl at all.
 */
export const createContacts = (origin: string): SimpleContact[] =>
  PEOPLE.map(createContact).map((contact, index) => ({
    ...contact,
    ...(index % 3 === 0 && { imageUrl: `${origin}/pictures/portrait-${index + 1}.svg` }),
    ...(BLOCKED_PEOPLE.includes(contact.lastName ?? '') && { blocked: true }),
  }));

/**
 * Wraps around the end of the table: with its 60 rows, index 61 reads row 1.
 */
const pick = (index: number, field: 0 | 1 | 2) => PEOPLE[index % PEOPLE.length]?.[field] ?? '';

/** For lists as long as those of the largest customers. Each has a number of its own. */
export const createManyContacts = (count: number): SimpleContact[] =>
  Array.from({ length: count }, (_, index) => {
    // Steps of 17 keep the numbers apart: +33610000000, then +33610000017. Eight digits follow the
    // 6 up to an index of 5,294,117.
    const number = `+336${10_000_000 + index * 17}`;
    // Moves the last names on by one with each full pass through the table: index 0 is Élodie
    // Vauquelard, index 60 Élodie Thornebrook. A full name returns only after 60 passes, at index
    // 3600.
    const other = index + Math.floor(index / PEOPLE.length);
    return createContact([pick(index, 0), pick(other, 1), pick(other * 7, 2), '', number], index);
  });

/** With the spam number they fill more than one page. They occur nowhere else. */
export const BLOCKED_NUMBERS = [
  '33162000411',
  '33162000412',
  '33270000513',
  '33948000614',
  '442079460777',
  '3228080099',
];
