import { sizeChartById } from '../data/size_charts';
import { json } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';

/** The outside service that works out a size from what a shopper tells of herself. */
export const sizeRecommendation = openService([get('/api/get_size_recommendation', recommend)]);

/** For each body type: chest, waist and hips, against an even column of her height and weight. */
const shapes = [
  [1.3, 1.1, 1.38],
  [1.22, 1.08, 1.46],
  [1.32, 1.28, 1.38],
  [1.4, 1.1, 1.3],
  [1.34, 1, 1.42],
] as const;

/** A size still fits a chest that is so many centimetres wider. */
const EASE = 2.5;

const refused = (message: string, status = 400) => json({ message }, status);

function recommend({ url, env }: ShopRequest) {
  const asked = url.searchParams;
  if (asked.get('key') !== env.VITE_SIZE_FINDER_KEY) return refused('The key is not valid', 403);
  const chart = sizeChartById(Number(asked.get('sku_id')));
  if (!chart) return refused('There is no such size chart', 404);
  const [height = 0, weight = 0] = ['height', 'weight'].map((name) => Number(asked.get(name)));
  const shape = shapes[Number(asked.get('body_type'))];
  if (!(height > 0 && weight > 0) || !shape) return refused('The measures are not valid');

  const column = 2 * Math.sqrt((Math.PI * weight * 1000) / height);
  const [chest, waist, hips] = ['bust_size', 'waist_size', 'hips_size'].map((name, index) => {
    const measured = Number(asked.get(name)) || column * shape[index]!;
    return Math.round(measured * 100) / 100;
  });
  const fitting = chart.list.find(({ measurement }) => chest! <= chestOf(measurement) + EASE);
  return json({
    size: fitting?.size_name ?? 'Custom Size',
    'chest fitting': 'Regular',
    'waist fitting': 'Regular',
    'hips fitting': 'Loose',
    'chest size': chest,
    'waist size': waist,
    'hips size': hips,
  });
}

const chestOf = ([first]: { value_cm: string }[]): number => Number(first?.value_cm);
