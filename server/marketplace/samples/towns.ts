const COORDINATES = {
  Albufeira: [37.093, -8.245],
  Almada: [38.675, -9.165],
  'Angra do Heroísmo': [38.662, -27.218],
  Aveiro: [40.639, -8.648],
  Beja: [38.015, -7.863],
  Braga: [41.55, -8.423],
  Bragança: [41.806, -6.757],
  Cascais: [38.704, -9.423],
  'Castelo Branco': [39.822, -7.491],
  Coimbra: [40.208, -8.423],
  Évora: [38.571, -7.909],
  Faro: [37.022, -7.93],
  Funchal: [32.66, -16.915],
  Guimarães: [41.443, -8.293],
  Lagos: [37.104, -8.678],
  Leiria: [39.744, -8.807],
  Lisboa: [38.725, -9.15],
  Loulé: [37.138, -8.022],
  Matosinhos: [41.185, -8.68],
  Oeiras: [38.697, -9.311],
  'Ponta Delgada': [37.748, -25.668],
  Portimão: [37.14, -8.541],
  Porto: [41.158, -8.617],
  Santarém: [39.236, -8.686],
  Setúbal: [38.529, -8.889],
  Sintra: [38.801, -9.378],
  Tavira: [37.127, -7.651],
  'Viana do Castelo': [41.698, -8.828],
  'Vila Nova de Gaia': [41.124, -8.612],
  Viseu: [40.661, -7.91],
} as const;

export type Town = keyof typeof COORDINATES;

export function placeOf(nome: Town) {
  const [lat, lng] = COORDINATES[nome];
  return { nome, lat, lng };
}
