// A phone has all code with the app.
export {};
