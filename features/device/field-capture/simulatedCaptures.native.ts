// Phones capture at machines.
export {};
