import medium from '@fontsource/noto-sans-sc/500.css?inline';
import bold from '@fontsource/noto-sans-sc/700.css?inline';
import { addRules } from './fonts';

addRules(medium + bold);
