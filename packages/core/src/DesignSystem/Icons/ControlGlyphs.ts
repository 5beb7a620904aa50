import ArrowLeft from 'lucide-react-native/icons/arrow-left'
import Check from 'lucide-react-native/icons/check'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Eye from 'lucide-react-native/icons/eye'
import EyeOff from 'lucide-react-native/icons/eye-off'
import WifiOff from 'lucide-react-native/icons/wifi-off'
import X from 'lucide-react-native/icons/x'
import { makeArrowIcon } from './makeArrowIcon'
import { makeIcon } from './makeIcon'

/** The icons of the design system's own controls. They are part of the first load; all others load on demand. */
export const ArrowIcon = makeArrowIcon(makeIcon(ChevronRight))
export const BackIcon = makeIcon(ArrowLeft)
export const ChevronRightIcon = makeIcon(ChevronRight)
export const CloseIcon = makeIcon(X)
export const DoneIcon = makeIcon(Check)
export const NoInternetIcon = makeIcon(WifiOff)
export const ViewerClosedIcon = makeIcon(EyeOff)
export const ViewerIcon = makeIcon(Eye)
