import { getScrollLayout } from './getScrollLayout'

const phone = { isTablet: false, contentPadding: 16, bottomInset: 34 }
const tablet = { isTablet: true, contentPadding: 20, bottomInset: 34 }

it.each([
  ['no padding by default', {}, phone, {}, 34],
  [
    'all sides',
    { contentPaddingMode: 'all' },
    phone,
    { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 50 },
    34,
  ],
  [
    'no padding at the sides on a tablet',
    { contentPaddingMode: 'all', horizontalContentPaddingCondition: 'nonTablet' },
    tablet,
    { paddingHorizontal: 0, paddingTop: 20, paddingBottom: 54 },
    34,
  ],
  [
    'the inset alone on a phone',
    { contentPaddingMode: 'bottom', verticalContentPaddingCondition: 'tablet' },
    phone,
    { paddingBottom: 34 },
    34,
  ],
  [
    'without the inset',
    { contentPaddingMode: 'bottom', isSafeAreaInsetsDisabled: true },
    phone,
    { paddingBottom: 16 },
    0,
  ],
  [
    'in a bordered column, which ends above the inset',
    { contentPaddingMode: 'bottom', isWrappedInBorderedTabletWrapper: true },
    tablet,
    { paddingBottom: 20 },
    16,
  ],
  [
    'a bordered column changes nothing on a phone',
    { contentPaddingMode: 'bottom', isWrappedInBorderedTabletWrapper: true },
    phone,
    { paddingBottom: 50 },
    34,
  ],
] as const)('%s', (_, props, device, padding, keyboardOffset) => {
  expect(getScrollLayout(props, device)).toMatchObject({ padding, keyboardOffset })
})
