export { PerfilPublicoPorSlug as default } from '@/client/profile/PerfilPublicoPorSlug';
