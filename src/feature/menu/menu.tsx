export { default } from '@/core/widgets/soon';
