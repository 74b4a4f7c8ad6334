/*
 * Shows at which registration gate the massagistas are stopped, one row per gate in the order the
 * server sent. Each row opens the user list with that gate as its porta parameter.
 */
import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { juntar } from '../kit/texto';
import { Atalho } from './Atalho';
import { LinhaContada } from './LinhaContada';
import { idade } from './painel';
import type { Operacao } from './replies';

export function Funil({ funil }: { funil: Operacao['funil'] }) {
  return (
    <Card respiro="justo">
      <SectionTitle hint="Cada pessoa conta uma vez, na porta onde está parada. A perseguição automática dá três toques e cala-se.">
        Onde os massagistas param
      </SectionTitle>
      <Atalho rotulo="Ver os massagistas um a um" href="/admin/utilizadores">
        Ver um a um
      </Atalho>
      <View className="-mb-2">
        {funil.map(({ degrau, nome, pessoas, diasDaMaisAntiga }) => {
          // An age makes sense only where somebody is waiting, so an empty gate and the final
          // 'pronto' gate get none. With 4 people and diasDaMaisAntiga 0, a gate reads 'a mais
          // antiga é de hoje'.
          const espera =
            pessoas > 0 && degrau !== 'pronto' ? `a mais antiga ${idade(diasDaMaisAntiga)}` : null;
          return (
            <LinhaContada
              key={degrau}
              rotulo={nome}
              falado={`${juntar([`${nome}: ${pessoas}`, espera], ', ')}. Abre a lista.`}
              espera={espera}
              contagem={pessoas}
              tom={degrau === 'pronto' ? 'fim' : 'gold'}
              href={{ pathname: '/admin/utilizadores', params: { porta: degrau } }}
            />
          );
        })}
      </View>
    </Card>
  );
}
