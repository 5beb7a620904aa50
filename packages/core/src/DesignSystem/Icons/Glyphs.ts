import ALargeSmall from 'lucide-react-native/icons/a-large-small'
import AlarmClock from 'lucide-react-native/icons/alarm-clock'
import Archive from 'lucide-react-native/icons/archive'
import ArchiveRestore from 'lucide-react-native/icons/archive-restore'
import ArrowDown from 'lucide-react-native/icons/arrow-down'
import ArrowDownUp from 'lucide-react-native/icons/arrow-down-up'
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import Ban from 'lucide-react-native/icons/ban'
import Bell from 'lucide-react-native/icons/bell'
import BellOff from 'lucide-react-native/icons/bell-off'
import Bold from 'lucide-react-native/icons/bold'
import BookOpen from 'lucide-react-native/icons/book-open'
import Bookmark from 'lucide-react-native/icons/bookmark'
import Brush from 'lucide-react-native/icons/brush'
import Camera from 'lucide-react-native/icons/camera'
import CircleArrowDown from 'lucide-react-native/icons/circle-arrow-down'
import CircleCheck from 'lucide-react-native/icons/circle-check'
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import CircleUserRound from 'lucide-react-native/icons/circle-user-round'
import ClipboardPaste from 'lucide-react-native/icons/clipboard-paste'
import Clock from 'lucide-react-native/icons/clock'
import Code from 'lucide-react-native/icons/code'
import Copy from 'lucide-react-native/icons/copy'
import CopyPlus from 'lucide-react-native/icons/copy-plus'
import Download from 'lucide-react-native/icons/download'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import File from 'lucide-react-native/icons/file'
import FileUp from 'lucide-react-native/icons/file-up'
import FolderInput from 'lucide-react-native/icons/folder-input'
import FolderPlus from 'lucide-react-native/icons/folder-plus'
import GalleryVerticalEnd from 'lucide-react-native/icons/gallery-vertical-end'
import Gift from 'lucide-react-native/icons/gift'
import Globe from 'lucide-react-native/icons/globe'
import GraduationCap from 'lucide-react-native/icons/graduation-cap'
import GripVertical from 'lucide-react-native/icons/grip-vertical'
import Hand from 'lucide-react-native/icons/hand'
import Heading from 'lucide-react-native/icons/heading'
import Headset from 'lucide-react-native/icons/headset'
import Heart from 'lucide-react-native/icons/heart'
import Highlighter from 'lucide-react-native/icons/highlighter'
import HistoryGlyph from 'lucide-react-native/icons/history'
import ImageGlyph from 'lucide-react-native/icons/image'
import Info from 'lucide-react-native/icons/info'
import Italic from 'lucide-react-native/icons/italic'
import Keyboard from 'lucide-react-native/icons/keyboard'
import Languages from 'lucide-react-native/icons/languages'
import Layers from 'lucide-react-native/icons/layers'
import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import LetterN from 'lucide-react-native/icons/letter-n'
import Library from 'lucide-react-native/icons/library'
import Link from 'lucide-react-native/icons/link'
import List from 'lucide-react-native/icons/list'
import ListOrdered from 'lucide-react-native/icons/list-ordered'
import Lock from 'lucide-react-native/icons/lock'
import LogIn from 'lucide-react-native/icons/log-in'
import LogOut from 'lucide-react-native/icons/log-out'
import Mail from 'lucide-react-native/icons/mail'
import Megaphone from 'lucide-react-native/icons/megaphone'
import Menu from 'lucide-react-native/icons/menu'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import MessageSquareText from 'lucide-react-native/icons/message-square-text'
import Minus from 'lucide-react-native/icons/minus'
import MonitorSmartphone from 'lucide-react-native/icons/monitor-smartphone'
import Moon from 'lucide-react-native/icons/moon'
import Move from 'lucide-react-native/icons/move'
import Pause from 'lucide-react-native/icons/pause'
import Pencil from 'lucide-react-native/icons/pencil'
import Play from 'lucide-react-native/icons/play'
import Plus from 'lucide-react-native/icons/plus'
import Pointer from 'lucide-react-native/icons/pointer'
import Redo2 from 'lucide-react-native/icons/redo-2'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import RotateCw from 'lucide-react-native/icons/rotate-cw'
import ScanEye from 'lucide-react-native/icons/scan-eye'
import ScanText from 'lucide-react-native/icons/scan-text'
import ScrollText from 'lucide-react-native/icons/scroll-text'
import Search from 'lucide-react-native/icons/search'
import Settings from 'lucide-react-native/icons/settings'
import Share2 from 'lucide-react-native/icons/share-2'
import Shuffle from 'lucide-react-native/icons/shuffle'
import Sigma from 'lucide-react-native/icons/sigma'
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal'
import Star from 'lucide-react-native/icons/star'
import Strikethrough from 'lucide-react-native/icons/strikethrough'
import Subscript from 'lucide-react-native/icons/subscript'
import Superscript from 'lucide-react-native/icons/superscript'
import Table2 from 'lucide-react-native/icons/table-2'
import TextAlignCenter from 'lucide-react-native/icons/text-align-center'
import TextAlignEnd from 'lucide-react-native/icons/text-align-end'
import TextAlignStart from 'lucide-react-native/icons/text-align-start'
import TextCursorInput from 'lucide-react-native/icons/text-cursor-input'
import Trash2 from 'lucide-react-native/icons/trash-2'
import TrendingUp from 'lucide-react-native/icons/trending-up'
import Trophy from 'lucide-react-native/icons/trophy'
import Underline from 'lucide-react-native/icons/underline'
import Undo2 from 'lucide-react-native/icons/undo-2'
import Upload from 'lucide-react-native/icons/upload'
import UserRoundX from 'lucide-react-native/icons/user-round-x'
import UsersRound from 'lucide-react-native/icons/users-round'
import Vibrate from 'lucide-react-native/icons/vibrate'
import Volume2 from 'lucide-react-native/icons/volume-2'
import WandSparkles from 'lucide-react-native/icons/wand-sparkles'
import ZoomIn from 'lucide-react-native/icons/zoom-in'
import { AIMark, ColoredAIMark } from './Drawings/AIMark'
import { ClozeMark } from './Drawings/ClozeMark'
import { FilledFlame } from './Drawings/FilledFlame'
import { FilledFolder } from './Drawings/FilledFolder'
import { FilledTrash } from './Drawings/FilledTrash'
import { HandDown } from './Drawings/HandDown'
import { InstagramOutline } from './Drawings/InstagramOutline'
import { OccludedImage } from './Drawings/OccludedImage'
import { FilledStar, HalfStar } from './Drawings/Stars'
import { makeFolderIcon } from './makeFolderIcon'
import { makeIcon } from './makeIcon'

