import { SAMPLES } from '@/core/settings';
import { defineResponseTask, presentInForeground } from '@/platform/notifications';
import { registarCategoriaResponder } from './categoriaResponder';
import { ensureAndroidChannel } from './push';
import { tratarResposta } from './tratarResposta';

const TAREFA_DA_RESPOSTA = 'quorela-resposta-da-notificacao';

// This runs as the entry loads, because a reply typed into a notification starts the app with no screen.
if (!SAMPLES) {
  defineResponseTask(TAREFA_DA_RESPOSTA, tratarResposta);
  presentInForeground();
  void ensureAndroidChannel();
  void registarCategoriaResponder();
}
