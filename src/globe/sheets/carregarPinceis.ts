// Imports Skia, so it may only be loaded after `prepareCanvas`.
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { loadData, Skia, type SkTypeface } from '@shopify/react-native-skia';
import { LETRA_DO_ESTILO } from '../layout/nomesDoMapa';
import { pincelDasMarcas, pincelDosNomes } from './pinceis';
import { LETRA } from './sprites';

async function carregarFace(ficheiro: number): Promise<SkTypeface> {
  const face = await loadData(ficheiro, (dados) => Skia.Typeface.MakeFreeTypeFaceFromData(dados));
  if (!face) throw new Error('fonte ilegível');
  return face;
}

/** The two painters, with Inter sized for a screen of this pixel ratio. */
export async function carregarPinceis(pixel: number) {
  const [semibold, bold] = await Promise.all([carregarFace(Inter_600SemiBold), carregarFace(Inter_700Bold)]);
  const fonte = (face: SkTypeface, pontos: number) => Skia.Font(face, pontos * pixel);
  return {
    pixel,
    marcas: pincelDasMarcas(fonte(semibold, LETRA), fonte(bold, LETRA)),
    nomes: pincelDosNomes(fonte(bold, LETRA_DO_ESTILO[0]), fonte(semibold, LETRA_DO_ESTILO[1])),
  };
}

export type Pinceis = Awaited<ReturnType<typeof carregarPinceis>>;
