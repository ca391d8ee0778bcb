import { ActorType } from '#core/Actor/ActorType';
import { HeroActor } from './HeroActor';

/** A city that is defended like a king, but is restored for the next wave. */
export class CityActor extends HeroActor {
  override readonly type = ActorType.City;
}
