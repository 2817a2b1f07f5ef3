import type { SP_TYPE } from '@/orders/types';
import type { ProductShape } from '../pictures/products';

export interface Product {
  skuId: string;
  name: string;
  variant: string;
  /** The MRP in rupees. */
  price: number;
  barcode: string;
  /** Where the picture lies on the image CDN. */
  image: string;
  locationId: string;
  spType: SP_TYPE;
  shelfLifeDays: number;
  /** Kept cold. */
  isCold: boolean;
  needsImei: boolean;
}

/** The thirteenth digit of a barcode follows from the other twelve. */
function withCheckDigit(twelve: string) {
  const sum = [...twelve].reduce((total, digit, index) => total + Number(digit) * (index % 2 ? 3 : 1), 0);
  return `${twelve}${(10 - (sum % 10)) % 10}`;
}

type Row = [
  number: number,
  name: string,
  variant: string,
  price: number,
  shape: ProductShape,
  colour: string,
  locationId: string,
  shelfLifeDays: number,
  further?: Partial<Product>,
];

const barcodeOf = (number: number) => withCheckDigit(`890200${number}${number}`);

const FRESH: Partial<Product> = { spType: 'FnV' };
const COLD: Partial<Product> = { isCold: true };

const ROWS: Row[] = [
  [101, 'Full Cream Milk', '1 l', 72, 'carton', '3b82c4', 'A-01-01', 10, COLD],
  [102, 'Toned Milk', '500 ml', 31, 'carton', '5fb3a1', 'A-01-02', 7, COLD],
  [103, 'Plain Curd', '400 g', 45, 'tub', '7aa6dc', 'A-01-03', 15, COLD],
  [104, 'Salted Butter', '100 g', 58, 'box', 'f2c14e', 'A-02-01', 180, COLD],
  [105, 'Paneer', '200 g', 92, 'pouch', '8fc1e3', 'A-02-02', 30, COLD],
  [106, 'Cheese Slices', '10 slices', 145, 'box', 'f4a259', 'A-02-03', 180, COLD],
  [107, 'Farm Eggs', '6 pieces', 66, 'eggs', 'b08968', 'A-03-01', 21],
  [201, 'Bananas', '6 pieces', 48, 'banana', 'f6c945', 'B-01-01', 5, FRESH],
  [202, 'Red Apples', '4 pieces', 139, 'apple', 'd64545', 'B-01-02', 12, FRESH],
  [203, 'Oranges', '1 kg', 118, 'orange', 'f08a24', 'B-01-03', 14, FRESH],
  [204, 'Tomatoes', '500 g', 32, 'tomato', 'e0523f', 'B-02-01', 7, FRESH],
  [205, 'Carrots', '500 g', 41, 'carrot', 'ef7f2d', 'B-02-02', 10, FRESH],
  [206, 'Spinach', '250 g', 24, 'leaves', '4f9d55', 'B-02-03', 3, FRESH],
  [207, 'Coriander', '100 g', 12, 'leaves', '6bb35f', 'B-03-01', 3, FRESH],
  [301, 'Wholewheat Bread', '400 g', 55, 'loaf', 'b9783f', 'C-01-01', 5],
  [302, 'Milk Buns', '4 pieces', 38, 'loaf', 'd9a05b', 'C-01-02', 4],
  [303, 'Butter Cookies', '200 g', 60, 'box', 'c8553d', 'C-01-03', 240],
  [304, 'Salted Crisps', '52 g', 20, 'pouch', 'e9b44c', 'C-02-01', 120],
  [305, 'Masala Crisps', '52 g', 20, 'pouch', 'd1495b', 'C-02-02', 120],
  [306, 'Dark Chocolate', '80 g', 99, 'bar', '6b4226', 'C-02-03', 365],
  [307, 'Roasted Almonds', '200 g', 285, 'pouch', 'a47148', 'C-03-01', 270],
  [401, 'Basmati Rice', '5 kg', 640, 'sack', '4a8fb8', 'D-01-01', 540],
  [402, 'Wheat Flour', '5 kg', 255, 'sack', 'd9983d', 'D-01-02', 120],
  [403, 'Red Lentils', '1 kg', 148, 'pouch', 'd4673f', 'D-02-01', 365],
  [404, 'Sunflower Oil', '1 l', 165, 'bottle', 'efb82f', 'D-02-02', 365],
  [405, 'Honey', '500 g', 215, 'jar', 'd98e1f', 'D-02-03', 730],
  [406, 'Tomato Ketchup', '900 g', 130, 'bottle', 'c8372d', 'D-03-01', 365],
  [407, 'Mango Pickle', '400 g', 112, 'jar', 'cf6a2b', 'D-03-02', 540],
  [501, 'Cola', '750 ml', 40, 'bottle', '7c2d2d', 'E-01-01', 180],
  [502, 'Lemon Soda', '300 ml', 35, 'can', '7cb342', 'E-01-02', 270],
  [503, 'Mango Juice', '1 l', 110, 'carton', 'f39c3d', 'E-01-03', 180],
  [504, 'Spring Water', '1 l', 20, 'bottle', '6fb7dd', 'E-02-01', 365],
  [505, 'Ground Coffee', '250 g', 320, 'pouch', '6f4e37', 'E-02-02', 365],
  [506, 'Green Tea', '25 bags', 155, 'box', '5b9a5f', 'E-02-03', 540],
  [601, 'Dish Soap', '500 ml', 105, 'spray', '38a3a5', 'F-01-01', 730],
  [602, 'Floor Cleaner', '1 l', 199, 'bottle', '7e57c2', 'F-01-02', 730],
  [603, 'Washing Powder', '1 kg', 178, 'box', '3f7fc0', 'F-01-03', 730],
  [604, 'Kitchen Towels', '2 rolls', 95, 'roll', '8bb8a8', 'F-02-01', 1825],
  [701, 'Toothpaste', '150 g', 98, 'tube', 'd94f5c', 'G-01-01', 730],
  [702, 'Shampoo', '340 ml', 310, 'spray', '9b6bb3', 'G-01-02', 1095],
  [703, 'Hand Soap', '3 x 75 g', 114, 'box', '7fb77e', 'G-01-03', 1095],
  [801, 'Frozen Peas', '500 g', 99, 'pouch', '5fa55a', 'H-01-01', 365, COLD],
  [802, 'Vanilla Ice Cream', '700 ml', 220, 'tub', 'e8c07d', 'H-01-02', 365, COLD],
  [803, 'Mango Ice Bar', '70 ml', 40, 'ice', 'f5a13b', 'H-01-03', 365, COLD],
  [901, 'Smartphone', '128 GB', 14999, 'phone', '3c4a63', 'J-01-01', 3650, { needsImei: true }],
  [902, 'USB-C Cable', '1 m', 299, 'box', '5a6b82', 'J-01-02', 3650],
  [903, 'Paracetamol', '10 tablets', 32, 'tablets', '4aa3c2', 'J-02-01', 730],
  // Not beside the other curd: a product's stock depends on its place in this list, so new ones go last.
  // The dairy prints one barcode on all its curds.
  [108, 'Sweet Curd', '400 g', 52, 'tub', 'e59ab5', 'A-03-02', 15, { ...COLD, barcode: barcodeOf(103) }],
];

