import { type ComponentRef, type ReactNode, useState } from 'react';
import { type HostInstance, type ScrollView, View } from 'react-native';
import { moveFocus } from '@/platform/accessibility/pageFocus';
import { TitleRef } from '@/ui/SectionTitle';

function criarAncoras<Nome extends string>() {
  let rolo: ComponentRef<typeof ScrollView> | null = null;
  const vistas = new Map<Nome, ComponentRef<typeof View> | null>();
  const titulos = new Map<Nome, HostInstance>();

  return {
    /** For the `rolo` of `Screen`. */
    ligarRolo(novo: typeof rolo) {
      rolo = novo;
    },
    ligar(nome: Nome, vista: ComponentRef<typeof View> | null) {
      vistas.set(nome, vista);
    },
    /** The first title of a block is its own. */
    ligarTitulo(nome: Nome, titulo: HostInstance | null) {
      if (!titulo || titulos.has(nome)) return;
      titulos.set(nome, titulo);
      return () => void titulos.delete(nome);
    },
    /** Measures when asked: a browser reports no layout for a view that has only moved. */
    rolarAte(nome: Nome, { folga = 16, animated = true } = {}) {
      const conteudo = rolo?.getInnerViewRef();
      if (!conteudo) return;
      vistas
        .get(nome)
        ?.measureLayout(conteudo, (_x, y) => rolo?.scrollTo({ y: Math.max(0, y - folga), animated }));
      const titulo = titulos.get(nome);
      if (titulo) moveFocus(titulo);
    },
  };
}

export type Ancoras<Nome extends string> = ReturnType<typeof criarAncoras<Nome>>;

/** The named places of a scrolling screen. The result keeps its identity. */
export function useAncoras<Nome extends string>(): Ancoras<Nome> {
  return useState(criarAncoras<Nome>)[0];
}

interface PontoDeAncoraProps<Nome extends string> {
  ancoras: Ancoras<Nome>;
  nome: NoInfer<Nome>;
  children: ReactNode;
}

/** A block that the screen can scroll to, and whose title then takes the focus. */
export function PontoDeAncora<Nome extends string>({ ancoras, nome, children }: PontoDeAncoraProps<Nome>) {
  return (
    <View ref={(vista) => ancoras.ligar(nome, vista)} collapsable={false} className="gap-3">
      <TitleRef value={(titulo) => ancoras.ligarTitulo(nome, titulo)}>{children}</TitleRef>
    </View>
  );
}
