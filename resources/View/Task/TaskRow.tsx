import { type BoxProps, Button, colors, ItemCell, Picture, Progress, Row, Text, type ViewNode } from '#view';

export const TASK = { width: 600, height: 122 } as const;

/** A task for `TaskItemCom`. */
export function TaskRow(): ViewNode {
  return (
    <Picture name="TaskItem" frame="Atlas/General/panel" mode="sliced" {...TASK}>
      <Text
        name="txtTitle"
        size="text"
        color={colors.brown}
        align="left"
        left={22}
        top={14}
        width={294}
        height={38}
      />
      <Progress name="progressBar" width={282} height={34} left={20} bottom={20}>
        <Text name="txtProgress" size="note" outline y={1} width={260} height={28} />
      </Progress>
      <Row name="items" height={88} gap={8} align="center" anchorX={1} right={184} y={1}>
        <ItemCell name="ItemCom" size={88} />
      </Row>
      <TaskButtons right={14} y={0} />
    </Picture>
  );
}

/** The button that leads to a task's feature, and the one that replaces it to claim the reward, for `AbsTaskCom`. */
export function TaskButtons(place: BoxProps): ViewNode[] {
  const face = { width: 156, height: 74, ...place };
  return [
    <Button name="btnGo" kind="blue" label="前往" {...face} />,
    <Button name="btnReceive" kind="green" label="领取" {...face} active={false} />,
  ].flat();
}
