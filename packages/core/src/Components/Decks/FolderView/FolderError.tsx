import { checkIsMissing } from '@core/API/APIError'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { UnavailableView } from '@core/Components/Common/UnavailableView/UnavailableView'
import { FolderIcon } from '@core/DesignSystem/Icons/Glyphs'

type Props = { error?: unknown; onTryAgain: () => void; onLeave: () => void }

/** Replaces a folder that failed to load. For a deleted folder it offers no second try. */
export function FolderError({ error, onTryAgain, onLeave }: Props) {
  if (checkIsMissing(error)) {
    return <UnavailableView icon={FolderIcon} title={error.title} onLeave={onLeave} />
  }
  return <LoadingError error={error} onTryAgain={onTryAgain} />
}
