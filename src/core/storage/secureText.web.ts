/** A browser has no protected store. The session ends with the tab instead of staying on a shared computer. */
export const secureText = {
  read: async (key: string): Promise<string | null> => sessionStorage.getItem(key),
  write: async (key: string, text: string): Promise<void> => sessionStorage.setItem(key, text),
  remove: async (key: string): Promise<void> => sessionStorage.removeItem(key),
};
