/** Pages in frames take it over, too. */
export function setSystemLook(look: 'light' | 'dark'): void {
  document.documentElement.style.colorScheme = look;
}
