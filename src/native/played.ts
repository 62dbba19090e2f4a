// Only the browser version plays parts of a phone.
export {};
