import type { ProductTypeModel } from '@/shop/product/rails/viseze_model';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import styles from './image_searched.module.css';
import { SearchByImageViewModel } from './search_by_image_view_model';

const WIDEST = 317;
const TALLEST = 463;

/** The photo with a box around each recognised thing. A tap on a box searches for that thing. */
export function ImageSearched() {
  const model = useModel(appModel(SearchByImageViewModel));
  const { imageFile: photo, productTypes, selectedType } = model;
  if (!photo) return null;
  const { url, width, height } = photo;
  const scale = Math.min(TALLEST / height, WIDEST / width);
  return (
    <section className={styles.stage}>
      <div className={styles.photo} style={{ width: width * scale, height: height * scale }}>
        <img src={url} alt="Your photo" decoding="sync" />
        {productTypes.map((type, index) => (
          <BorderDotSelection
            key={index}
            type={type}
            scale={scale}
            isSelected={type === selectedType}
            onTap={() => void model.chnageBoxes(type)}
          />
        ))}
      </div>
    </section>
  );
}

interface BoxProps {
  type: ProductTypeModel;
  /** Screen pixels for each pixel of the photo. */
  scale: number;
  isSelected: boolean;
  onTap: () => void;
}

/** In pixels: in a box lower than this, the usual dot would hide the thing itself. */
const LOW = 100;

function BorderDotSelection({ type, scale, isSelected, onTap }: BoxProps) {
  const [left = 0, top = 0, right = 0, bottom = 0] = (type.box ?? []).map((edge) => edge * scale);
  return (
    <button
      type="button"
      className={styles.box}
      style={{ left, top, width: right - left, height: bottom - top }}
      data-low={bottom - top <= LOW || undefined}
      aria-label={type.type}
      aria-pressed={isSelected}
      onClick={onTap}
    />
  );
}
