/** A line of a report's table: the head of a product, or one of its months. */
export interface ReportRow<Product, Month> {
  readonly product: Product;
  readonly month?: Month;
  readonly isOdd?: boolean;
}

export const rowsOf = <Month, Product extends { readonly events: readonly Month[] }>(
  products: readonly Product[],
): readonly ReportRow<Product, Product['events'][number]>[] =>
  products.flatMap((product) => [
    { product },
    ...product.events.map((month, index) => ({ product, month, isOdd: index % 2 === 1 })),
  ]);
