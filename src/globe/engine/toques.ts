// What each gesture does to the globe. Coordinates are points of its frame.
import { alvoDoCirculo, alvoDoDuploToque, terraMaisPerto, vistaDaTerra } from '../camera/alvos';
import { geoDoEcra } from '../camera/camara';
import { apanhar, voarPerto } from '../camera/movimento';
import { apertarVista, arrastarVista, inerciaAoLargar, limitarLat } from '../camera/vista';
import { ouNada } from '../diagnostico';
import { GLOBO, type LonLat } from '../globo';
import { eCirculo, grupoEm, membros } from '../layout/arrumacao';
import type { Zona } from '../zones/zona';
import { zonaDaTerra, zonaDoCirculo, zonaEm } from '../zones/zonaEm';
import { comandosDe } from './comandos';
import { type Marcas, type Motor, pedirQuadro } from './motor';

function pontoEm({ cena }: Motor, x: number, y: number): LonLat | null {
  // Until the first picture the camera is all zeros, and there is nothing to touch.
  return cena && cena.cam.d > 0 ? geoDoEcra(x, y, GLOBO.W, GLOBO.H, cena.cam, cena.mm) : null;
}

function zonaDoMapaEm(motor: Motor, x: number, y: number): Zona | null {
  const ponto = pontoEm(motor, x, y);
  // A touch that gives no point skips the lookup. The zoom takes part in it, so the same point
  // need not give the same zone at another zoom.
  return ponto && ouNada(() => zonaEm(ponto.lon, ponto.lat, motor.movimento.vista.zoom, motor.terras));
}

/**
 * Gives the zone of the marker at a point, or null when there is none. A circle stands for several
 * places, so its zone is worked out from all its members; another marker uses its first place.
 */
function zonaDoMarcadorEm({ marcas, movimento }: Motor, x: number, y: number): Zona | null {
  const g = marcas ? grupoEm(marcas.A, x, y) : -1;
  if (!marcas || g < 0) return null;
  const { T, A } = marcas;
  return ouNada(() =>
    eCirculo(A, g) ? zonaDoCirculo(T, membros(A, g), movimento.vista.zoom) : zonaDaTerra(T, A.gPrimeiro[g]!),
  );
}

/**
 * Both the drag and the pinch begin here, before either changes the view.
 */
export function pousar(motor: Motor): void {
  apanhar(motor.movimento);
  pedirQuadro(motor);
}

export function arrastar(motor: Motor, dx: number, dy: number): void {
  arrastarVista(motor.movimento.vista, dx, dy);
  pedirQuadro(motor);
}

/** The velocity is in points per second. */
export function largar(motor: Motor, vx: number, vy: number): void {
  // The inertia works in points per millisecond, so 1500 points per second becomes 1.5.
  motor.movimento.inercia = inerciaAoLargar(vx / 1000, vy / 1000);
  pedirQuadro(motor);
}

export function apertar(motor: Motor, fator: number): void {
  apertarVista(motor.movimento.vista, fator);
  pedirQuadro(motor);
}

export function duploToque(motor: Motor, x: number, y: number): void {
  // The target is worked out from the view as it is now. The point may be null, and
  // `alvoDoDuploToque` is called all the same.
  voarPerto(motor.movimento, alvoDoDuploToque(motor.movimento.vista, pontoEm(motor, x, y)));
  pedirQuadro(motor);
}

function tocarNoMapa(motor: Motor, x: number, y: number): void {
  const { movimento, ouvintes } = motor;
  const zona = zonaDoMapaEm(motor, x, y);
  // Touching the map clears the chosen place first. The zone is then reported even when it is
  // null, so listeners also hear of a touch that found nothing.
  ouvintes.onEscolha?.(null);
  ouvintes.onToque?.(zona);
  // The zoom is kept, so this flight moves the centre without coming closer.
  if (zona) voarPerto(movimento, { lon: zona.lon, lat: limitarLat(zona.lat), zoom: movimento.vista.zoom });
}

function tocarNoGrupo(
  { movimento, ouvintes, altura }: Motor,
  { T, A }: Marcas,
  g: number,
  x: number,
  y: number,
): void {
  const lugares = membros(A, g);
  // For a circle, a target here means the camera should fly there, and nothing is chosen yet.
  // Null, which is also what a marker that is not a circle gets, leads on to choosing a place.
  const maisPerto = eCirculo(A, g) ? alvoDoCirculo(A, T, lugares, movimento.vista, altura) : null;
  if (maisPerto) {
    voarPerto(movimento, maisPerto);
    return;
  }
  // Of the members, the one nearest the finger is chosen. It is passed on as the pair `T` and `i`,
  // because an index means nothing without its list.
  const i = terraMaisPerto(A, lugares, x, y);
  ouvintes.onEscolha?.({ T, i });
  ouvintes.onToque?.(ouNada(() => zonaDaTerra(T, i)));
  voarPerto(movimento, vistaDaTerra(T, i, movimento.vista));
}

export function toque(motor: Motor, x: number, y: number): void {
  const { marcas } = motor;
  // Until the markers have been laid out a touch is ignored, even on bare map, since it could not
  // be told which of the two was meant.
  if (!marcas) return;
  const g = grupoEm(marcas.A, x, y);
  if (g < 0) tocarNoMapa(motor, x, y);
  else tocarNoGrupo(motor, marcas, g, x, y);
  pedirQuadro(motor);
}

/** The long press: opens the zone of the marker under the finger, else of the map. */
export function abrirZonaEm(motor: Motor, x: number, y: number): void {
  // The marker wins over the map beneath it, and the map is searched only when the marker search
  // gives nothing.
  const zona = zonaDoMarcadorEm(motor, x, y) ?? zonaDoMapaEm(motor, x, y);
  if (!zona) return;
  // The listener is told before the flight starts.
  motor.ouvintes.onZona?.(zona);
  comandosDe(motor).voarPara(zona, true);
}
