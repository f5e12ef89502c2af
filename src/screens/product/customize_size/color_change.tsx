/*
 * Lets the shopper switch a colour change on and type the number of the colour. The switch and the
 * field both report to the shared model, which holds the text and the error. The model refuses the
 * switch until a size is selected, and shows its reminder at the sizes instead.
 */
import { useModel } from '@/core/state/use_model';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { SizeGuideImageSlider } from '../size_guide/size_guide_image_slider';
import styles from './color_change.module.css';
import type { CustomizeViewModel } from './customize_view_model';
import { YesNo } from './yes_no';

interface ColorChangeProps {
  model: CustomizeViewModel;
  shadeCards: readonly string[];
}

const SHADE_CARD = 0.7286673058485139;

/**
 * Drops whatever isn't an ASCII letter, a digit or a hyphen: "71 LL#" becomes "71LL", while
 * "71-LL" stays as it is. Case is left alone. The g flag has to stay, because `replaceAll` throws
 * on a pattern without it.
 */
const shadeNumber = (text: string) => text.replaceAll(/[^0-9A-Za-z-]/g, '');

/** Asks for another colour. The shopper types its number from the pictures of the shade cards. */
export function ColorChange({ model, shadeCards }: ColorChangeProps) {
  // The text lives in the model, not in the field, so a number survives switching to no and back.
  const { colorChangeRequired, colourCode, colorError } = useModel(model);
  return (
    <section>
      <YesNo isYes={colorChangeRequired} onTap={() => model.onColorChangeRequiredChanged()}>
        Do you want to change color?
      </YesNo>
      {colorChangeRequired && (
        <>
          <p className={styles.title}>Choose any color number from Neelam card below</p>
          <div className={styles.number}>
            <VemraTextFormField
              controller={colourCode}
              keyboardType="text"
              autoCapitalize="characters"
              masking={shadeNumber}
              maxLength={6}
              maxLine={1}
              counter={null}
              title="Color number"
              noTitle={false}
              hint="Eg: 71-LL"
              optional
              fullBox
              problem={colorError}
              onChanged={() => model.onColorCustomizationValueChanged()}
            />
          </div>
          <div className={styles.cards}>
            <SizeGuideImageSlider images={shadeCards} ratio={SHADE_CARD} isTitled={false} />
          </div>
        </>
      )}
    </section>
  );
}
