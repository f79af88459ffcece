/** The service names icons as its web pages do: "fa-user-md". */
export const fixupWebIconName = (name: string) => name.replace('fa-', '');
