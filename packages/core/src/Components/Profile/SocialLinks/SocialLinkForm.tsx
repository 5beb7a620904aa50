import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SocialLink, SocialProvider } from '@core/Models/SocialLink'
import { SocialLinksAPI } from '@core/Store/SocialLinks/SocialLinksAPI'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SocialTag } from './SocialTag'

const LONGEST_NAME = 20

type Props = { link: SocialLink | undefined; onSaved: (link: SocialLink) => void }

/** Asks for the network and then the user's name there; for other pages, for a title and an address. */
export function SocialLinkForm({ link: savedLink, onSaved }: Props) {
  const { data: providers, contentState, reload } = useLoadedData(SocialLinksAPI.getSocialProviders, '')
  const [chosen, setChosen] = useState<SocialProvider>()
  const [link, setLink] = useState(savedLink?.linkData ?? '')
  const [displayName, setDisplayName] = useState(savedLink?.displayName ?? '')
  const [createLink, isCreating] = useRequest(SocialLinksAPI.createUserSocialLink)
  const [updateLink, isUpdating] = useRequest(SocialLinksAPI.updateUserSocialLink)
  const isSaving = isCreating || isUpdating

  if (contentState.state === 'failed') return <LoadingError error={contentState.error} onTryAgain={reload} />
  if (!providers) return <ActivityIndicator />
  const offered = savedLink ? providers.filter(({ provider }) => provider === savedLink.provider) : providers
  const provider = savedLink ? offered[0] : chosen
  const hasName = provider?.linkType === 'link'
  const isComplete = link.trim() !== '' && (!hasName || displayName.trim() !== '')

  const choose = (next: SocialProvider) => {
    if (next.id === chosen?.id) return
    setChosen(next)
    setLink('')
    setDisplayName('')
  }
  const save = () => {
    if (!provider || !isComplete || isSaving) return
    const texts = { link, displayName }
    if (savedLink) updateLink({ id: savedLink.id, ...texts }, { onSuccess: onSaved })
    else createLink({ providerId: provider.id, ...texts }, { onSuccess: onSaved })
  }
  return (
    <View style={styles.form}>
      <View style={styles.providers}>
        {offered.map(item => (
          <SocialTag
            key={item.id}
            label={item.name}
            provider={item.provider}
            iconUrl={item.icon64Url}
            isSelected={item.id === provider?.id}
            onPress={savedLink ? undefined : () => choose(item)}
          />
        ))}
      </View>
      {provider && (
        <>
          {hasName && (
            <TextInput
              testID="social_link_name"
              maxLength={LONGEST_NAME}
              title={CoreI18n.t('EditProfile_AddSocialLinkBulletin_DisplayName_text')}
              placeholder={CoreI18n.t('EditProfile_AddSocialLinkBulletin_DisplayName_placeholder')}
              value={displayName}
              onChangeText={setDisplayName}
            />
          )}
          <TextInput
            key={provider.id}
            testID="social_link"
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            title={CoreI18n.t(
              hasName
                ? 'EditProfile_AddSocialLinkBulletin_Link_text'
                : 'EditProfile_AddSocialLinkBulletin_UsernameLink_text',
            )}
            placeholder={
              hasName
                ? provider.baseUrl || provider.name
                : CoreI18n.t('EditProfile_AddSocialLinkBulletin_UsernameLink_placeholder')
            }
            value={link}
            onChangeText={setLink}
            onSubmitEditing={save}
          />
          <Button
            type="accent"
            accessibilityLabel="save_social_link_button"
            title={CoreI18n.t('Common_Save')}
            isDisabled={!isComplete}
            isLoading={isSaving}
            onPress={save}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: Spacing.Four },
  providers: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.Two },
})
