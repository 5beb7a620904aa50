export { default as MobileAppIcon } from 'lucide-react-native/icons/smartphone'
