import { useRouter } from 'expo-router';
import { useState } from 'react';
import { escolherCert, escolherZona } from '@/client/search/escolhas';
import { useLocalidade } from '@/client/search/localizacao';
import type { CertType } from '@/rules/certificates/selos';

export function useProcuraDoHero() {
  const router = useRouter();
  const localidade = useLocalidade();
  const [zona, setZona] = useState('');
  const [escreveu, setEscreveu] = useState(false);
  const [preenchida, setPreenchida] = useState(false);
  const [cert, setCert] = useState<CertType | null>(null);

  if (localidade && !preenchida) {
    setPreenchida(true);
    if (!zona) setZona(localidade);
  }

  function escrever(texto: string) {
    setEscreveu(true);
    setZona(texto);
  }

  // Only what the user chose travels, so a choice made on another search surface stays in force.
  function procurarNaZona() {
    if (escreveu) escolherZona(zona, 'inicio');
    if (cert) escolherCert(cert, 'inicio');
    router.push('/cliente/procurar');
  }

  return { zona, escrever, cert, setCert, procurarNaZona };
}
