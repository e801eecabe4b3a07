// The browser's own cropper: a frame over the whole page, whose corners are dragged. Phones bring theirs.
import { type Area, drawAsJpeg } from './jpeg';
import { dragArea, type Grip } from './cropArea';
import type { Picked, PickedImage } from './pickers.types';
import { readScreenColours } from './screenColours';

const make = (tag: string, style: Partial<CSSStyleDeclaration>, ...children: (HTMLElement | string)[]) => {
  const element = document.createElement(tag);
  Object.assign(element.style, style);
  element.append(...children);
  return element;
};

/**
 * The vertical side comes first, as `makeCorner` splits the words in this order.
 */
const corners = { nw: 'top left', ne: 'top right', sw: 'bottom left', se: 'bottom right' } as const;

const makeCorner = (grip: keyof typeof corners, colour: string) => {
  const [vertical, horizontal] = corners[grip].split(' ') as ['top', 'left'];
  // The offset of half its size puts the middle of the square on the corner. Only a dot of 8
  // pixels radius is visible, but the whole square takes the finger.
  const corner = make('div', {
    position: 'absolute',
    width: '44px',
    height: '44px',
    [vertical]: '-22px',
    [horizontal]: '-22px',
    background: `radial-gradient(circle, ${colour} 8px, transparent 9px)`,
    cursor: `${grip}-resize`,
  });
  // Tells the frame's pointer handler which corner was gripped.
  corner.dataset.grip = grip;
  corner.setAttribute('data-testid', `CROPPER/${grip.toUpperCase()}`);
  return corner;
};

/** Answers what the frame encloses now. */
const addFrame = (picture: HTMLElement, colour: string): (() => Area) => {
  // Starts as the whole picture. A drag replaces this object and never changes it, so `start`
  // below keeps its values.
  let area: Area = { x: 0, y: 0, width: 1, height: 1 };
  const frame = make(
    'div',
    {
      position: 'absolute',
      border: `2px solid ${colour}`,
      boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.6)',
      cursor: 'move',
    },
    ...(Object.keys(corners) as (keyof typeof corners)[]).map(grip => makeCorner(grip, colour)),
  );
  // Percentages of the picture's box, so the frame still fits when the window changes its size.
  const place = () =>
    Object.assign(frame.style, {
      left: `${area.x * 100}%`,
      top: `${area.y * 100}%`,
      width: `${area.width * 100}%`,
      height: `${area.height * 100}%`,
    });
  frame.onpointerdown = down => {
    // Each move is measured from where the drag began. In a picture shown 400 pixels wide, pulling
    // the "se" corner 100 to the left gives -0.25, and a full width of 1 becomes 0.75.
    const start = area;
    // A press on a corner bubbles up to the frame; a target without a grip is the frame itself.
    const grip = ((down.target as HTMLElement).dataset.grip ?? 'frame') as Grip;
    // Keeps the moves coming when the finger leaves the frame.
    frame.setPointerCapture(down.pointerId);
    frame.onpointermove = move => {
      const { width, height } = picture.getBoundingClientRect();
      area = dragArea(start, grip, (move.clientX - down.clientX) / width, (move.clientY - down.clientY) / height);
      place();
    };
  };
  // Otherwise a mouse would go on dragging with its button released.
  frame.onpointerup = () => void (frame.onpointermove = null);
  place();
  picture.append(frame);
  return () => area;
};

const makeButton = (text: string, background: string, onclick: () => void) => {
  const look = {
    padding: '12px 28px',
    border: 'none',
    borderRadius: '8px',
    color: 'white',
    background,
    font: 'inherit',
  };
  const button = make('button', look, text);
  button.setAttribute('data-testid', `CROPPER/${text.toUpperCase()}`);
  return Object.assign(button, { onclick });
};

/**
 * Resolves with the chosen area, or with undefined after Cancel.
 */
const askForArea = (uri: string): Promise<Area | undefined> =>
  new Promise(resolve => {
    const { controls = 'white', toolbar = '#21436c' } = readScreenColours();
    const image = Object.assign(
      make('img', { display: 'block', maxWidth: '84vw', maxHeight: '74vh', userSelect: 'none' }) as HTMLImageElement,
      { src: uri, draggable: false },
    );
    // The frame's percentages refer to this box, hence the relative position. Without
    // `touchAction`, the browser would take a drag for scrolling and end its pointer events.
    const picture = make('div', { position: 'relative', touchAction: 'none' }, image);
    // Uses `page` before its declaration, which works because a button can call this only once the
    // page is built.
    const end = (area?: Area) => {
      page.remove();
      resolve(area);
    };
    const readArea = addFrame(picture, controls);
    // The relative position lifts the buttons above the frame's shadow, which darkens everything
    // around it.
    const buttons = make(
      'div',
      { display: 'flex', gap: '16px', position: 'relative' },
      makeButton('Cancel', '#555', () => end()),
      makeButton('Done', toolbar, () => end(readArea())),
    );
    const page = make(
      'div',
      {
        position: 'fixed',
        inset: '0',
        zIndex: '99999',
        display: 'flex',
        flexDirection: 'column',
        alignItems: 'center',
        justifyContent: 'center',
        gap: '32px',
        overflow: 'hidden',
        background: '#111',
        fontFamily: 'sans-serif',
      },
      picture,
      buttons,
    );
    document.body.append(page);
  });

export const cropInPage = async (file: Blob): Promise<Picked<PickedImage>> => {
  const uri = URL.createObjectURL(file);
  const share = await askForArea(uri);
  // Only now, since the image shows this address until the page is removed; done after Cancel too.
  URL.revokeObjectURL(uri);
  if (!share) return { kind: 'cancelled' };
  // Rejects for a file that the browser can't decode.
  const picture = await createImageBitmap(file);
  // Counted in the picture's own pixels, not those on the screen, and rounded to whole ones: 0.75
  // of 1001 is 750.75 and gives 751.
  const size = { width: Math.round(share.width * picture.width), height: Math.round(share.height * picture.height) };
  const area = { x: share.x * picture.width, y: share.y * picture.height, ...size };
  return { kind: 'picked', item: await drawAsJpeg(picture, area, size) };
};
