/**
 * What each page is opened with when every page is opened: ids that the sample world has. Several queries open a page
 * several times; a page that needs none is not listed.
 */
export const queries: Record<string, Record<string, string | number | object>[]> = {
  'pages/agreement/agreement': [{ type: 1 }],
}
