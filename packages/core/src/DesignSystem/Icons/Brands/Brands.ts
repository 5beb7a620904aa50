import { AppleMark } from './AppleMark'
import { EmailMark } from './EmailMark'
import { makeSocialIcon } from './makeSocialIcon'
import { makeAppleIcon, makeEmailIcon } from './makeThemedMark'
import { FacebookMark, InstagramMark, RedditMark, TikTokMark, YoutubeMark } from './SocialMarks'

export const AppleIcon = makeAppleIcon(AppleMark)
export const EmailIcon = makeEmailIcon(EmailMark)
export const FacebookIcon = makeSocialIcon(FacebookMark)
export const InstagramIcon = makeSocialIcon(InstagramMark)
export const RedditIcon = makeSocialIcon(RedditMark)
export const TikTokIcon = makeSocialIcon(TikTokMark)
export const YoutubeIcon = makeSocialIcon(YoutubeMark)
