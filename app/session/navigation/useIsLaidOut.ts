/** Whether the page has a size. Phones keep that of a page that another covers. */
export const useIsLaidOut = () => true;
