import { beach } from './places/beach';
import { forest } from './places/forest';
import { garden } from './places/garden';
import { home } from './places/home';
import { mountain } from './places/mountain';
import { office } from './places/office';
import { park } from './places/park';
import { terrace } from './places/terrace';
import { deepTissue } from './services/deepTissue';
import { drainage } from './services/drainage';
import { hotStones } from './services/hotStones';
import { prenatal } from './services/prenatal';
import { reflexology } from './services/reflexology';
import { relaxation } from './services/relaxation';
import { shiatsu } from './services/shiatsu';
import { sports } from './services/sports';
import { thai } from './services/thai';
import { therapeutic } from './services/therapeutic';

export const services = {
  'relaxamento.jpg': relaxation,
  'terapeutica.jpg': therapeutic,
  'desportiva.jpg': sports,
  'tecidos-profundos.jpg': deepTissue,
  'drenagem.jpg': drainage,
  'pre-natal.jpg': prenatal,
  'pedras-quentes.jpg': hotStones,
  'reflexologia.jpg': reflexology,
  'shiatsu.jpg': shiatsu,
  'tailandesa.jpg': thai,
};

export const places = {
  'casa.jpg': home,
  'jardim.jpg': garden,
  'praia.jpg': beach,
  'parque.jpg': park,
  'montanha.jpg': mountain,
  'floresta.jpg': forest,
  'terraco.jpg': terrace,
  'escritorio.jpg': office,
};
