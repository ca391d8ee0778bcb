export interface Box {
  width: number;
  height: number;
}

export interface Page<T> {
  width: number;
  height: number;
  boxes: { box: T; x: number; y: number }[];
}

/** Puts boxes on pages like books on shelves, the tallest first. */
export function packShelves<T extends Box>(boxes: readonly T[], limit: number): Page<T>[] {
  const tallestFirst = [...boxes].sort((a, b) => b.height - a.height || b.width - a.width);
  const area = boxes.reduce((sum, { width, height }) => sum + width * height, 0);
  const widest = Math.max(...boxes.map(box => box.width));
  const length = Math.max(widest, Math.min(limit, Math.ceil(Math.sqrt(area) * 1.04)));

  const pages: Page<T>[] = [];
  let page: Page<T> = { width: 0, height: 0, boxes: [] };
  let shelf = { x: 0, y: 0, height: 0 };
  for (const box of tallestFirst) {
    if (shelf.x + box.width > length) shelf = { x: 0, y: shelf.y + shelf.height, height: 0 };
    if (pages.length === 0 || shelf.y + box.height > limit) {
      page = { width: 0, height: 0, boxes: [] };
      pages.push(page);
      shelf = { x: 0, y: 0, height: 0 };
    }
    page.boxes.push({ box, x: shelf.x, y: shelf.y });
    shelf.x += box.width;
    shelf.height = Math.max(shelf.height, box.height);
    page.width = Math.max(page.width, shelf.x);
    page.height = Math.max(page.height, shelf.y + box.height);
  }
  return pages;
}
