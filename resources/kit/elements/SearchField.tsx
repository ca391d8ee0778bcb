import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Button } from './Button.tsx';
import { Input } from './Input.ts';

const BUTTON = 132;

/** A search field, "txtEditBox", and its button "btnFind", for `SearchCom`. */
export function SearchField({
  placeholder,
  maxLength,
  ...box
}: BoxProps & { placeholder: string; maxLength: number }): ViewNode {
  const { width = 560, height = 66 } = box;
  return (
    <Box {...box} width={width} height={height}>
      <Input
        name="txtEditBox"
        placeholder={placeholder}
        maxLength={maxLength}
        width={width - BUTTON - 10}
        height={height - 2}
        left={0}
      />
      <Button name="btnFind" kind="green" label="搜索" width={BUTTON} height={height} right={0} />
    </Box>
  );
}
