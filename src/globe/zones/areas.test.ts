import { geoContains } from 'd3-geo';
import { normLon } from '../globo';
import { camadaDe, dentro } from './areas';

test.each(['concelhos', 'distritos', 'paises'] as const)(
  '%s hold the points that d3 says they do',
  (nome) => {
    const erradas = camadaDe(nome).filter((area) => {
      const [oeste, sul, leste, norte] = area.caixa;
      const largura = leste - oeste + (oeste > leste ? 360 : 0);
      return Array.from({ length: 20 }, (_, k) => k + 1).some((k) => {
        const lon = normLon(oeste + largura * ((k * 0.7548776662) % 1));
        const lat = sul + (norte - sul) * ((k * 0.569840291) % 1);
        return dentro(area, lon, lat) !== geoContains(area.feicao, [lon, lat]);
      });
    });
    expect(erradas.map(({ props }) => props)).toEqual([]);
  },
);
