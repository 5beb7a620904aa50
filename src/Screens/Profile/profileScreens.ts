/** A single file, since code shared by several files would be part of the first load. */
export { EditProfileScreen } from './EditProfileScreen'
export { PublicProfileScreen } from './PublicProfileScreen'
export { RestoreUserScreen } from './Restore/RestoreUserScreen'
export { RestoreUserSupportScreen } from './Restore/RestoreUserSupportScreen'
export { AccountSettingsScreen } from './Settings/AccountSettingsScreen'
export { DeleteAccountScreen } from './Settings/DeleteAccountScreen'