export const AddFolderIcon = makeIcon(FolderPlus)
export const AddIcon = makeIcon(Plus)
export const AIColoredIcon = makeIcon(ColoredAIMark)
export const AIIcon = makeIcon(AIMark)
export const AlarmClockIcon = makeIcon(AlarmClock)
export const AppIcon = makeIcon(LayoutGrid)
export const ArchiveIcon = makeIcon(Archive)
export const ArrowDownIcon = makeIcon(ArrowDown)
export const AudioIcon = makeIcon(Volume2)
export const BookmarkIcon = makeIcon(Bookmark)
export const BulletListIcon = makeIcon(List)
export const BurgerMenuIcon = makeIcon(Menu)
export const CameraIcon = makeIcon(Camera)
export const CardsIcon = makeIcon(GalleryVerticalEnd)
export const CardsToStudyIcon = makeIcon(BookOpen)
export const CentralAlignmentIcon = makeIcon(TextAlignCenter)
export const ChatIcon = makeIcon(MessageCircle)
export const CircleDownloadIcon = makeIcon(CircleArrowDown)
export const ClozeIcon = makeIcon(ClozeMark)
export const CustomPromptIcon = makeIcon(MessageSquareText)
export const DarkModeIcon = makeIcon(Moon)
export const DeleteFilledIcon = makeIcon(FilledTrash)
export const DeleteIcon = makeIcon(Trash2)
export const DevicesIcon = makeIcon(MonitorSmartphone)
export const DocumentIcon = makeIcon(File)
export const DownloadIcon = makeIcon(Download)
export const DragNDropIcon = makeIcon(Move)
export const DrawIcon = makeIcon(Brush)
export const DuplicateIcon = makeIcon(Copy)
export const EditIcon = makeIcon(Pencil)
export const EmbedIcon = makeIcon(Code)
export const ExportIcon = makeIcon(FileUp)
export const FiltersIcon = makeIcon(SlidersHorizontal)
export const FolderIcon = makeFolderIcon(makeIcon(FilledFolder))
export const FolderPlusIcon = makeIcon(FolderPlus)
export const FontSettingsIcon = makeIcon(ALargeSmall)
export const FormulaIcon = makeIcon(Sigma)
export const FreezeIcon = makeIcon(Pause)
export const HalfStarIcon = makeIcon(HalfStar)
export const HandDownIcon = makeIcon(HandDown)
export const HandDragIcon = makeIcon(Hand)
export const HandPressIcon = makeIcon(Pointer)
export const HapticIcon = makeIcon(Vibrate)
export const HeartIcon = makeIcon(Heart)
export const HelpIcon = makeIcon(CircleQuestionMark)
export const HistoryIcon = makeIcon(HistoryGlyph)
export const ImageIcon = makeIcon(ImageGlyph)
export const ImageOcclusionIcon = makeIcon(OccludedImage)
export const InfoIcon = makeIcon(Info)
export const InstagramOutlinedIcon = makeIcon(InstagramOutline)
export const KeyboardIcon = makeIcon(Keyboard)
export const LanguageIcon = makeIcon(Globe)
export const LanguagesIcon = makeIcon(Languages)
export const LeftAlignmentIcon = makeIcon(TextAlignStart)
export const LibraryIcon = makeIcon(Library)
export const LinkIcon = makeIcon(Link)
export const LockIcon = makeIcon(Lock)
export const LogInIcon = makeIcon(LogIn)
export const LogOutIcon = makeIcon(LogOut)
export const LongestStreakIcon = makeIcon(Trophy)
export const MagicWandIcon = makeIcon(WandSparkles)
export const MailIcon = makeIcon(Mail)
export const MinusIcon = makeIcon(Minus)
export const MoreIcon = makeIcon(Ellipsis)
export const MoveIcon = makeIcon(FolderInput)
export const MoveListItemIcon = makeIcon(GripVertical)
export const MyDecksIcon = makeIcon(Layers)
export const NewCardsIcon = makeIcon(CopyPlus)
export const NLetterIcon = makeIcon(LetterN)
export const NoUserIcon = makeIcon(UserRoundX)
export const NumberedListIcon = makeIcon(ListOrdered)
export const PasteNotesIcon = makeIcon(ClipboardPaste)
export const PlayIcon = makeIcon(Play)
export const PlusIcon = makeIcon(Plus)
export const PresentIcon = makeIcon(Gift)
export const PreviewIcon = makeIcon(ScanEye)
export const ProfileIcon = makeIcon(CircleUserRound)
export const PublicIcon = makeIcon(Globe)
export const RedoIcon = makeIcon(Redo2)
export const ReminderOffIcon = makeIcon(BellOff)
export const ReminderOnIcon = makeIcon(Bell)
export const RenameIcon = makeIcon(TextCursorInput)
export const ResetIcon = makeIcon(RotateCcw)
export const RestartIcon = makeIcon(RotateCw)
export const RestoreIcon = makeIcon(ArchiveRestore)
export const ReverseIcon = makeIcon(ArrowLeftRight)
export const RightAlignmentIcon = makeIcon(TextAlignEnd)
export const ScanTextIcon = makeIcon(ScanText)
export const SearchIcon = makeIcon(Search)
export const SelectIcon = makeIcon(CircleCheck)
export const SettingsIcon = makeIcon(Settings)
export const SharedIcon = makeIcon(UsersRound)
export const ShareIcon = makeIcon(Share2)
export const ShuffleIcon = makeIcon(Shuffle)
export const SortIcon = makeIcon(ArrowDownUp)
export const StarFilledIcon = makeIcon(FilledStar)
export const StarIcon = makeIcon(Star)
export const StreakIcon = makeIcon(FilledFlame)
export const StudyIcon = makeIcon(GraduationCap)
export const SubscriptIcon = makeIcon(Subscript)
export const SuperscriptIcon = makeIcon(Superscript)
export const SupportIcon = makeIcon(Headset)
export const TableIcon = makeIcon(Table2)
export const TermsOfUseIcon = makeIcon(ScrollText)
export const TextBoldIcon = makeIcon(Bold)
export const TextHeadingIcon = makeIcon(Heading)
export const TextHighlightEmptyIcon = makeIcon(Ban)
export const TextHighlightIcon = makeIcon(Highlighter)
export const TextItalicIcon = makeIcon(Italic)
export const TextStrikethroughIcon = makeIcon(Strikethrough)
export const TextUnderlineIcon = makeIcon(Underline)
export const TimeIcon = makeIcon(Clock)
export const TrendingIcon = makeIcon(TrendingUp)
export const UndoIcon = makeIcon(Undo2)
export const UploadIcon = makeIcon(Upload)
export const WhatsNewIcon = makeIcon(Megaphone)
export const ZoomIcon = makeIcon(ZoomIn)
