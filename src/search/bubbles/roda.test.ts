import { lugarDaBolha } from './roda';

test.each([[[-90]], [[-120, -60]], [[-150, -90, -30]], [[-90, -30, 30, 90, 150, -150]]])(
  'bubbles stand at %j degrees',
  (angulos) => {
    const medidos = angulos.map((_, k) => {
      const { left, top } = lugarDaBolha(k, angulos.length);
      return Math.round((Math.atan2(top + 21 - 106, left + 21 - 106) * 180) / Math.PI);
    });
    expect(medidos).toEqual(angulos);
  },
);