const makeProduct = ([number, name, variant, price, shape, colour, ...rest]: Row): Product => {
  const [locationId, shelfLifeDays, further] = rest;
  const slug = name.toLowerCase().replaceAll(' ', '-');
  return {
    skuId: `10${number}`,
    name,
    variant,
    price,
    barcode: barcodeOf(number),
    image: `products/${shape}/${colour}/${slug}.png`,
    locationId,
    shelfLifeDays,
    spType: 'Standard',
    isCold: false,
    needsImei: false,
    ...further,
  };
};

export const PRODUCTS: readonly Product[] = ROWS.map(makeProduct);

/** The product of this name; a name that nothing bears is a slip in the pod itself. */
export function productNamed(name: string): Product {
  const product = PRODUCTS.find((candidate) => candidate.name === name);
  if (!product) throw new Error(`The store sells no ${name}`);
  return product;
}

export const findBySku = (skuId: string) => PRODUCTS.find((product) => product.skuId === skuId);

/**
 * A scanned text is the plain barcode, or a label with parts joined by "_": identifier, barcode and packaging
 * date or, in an external pharmacy order, barcode and unit.
 */
export const findByScan = (scanned: string) => {
  const [first = '', second = ''] = scanned.split('_');
  return PRODUCTS.find(({ barcode }) => barcode === first || barcode === second);
};
