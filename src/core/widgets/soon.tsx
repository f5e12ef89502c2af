import { plainPage } from './plain_page';

export default plainPage('Vemra').default;
