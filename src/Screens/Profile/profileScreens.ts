/** A single file, since several could each contain a copy of the code that these screens share. */
export { EditProfileScreen } from './EditProfileScreen'
export { PublicProfileScreen } from './PublicProfileScreen'
export { RestoreUserScreen } from './Restore/RestoreUserScreen'
export { RestoreUserSupportScreen } from './Restore/RestoreUserSupportScreen'
export { AccountSettingsScreen } from './Settings/AccountSettingsScreen'
export { DeleteAccountScreen } from './Settings/DeleteAccountScreen'
