/** @jsxImportSource preact */
import { useEffect, useState } from 'preact/hooks';

export const Waiting = () => <div class="waiting" role="status" aria-label="Loading" />;

/** New data is on its way for what stays on show. */
export const Busy = () => <div class="busy" role="status" aria-label="Updating" />;

export const Message = ({ text, isError = false }: { text: string; isError?: boolean }) => (
  <p class={isError ? 'message error' : 'message'} role={isError ? 'alert' : 'note'}>
    {text}
  </p>
);

/** Without `onRetry` another try would end alike. */
export const Failure = ({ text, onRetry }: { text: string; onRetry?: () => void }) => (
  <div class="failure">
    <Message text={text} isError />
    {onRetry && (
      <button type="button" class="action" onClick={onRetry}>
        Retry
      </button>
    )}
  </div>
);

const patienceMs = 10_000;

/** What the app is still asking for. It tells when there is nothing or when it failed, so this never says "none". */
export const Awaited = () => {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patienceMs);
    return () => clearTimeout(timer);
  }, []);
  return isLate ? <Message text="This takes longer than usual." /> : <Waiting />;
};
