import { Button, type ButtonKind, Text, type ViewNode } from '#view';

interface SaleButtonProps {
  name: string;
  /** The name of the product. */
  words: string;
  kind?: ButtonKind;
  width?: number;
  x?: number;
  y?: number;
  right?: number;
}

/** A button that sells a product, with its name above its price. */
export function SaleButton({ words, width = 220, ...button }: SaleButtonProps): ViewNode {
  const room = width - 24;
  return (
    <Button {...button} width={width} height={92}>
      <Text size="note" outline y={24} width={room} height={28}>
        {words}
      </Text>
      <Text name="txtLabel" size={32} outline y={-10} width={room} height={42} />
    </Button>
  );
}
