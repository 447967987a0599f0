export * from './Carousel';
export * from './PaginationDots';
