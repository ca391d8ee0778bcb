import medium from '@fontsource/noto-sans-tc/500.css?inline';
import bold from '@fontsource/noto-sans-tc/700.css?inline';
import { addRules } from './fonts';

addRules(medium + bold);
