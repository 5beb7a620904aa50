import type { TranslationOf } from '@core/Localisation/types'
import type { Accounts as English } from '../en/Accounts'

export const Accounts = {
  GetStartedBanner_cta: 'Inicia sesión o crea una cuenta',
  GetStartedBanner_note: 'Estás en modo invitado',
  GetStartedBanner_slide1: 'Comparte tus mazos con amigos',
  GetStartedBanner_slide2: 'Lleva tu progreso a todos tus dispositivos',
  GetStartedBanner_slide3: 'Sigue tu progreso y tu actividad',
  GuestLimitBanner_body: 'Inicia sesión o regístrate para seguir creando y estudiando flashcards',
  GuestLimitBanner_title: 'Llegaste al límite del modo invitado',
  RestoreUserCandidates_account: 'Cuenta',
  RestoreUserCandidates_accountTitle: 'Cuenta: {{methods}}',
  RestoreUserCandidates_deckCount_one: '1 mazo',
  RestoreUserCandidates_deckCount_other: '{{count}} mazos',
  RestoreUserCandidates_description: 'Elige la cuenta que quieres restaurar.',
  RestoreUserCandidates_email: 'Correo',
  RestoreUserCandidates_support: 'No veo mi cuenta',
  RestoreUserCandidates_title: 'Encontramos tus mazos',
  RestoreUserEmpty_backHome: 'Volver al inicio',
  RestoreUserEmpty_contactSupport: 'Contactar con soporte',
  RestoreUserEmpty_description:
    'Tus mazos están a salvo en nuestros servidores. Nuestro equipo de soporte te ayudará a encontrarlos.',
  RestoreUserEmpty_title: 'No encontramos nada, pero no te preocupes.',
  RestoreUserLoading_description: 'Puede tardar hasta 1 minuto.',
  RestoreUserLoading_title: 'Buscando tus mazos...',
  RestoreUserSupport_deckNamesLabel: '¿Recuerdas el nombre de algún mazo? (opcional)',
  RestoreUserSupport_deckNamesPlaceholder: 'p. ej., Vocabulario de inglés',
  RestoreUserSupport_description:
    'Cuéntanos un poco sobre la cuenta que usabas y te responderemos en menos de 24 horas.',
  RestoreUserSupport_detailsLabel: '¿Algo más que pueda ayudar? (opcional)',
  RestoreUserSupport_detailsPlaceholder: 'Fecha aproximada de registro, dispositivo, etc.',
  RestoreUserSupport_emailBody:
    'Hola, equipo de soporte de Tavo:\n\nIntenté restaurar mi cuenta, pero no encontré mis mazos. ¿Podrían ayudarme a localizar la cuenta o los mazos que coincidan con estos datos?\n\nNombres de mazos que recuerdo:\n{{deckNames}}\n\nOtros datos que pueden ayudar:\n{{details}}\n\nGracias.\n\n________________________________\n{{diagnosticBlock}}',
  RestoreUserSupport_emailDiagnosticBlock:
    'Versión de la app - {{appVersion}}\nID de usuario - {{userId}}\nDispositivo - {{deviceModel}}; {{os}}; {{osVersion}}\n\n\n[inquiry id] {{encoded}}',
  RestoreUserSupport_emailNotProvided: 'Sin indicar',
  RestoreUserSupport_emailSubject: 'Ayuda para encontrar mis mazos',
  RestoreUserSupport_info:
    'No te preocupes, tus mazos no se han perdido. Solo necesitamos algún dato más para localizarlos.',
  RestoreUserSupport_send: 'Enviar a soporte',
  RestoreUserSupport_title: 'Te ayudamos a encontrarlos',
  WelcomeBack_Body: '¡Qué alegría verte de nuevo! Tus mazos y tu progreso están tal como los dejaste.',
  WelcomeBack_CTA: 'Empezar',
  WelcomeBack_Title_Name: '¡Hola de nuevo,\n{{name}}!',
  WelcomeBack_Title_No_Name: '¡Hola de nuevo!',
} satisfies TranslationOf<typeof English>
