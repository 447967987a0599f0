/** Line drawings for the kit's `ImageIcon`. */
export const iconCovid = {
  line: 'M5 9c3 0 5-2 7-2s4 2 7 2v4c0 3-3.5 5-7 5s-7-2-7-5zM5 9.5C1 8 1 15 5.3 14.5M19 9.5c4-1.5 4 5.5-.3 5M9 11.5h6M9.5 14.5h5',
};
export const iconWear = { line: 'M8.5 4L2.5 7.5l2 4L7 10.5V20h10v-9.5l2.5 1l2-4l-6-3.5a3.6 3.6 0 0 1-7 0z' };
export const iconFirstDay = { line: 'M3 8h18v12H3zM9 8V4.5h6V8M3 13h18M12 12v3' };
export const iconTips = { line: 'M9 17.5c0-3-3-4-3-8.2a6 6 0 0 1 12 0c0 4.2-3 5.2-3 8.2zM10 21h4' };
/**
 * Two half circles of radius 9.5 form the ring. The last stroke is 0.1 long, just enough to draw
 * the dot of the "i".
 */
export const iconInfo = { line: 'M12 2.5a9.5 9.5 0 1 0 0 19a9.5 9.5 0 0 0 0-19zM12 11v6M12 7.5v.1' };
