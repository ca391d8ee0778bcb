/*
 * Binds the quality rows to the base class and defines no lookup of its own.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { QualityData } from './Item/QualityData';

/** The grades of quality. */
export class QualityCfg extends AbsConfig<QualityData> {
  static get ins(): QualityCfg {
    return QualityCfg.only(QualityCfg, QualityData);
  }
}
