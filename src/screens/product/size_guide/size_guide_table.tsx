/*
 * Draws the compared sizes as a table that also works as a radio group. The parent holds the
 * choice: a tap reports a size id, and the new `chosen` marks the row.
 */
import type { ComparedSizes, Unit } from './size_chart';
import styles from './size_guide_table.module.css';

interface SizeGuideTableProps {
  sizes: ComparedSizes;
  unit: Unit;
  /**
   * Undefined marks no row.
   */
  chosen: number | undefined;
  /** Left out for a product that is sold out. */
  onChoose?: (sizeId: number) => void;
}

/** A table with one row for each size of the product. A tap on a row chooses that size. */
export function SizeGuideTable({ sizes, unit, chosen, onChoose }: SizeGuideTableProps) {
  // Cells have no column name of their own: the cell at index 1 belongs to the column at index 1,
  // so both lists must keep the same order.
  const { columns, rows } = sizes;
  if (rows.length === 0) {
    return <p className={styles.empty}>Size chart not available for this product</p>;
  }
  // The click handler sits on the row. A click on the size's button bubbles up to it, so a handler
  // on the button as well would report the size twice. An empty measurement shows a dash, just
  // like a missing one.
  return (
    <div className={styles.frame} role="radiogroup" aria-label="Size">
      <table>
        <thead>
          <tr>
            <td />
            {columns.map((name, column) => (
              <th key={column} scope="col">
                {name}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(({ sizeId, name, cells }, place) => (
            <tr
              key={place}
              data-chosen={sizeId === chosen || undefined}
              onClick={() => onChoose?.(sizeId)}
            >
              <th scope="row">
                <button
                  type="button"
                  role="radio"
                  aria-checked={sizeId === chosen}
                  disabled={!onChoose}
                >
                  {name}
                </button>
              </th>
              {cells.map((cell, column) => (
                <td key={column}>{(unit === 'cm' ? cell?.valueCm : cell?.valueInches) || '-'}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
