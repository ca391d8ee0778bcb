import { type BoxProps, HealthAdvice, Picture, PictureButton, Screen, Text, type ViewNode } from '#view';

/** The common parts of all screens before the game: landscape, logo, age badge and small print. */
export function FrontScreen({ children, ...box }: BoxProps & { name: string }): ViewNode {
  return (
    <Screen background="login" {...box}>
      <Picture name="imgLogo" frame="Atlas/Loading/logo" y={430} />
      <PictureButton
        name="cadpa"
        frame="Atlas/Loading/age"
        pin={{ right: 20, top: 24, inset: true }}
        scale={0.85}
      >
        <Text size="note" width={80} height={30} y={-26}>
          适龄提示
        </Text>
      </PictureButton>
      {children}
      <HealthAdvice pin={{ bottom: 62 }} />
      <Text name="copyright" size="note" outline outlineWidth={2} pin={{ bottom: 22 }} />
    </Screen>
  );
}
