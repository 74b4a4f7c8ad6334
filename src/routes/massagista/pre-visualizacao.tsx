export { PreVisualizacao as default } from '@/therapist/home/preview/PreVisualizacao';
