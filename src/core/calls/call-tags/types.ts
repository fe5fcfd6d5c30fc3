/** A tag that the company defined for its calls. */
export type CallTagDefinition = {
  tagId: string;
  tagName: string;
  tagColor: string;
};
