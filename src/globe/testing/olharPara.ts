import { camaraPara } from '../camera/camara';
import { criarMatriz, modelo, multiplicar, perspetiva, vistaAfastada } from '../camera/matrizes';
import { GLOBO } from '../globo';

/** The camera and matrices of a view. */
export function olharPara(lon: number, lat: number, zoom: number) {
  const cam = camaraPara({ d: 0, fov: 0, perto: 0, longe: 0 }, zoom);
  const mm = modelo(criarMatriz(), lon, lat);
  const mvp = multiplicar(criarMatriz(), vistaAfastada(criarMatriz(), cam.d), mm);
  multiplicar(mvp, perspetiva(criarMatriz(), cam.fov, GLOBO.W / GLOBO.H, cam.perto, cam.longe), mvp);
  return { cam, mm, mvp };
}
