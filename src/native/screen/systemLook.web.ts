/** Pages in frames follow it, too. */
export function setSystemLook(look: 'light' | 'dark'): void {
  document.documentElement.style.colorScheme = look;
}
