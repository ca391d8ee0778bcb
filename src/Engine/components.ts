import { Graphics } from './Draw/Graphics';
import { ClipPlayer } from './Motion/ClipPlayer';
import { MotionStreak } from './Motion/MotionStreak';
import { ParticleSystem } from './Motion/ParticleSystem';
import { Skeleton } from './Motion/Skeleton';
import { PolygonCollider } from './Physics/PolygonCollider';
import { registerComponents } from './Scene/Component';
import { Alignment } from './Widgets/Alignment';
import { Button } from './Widgets/Button';
import { EditBox } from './Widgets/EditBox';
import { Label } from './Widgets/Label';
import { LabelOutline } from './Widgets/LabelOutline';
import { Layout } from './Widgets/Layout';
import { Lettering } from './Widgets/Lettering';
import { Mask } from './Widgets/Mask';
import { ProgressBar } from './Widgets/ProgressBar';
import { RichText } from './Widgets/RichText';
import { ScrollView } from './Widgets/ScrollView';
import { Sprite } from './Widgets/Sprite';
import { Toggle } from './Widgets/Toggle';
import { ToggleGroup } from './Widgets/ToggleGroup';

// Views name components by their types: whoever builds a view imports this file.
registerComponents(
  Alignment,
  Button,
  ClipPlayer,
  EditBox,
  Graphics,
  Label,
  LabelOutline,
  Layout,
  Lettering,
  Mask,
  MotionStreak,
  ParticleSystem,
  PolygonCollider,
  ProgressBar,
  RichText,
  ScrollView,
  Skeleton,
  Sprite,
  Toggle,
  ToggleGroup,
);
