/** The place in the list's data of the row that holds this element. */
export const getRowIndex = (element: Element) => Number(element.closest<HTMLElement>('[data-index]')?.dataset.index);

/** The rows of a virtual list that are at least partly in view. */
export function findVisibleRows(scroller: Element): Element[] {
  const view = scroller.getBoundingClientRect();
  return [...scroller.querySelectorAll('[data-index]')].filter((row) => {
    const { top, bottom } = row.getBoundingClientRect();
    return bottom > view.top && top < view.bottom;
  });
}
