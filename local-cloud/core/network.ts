// Whether the phone's reachability probe gets its answer.
let online = true;

export const isOnline = () => online;
export const setOnline = (next: boolean) => {
  online = next;
};
