/** One file for all of them: what several files share would be loaded at the start. */
export { EditProfileScreen } from './EditProfileScreen'
export { PublicProfileScreen } from './PublicProfileScreen'
export { RestoreUserScreen } from './Restore/RestoreUserScreen'
export { RestoreUserSupportScreen } from './Restore/RestoreUserSupportScreen'
export { AccountSettingsScreen } from './Settings/AccountSettingsScreen'
export { DeleteAccountScreen } from './Settings/DeleteAccountScreen'
