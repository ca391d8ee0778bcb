import { readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { SpriteFrame, whitePage } from '#engine/Draw/SpriteFrame';
import { clampText, shrinkText } from '#engine/Text/fitText';
import { escapeMarkup, parseMarkup } from '#engine/Text/markup';
import { layoutText, type TextLayout } from '#engine/Text/TextLayout';
import { advancesSource } from '../../tools/fonts/advances';

const style = { size: 10, bold: false, italic: false, underline: false, color: null, outline: null };

function linesOf(layout: TextLayout): string[] {
  return layout.lines.map(line => line.pieces.flatMap(piece => piece.characters).join(''));
}

it('measures by the font that is installed', () => {
  expect(readFileSync('src/Engine/Text/advances.ts', 'utf8')).toBe(advancesSource());
});

describe('wrapping', () => {
  // Chinese characters are 10 wide, so that five fit.
  it.each([
    ['Chinese breaks anywhere', '一二三四五六七', ['一二三四五', '六七']],
    ['no line begins with closing punctuation', '一二三四五，六', ['一二三四', '五，六']],
    ['nor with several of them', '一二三四五！”六', ['一二三四', '五！”六']],
    ['no line ends with opening punctuation', '一二三四《五六', ['一二三四', '《五六']],
    ['words stay whole', 'ab cdefghij k', ['ab ', 'cdefghij k']],
    ['Chinese and words may part', '一二三abcdef', ['一二三', 'abcdef']],
    ['a word longer than the line breaks', 'abcdefghijkl', ['abcdefghi', 'jkl']],
    ['numbers stay whole', '一二三12345', ['一二三', '12345']],
    ['blanks hang over the end', '一二三四五   六', ['一二三四五   ', '六']],
    ['line feeds count, also the last', '一\r\n\n二\n', ['一', '', '二', '']],
    ['an emoji stays whole', '一二三四👨‍👩‍👧五', ['一二三四👨‍👩‍👧', '五']],
  ])('%s', (_name, text, lines) => {
    const layout = layoutText([{ text, style }], { fontSize: 10, maxWidth: 50 });
    expect(linesOf(layout)).toEqual(lines);
    expect(layout.width).toBeLessThanOrEqual(50);
    expect(layout.height).toBe(lines.length * 12.5);
  });

  it('makes a line as high as its largest character and fits pictures into it', () => {
    const picture = new SpriteFrame(whitePage, { drawnWidth: 40, drawnHeight: 20 });
    const runs = [
      { text: '一', style },
      { text: '大', style: { ...style, size: 20 } },
      { text: '\n二', style },
      { text: '', style, picture },
    ];
    const { lines, width, height } = layoutText(runs, { fontSize: 10, lineHeight: 15 });
    expect(lines.map(line => [line.width, line.height])).toEqual([
      [30, 30],
      [40, 15],
    ]);
    expect([width, height]).toEqual([40, 45]);
  });
});

describe('fitting', () => {
  const boxed = { style, lineHeight: 0, width: 50, height: 12.5 };

  it.each([
    ['一二三四五', 12.5, ['一二三四五']],
    ['一二三四五六', 12.5, ['一二三四…']],
    ['一二三四五六七八九十百', 25, ['一二三四五', '六七八九…']],
    ['一二三四五六', 5, ['一二三四…']],
  ])('ends %s where a box %d high does', (text, height, lines) => {
    expect(linesOf(clampText({ ...boxed, text, height }))).toEqual(lines);
  });

  it.each([
    ['keeps what fits', '一二三四五', 12.5, 10, 1],
    ['shrinks a line', '一二三四五六', 12.5, 8, 1],
    ['rather wraps than gets unreadable', '一二三四五六七八九十', 25, 10, 2],
    ['ends before it gets unreadable', '一二三四五六七八九十百千', 12.5, 7, 1],
    ['shrinks and wraps', '一二三四五六七八九十百千', 25, 8, 2],
  ])('%s', (_name, text, height, size, lines) => {
    const layout = shrinkText({ ...boxed, text, height });
    expect(layout.lines[0].pieces[0].style.size).toBe(size);
    expect(layout.lines).toHaveLength(lines);
  });
});

describe('markup', () => {
  const flag = new SpriteFrame(whitePage, { name: 'flag1' });
  /** "text" for plain runs, else "text|marks". */
  function read(text: string): string[] {
    const runs = parseMarkup(text, 24, name => (name === 'flag1' ? flag : null));
    return runs.map(run => {
      const { size, bold, italic, underline, color, outline } = run.style;
      const marks = [
        bold && 'b',
        italic && 'i',
        underline && 'u',
        color?.toHex(),
        size !== 24 && size,
        outline && `${outline.color.toHex()}/${outline.width}`,
      ].filter(Boolean);
      return [run.picture?.name ?? run.text, ...marks].join('|');
    });
  }

  it.each([
    ['no <markup> 3<5', ['no <markup> 3<5']],
    ['<b>公会人数<color=#c77225>30</c></b>人', ['公会人数|b', '30|b|#c77225', '人']],
    ['<b>是否<color=#088C00>5</color>阳光</b>', ['是否|b', '5|b|#088c00', '阳光|b']],
    // Two colours opened, one closed.
    ['<color>获得<color=#088C00>5</color>阳光', ['获得', '5|#088c00', '阳光']],
    // A slip for the closing tag.
    ['<color=#fff661>0点刷新<c>后', ['0点刷新|#fff661', '后']],
    ['<outline color=#a53606 width=3>第</outline>章', ['第|#a53606/3', '章']],
    ['<outline width=\'3\' color="#644598">第</outline>', ['第|#644598/3']],
    ['<size=40>大</size>小</size>', ['大|40', '小']],
    ["奖<img src='flag1'/>励<img src='none' /><br/>完", ['奖', 'flag1', '励', '\n', '完']],
    ['<b>粗<i>斜</b>体</i><u>线</u></b></color>', ['粗|b', '斜|b|i', '体|i', '线|u']],
    ['a &lt;b&gt; &amp;lt; &what;', ['a <b> &lt; &what;']],
    ['<color=#f00><color=#0f0>绿</c>红</c>', ['绿|#00ff00', '红|#ff0000']],
  ])('%s', (text, runs) => {
    expect(read(text)).toEqual(runs);
  });

  it('shows escaped text exactly as it was typed', () => {
    const typed = `<b>&lt;</b> <img src='flag1'/> & "q" \\n`;
    expect(read(escapeMarkup(typed))).toEqual([typed]);
  });
});
