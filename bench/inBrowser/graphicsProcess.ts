/**
 * Lets a browser draw canvases in a process of their own, as phones do, also on a machine without a graphics processor.
 * There the memory of each new canvas would otherwise count as the page's own work, and it costs more than the drawing.
 */
export const graphicsProcess = [
  '--ignore-gpu-blocklist',
  '--use-gl=angle',
  '--use-angle=swiftshader',
  '--enable-gpu-rasterization',
];
