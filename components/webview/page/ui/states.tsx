/** @jsxImportSource preact */
export const Waiting = () => <div class="waiting" role="status" aria-label="Loading" />;

/** New data is on its way for what stays on show. */
export const Busy = () => <div class="busy" role="status" aria-label="Updating" />;

export const Message = ({ text, isError = false }: { text: string; isError?: boolean }) => (
  <p class={isError ? 'message error' : 'message'} role={isError ? 'alert' : 'note'}>
    {text}
  </p>
);
