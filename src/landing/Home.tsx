import { ScrollView, View } from 'react-native';
import { FaixaVersaoNova } from '@/community/news/FaixaVersaoNova';
import { BETA_ABERTA } from '@/core/release/beta';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { BareScreen, WITH_INPUTS } from '@/ui/screen/BareScreen';
import { useHeaderRoom } from '@/ui/screen/HeaderFrame';
import { RESPIRO_INFERIOR } from '@/ui/theme/scales';
import { CartaoGooglePlay } from './beta/CartaoGooglePlay';
import { BannerDoChat } from './community/BannerDoChat';
import { ComunidadeDestaque } from './community/ComunidadeDestaque';
import { PisoJustoHome } from './floor/PisoJustoHome';
import { Rodape } from './footer/Rodape';
import { Hero } from './hero/Hero';
import { PilulaDeEntrar } from './hero/PilulaDeEntrar';
import { Coluna } from './kit/Coluna';
import { AbaixoDaDobra } from './scroll/AbaixoDaDobra';
import { ScrollPauseProvider, useScrollPauseHandlers } from './scroll/ScrollPauseProvider';
import { ComoFunciona } from './sections/ComoFunciona';
import { ConviteAoMassagista } from './sections/ConviteAoMassagista';
import { Ambientes, Servicos } from './sections/Faixas';
import { Portas } from './sections/Portas';
import { Confianca, Valor } from './sections/Promessas';
import { PartilhaHome } from './share/PartilhaHome';

/** The first screen, the same for visitors and for signed-in users. It never redirects. */
export function Home() {
  return (
    <ScrollPauseProvider>
      <HomeContent />
    </ScrollPauseProvider>
  );
}

function HomeContent() {
  const scrollHandlers = useScrollPauseHandlers();

  return (
    <BareScreen wide safeBottom>
      <ScrollView
        testID="landing"
        {...scrollHandlers}
        {...WITH_INPUTS}
        contentContainerClassName={RESPIRO_INFERIOR}
      >
        <Coluna className="px-3 pb-4 sm:px-6" style={{ paddingTop: useHeaderRoom() }}>
          <BrandHeader comChat right={<PilulaDeEntrar />} />
        </Coluna>
        <Coluna className="gap-4">
          <FaixaVersaoNova />
          {BETA_ABERTA && <CartaoGooglePlay />}
          <Hero />
        </Coluna>
        <AbaixoDaDobra>
          <View className="gap-14 pt-14">
            <Valor />
            <Servicos />
            <Ambientes />
            <ComoFunciona />
            <Confianca />
            <BannerDoChat />
            <ComunidadeDestaque />
            <ConviteAoMassagista />
            <PisoJustoHome />
            <PartilhaHome />
            <Portas />
            <Rodape />
          </View>
        </AbaixoDaDobra>
      </ScrollView>
    </BareScreen>
  );
}
