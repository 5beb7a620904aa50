import type { TranslationOf } from '../../types'
import type { Deck as English } from '../en/Deck'

export const Deck = {
  DeckInfo_Cards_DeleteCard: { one: 'Eliminar tarjeta', other: 'Eliminar tarjetas' },
  DeckInfo_Cards_DeleteCardConfirmation_Message: {
    one: '¿Seguro que quieres eliminar esta tarjeta?',
    other: '¿Seguro que quieres eliminar {{numberOfCards}} tarjetas?',
  },
  DeckInfo_Cards_DeleteCardConfirmation_Title: 'Atención',
  DeckInfo_Cards_OfflineCardsDownloaded_Body: 'Conéctate a internet para ver todas las tarjetas del mazo',
  DeckInfo_Cards_OfflineCardsDownloaded_Title: {
    one: '1 tarjeta descargada',
    other: '{{cardsNumber}} tarjetas descargadas',
  },
  DeckInfo_Cards_OfflineInternetConnectionError_Body: 'Conéctate a internet para descargar los últimos datos',
  DeckInfo_Cards_OfflineInternetConnectionError_Title: 'Estás sin conexión',
  DeckInfo_Cards_OfflineLearningPromotion_Body:
    'Para estudiar sin internet, activa "Estudio sin conexión" en la configuración del mazo cuando tengas conexión',
  DeckInfo_Cards_OfflineLearningPromotion_Title: 'Estudio sin conexión',
  DeckInfo_Cards_SearchPlaceholder: 'Buscar tarjetas',
  DeckInfo_Cards_SearchResultEmptyPlaceholder: 'No se encontraron tarjetas',
  DeckInfo_Cards_cardsInDeck: 'Tarjetas del mazo ({{cards}})',
  DeckInfo_General_CardsForToday_OfflineLearningComplete_Title:
    'Conéctate a internet para sincronizar tu progreso',
  DeckInfo_General_CardsForToday_StudyOfflineOnlyFromMainDeck_Title:
    'Sin conexión, las tarjetas de este mazo solo se estudian desde el mazo principal:',
  DeckInfo_General_CardsForToday_frozen: 'Congeladas',
  DeckInfo_General_CardsForToday_gotIt: 'Entendido',
  DeckInfo_General_CardsForToday_learning: 'Aprendiendo',
  DeckInfo_General_CardsForToday_mastered: 'Dominadas',
  DeckInfo_General_CardsForToday_notQuite: 'Aún no',
  DeckInfo_General_CardsForToday_notStudied: 'Nuevas',
  DeckInfo_General_CardsForToday_spacedRepetition_title: 'Tarjetas para hoy',
  DeckInfo_General_CardsForToday_speedLearning_title: 'Tarjetas por estudiar',
  DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetCustomTitle: 'Personalizado',
  DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpacedRepetitionTitle:
    'Repetición espaciada',
  DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpeedLearningTitle: 'Repaso rápido',
  DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetLanguageTitle: 'Idiomas (RE)',
  DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetMedicalTitle: 'Medicina (RE)',
  DeckInfo_General_LearningMode_title: 'Algoritmo de aprendizaje:',
  DeckInfo_General_StatusesExplainer_frozen: 'Congeladas',
  DeckInfo_General_StatusesExplainer_frozen_description:
    'Tarjetas que pausaste. No aparecen en los repasos hasta que las descongeles',
  DeckInfo_General_StatusesExplainer_gotIt: 'Entendido',
  DeckInfo_General_StatusesExplainer_gotIt_description:
    'Tarjetas que ya están en tu memoria a largo plazo. Apenas necesitan repaso',
  DeckInfo_General_StatusesExplainer_learning: 'Aprendiendo',
  DeckInfo_General_StatusesExplainer_learning_description:
    'Tarjetas que aún estás aprendiendo. Aparecen a menudo',
  DeckInfo_General_StatusesExplainer_mastered: 'Dominadas',
  DeckInfo_General_StatusesExplainer_mastered_description: 'Tarjetas que te sabes bien. Aparecen poco',
  DeckInfo_General_StatusesExplainer_notQuite: 'Aún no',
  DeckInfo_General_StatusesExplainer_notQuite_description:
    'Tarjetas que aún no dominas. Aparecen más a menudo para que se te queden',
  DeckInfo_General_StatusesExplainer_notStudied: 'Nuevas',
  DeckInfo_General_StatusesExplainer_notStudied_description: 'Tarjetas que todavía no has repasado',
  DeckInfo_General_StatusesExplainer_title: 'Estado de las tarjetas',
  DeckInfo_General_StudyEffectivelyBulletin_Step_1: 'Estudia las tarjetas de hoy',
  DeckInfo_General_StudyEffectivelyBulletin_Step_3: 'Sigue estudiando',
  DeckInfo_General_StudyEffectivelyBulletin_bubbleSubtitle:
    'Para retener lo máximo posible, tu memoria necesita una pausa.',
  DeckInfo_General_StudyEffectivelyBulletin_bubbleTitle: 'Descansa',
  DeckInfo_General_StudyEffectivelyBulletin_description:
    'Nuestra app usa la repetición espaciada para que aprendas mejor.',
  DeckInfo_General_StudyEffectivelyBulletin_howItWorks: '¿Cómo funciona?',
  DeckInfo_General_StudyEffectivelyBulletin_learn_more: 'Más información',
  DeckInfo_General_StudyEffectivelyBulletin_title: 'Estudia con eficacia',
  DeckInfo_General_TimeUntilNextCard_allDoneForNow: '¡Eso es todo por ahora!',
  DeckInfo_General_TimeUntilNextCard_daysLabel: { one: 'día', other: 'días' },
  DeckInfo_General_TimeUntilNextCard_hoursLabel: { one: 'hora', other: 'horas' },
  DeckInfo_General_TimeUntilNextCard_howLongToWait: 'Tendrás más tarjetas dentro de',
  DeckInfo_General_TimeUntilNextCard_lessThanMinute: '<1 minuto',
  DeckInfo_General_TimeUntilNextCard_minutesLabel: { one: 'minuto', other: 'minutos' },
  DeckInfo_General_TimeUntilNextCard_whyNotNow: '¿Por qué no ahora?',
  DeckInfo_General_addCardsCta: 'Añadir tarjetas',
  DeckInfo_General_aiAddCardsCta: 'Generar tarjetas con IA',
  DeckInfo_General_cta: 'Estudiar tarjetas',
  DeckInfo_General_notesImportCta: 'Importar texto copiado',
  DeckInfo_ResetProgress_Alert_Subtitle:
    'Perderás todo el progreso y todas las tarjetas volverán al estado "Nuevas".',
  DeckInfo_ResetProgress_Alert_Title: '¿Restablecer el progreso?',
  DeckInfo_Settings_AlgorithmPresetBulletin_learningAlgorithmPresetGeneralSpacedRepetitionSubtitle:
    'Los repasos se programan según lo bien que recuerdas cada tarjeta: las fáciles aparecen menos y las difíciles, más.',
  DeckInfo_Settings_AlgorithmPresetBulletin_learningAlgorithmPresetGeneralSpeedLearningSubtitle:
    'Repasa las tarjetas una a una, sin calendario. Todas están siempre disponibles.',
  DeckInfo_Settings_AlgorithmPresetBulletin_learningAlgorithmPresetLanguageSubtitle:
    'Una variante de la repetición espaciada para aprender palabras. Las tarjetas nuevas aparecen a menudo al principio y luego se van espaciando.',
  DeckInfo_Settings_AlgorithmPresetBulletin_learningAlgorithmPresetMedicalSubtitle:
    'Repetición espaciada basada en las técnicas de los mejores estudiantes de medicina. Sin límites diarios ni repeticiones de más, para aprender mucho material en poco tiempo.',
  DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmAlertSubtitle:
    'Si cambias el algoritmo, se restablecerá el progreso del mazo.',
  DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmAlertSwitchButton: 'Cambiar',
  DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmAlertTitle: '¿Cambiar el algoritmo?',
  DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmNestedDeckAlertSubtitle:
    'Este mazo forma parte de un grupo de mazos. Se aplicará el algoritmo "{{algorithm}}" y se restablecerá el progreso de todos los mazos del grupo.',
  DeckInfo_Settings_AlgorithmPresetBulletin_title: 'Elige un algoritmo',
  DeckInfo_Settings_AlgorithmSection_Preset_SpacedRepetition_label: 'Repetición espaciada',
  DeckInfo_Settings_AlgorithmSection_Preset_learningAlgorithmPresetGeneralSpacedRepetitionTitle:
    'Repetición espaciada general',
  DeckInfo_Settings_AlgorithmSection_Preset_learningAlgorithmPresetGeneralSpeedLearningTitle: 'Repaso rápido',
  DeckInfo_Settings_AlgorithmSection_Preset_learningAlgorithmPresetLanguageTitle: 'Idiomas',
  DeckInfo_Settings_AlgorithmSection_Preset_learningAlgorithmPresetMedicalTitle: 'Medicina',
  DeckInfo_Settings_AlgorithmSection_Preset_subtitle: 'Algoritmo de aprendizaje',
  DeckInfo_Settings_AlgorithmSection_Shuffle_title: 'Mezclar tarjetas',
  DeckInfo_Settings_AlgorithmSection_newCPD: 'Tarjetas nuevas al día',
  DeckInfo_Settings_DeckSection_AICardsGenerate: 'Generar tarjetas con IA',
  DeckInfo_Settings_DeckSection_OfflineMode: 'Estudio sin conexión',
  DeckInfo_Settings_DeckSection_addSubdeck: 'Añadir submazo',
  DeckInfo_Settings_DeckSection_archive: 'Archivar mazo',
  DeckInfo_Settings_DeckSection_deleteDeck: 'Eliminar mazo',
  DeckInfo_Settings_DeckSection_importNotes: 'Importar tarjetas',
  DeckInfo_Settings_DeckSection_moveDeck: 'Mover mazo',
  DeckInfo_Settings_DeckSection_renameDeck: 'Renombrar mazo',
  DeckInfo_Settings_DeckSection_resetProgress: 'Restablecer progreso',
  DeckInfo_Settings_DeckSection_reverseModeLinkTitle: 'Descubre más sobre "Invertir tarjetas" en la',
  DeckInfo_Settings_DeckSection_reverseModeShortGuide:
    '"Invertir tarjetas" te ayuda a estudiar en ambos sentidos. Si lo activas, cada tarjeta tendrá una copia con las caras intercambiadas.',
  DeckInfo_Settings_DeckSection_reverseModeSupportGuide: 'guía de ayuda',
  DeckInfo_Settings_DeckSection_reversedModeTitle: 'Invertir tarjetas',
  DeckInfo_cards_limit_reached_add_card_body:
    'El mazo llegó a su límite de 3000 tarjetas. Crea un mazo nuevo para seguir añadiendo.',
  DeckInfo_change_learning_mode_disabled_body:
    'El algoritmo de aprendizaje no se puede cambiar en un submazo. Hazlo desde el mazo principal.',
  DeckInfo_change_learning_mode_disabled_title: 'Acción no disponible',
  DeckInfo_move_note_toast_label: {
    one: 'Tarjeta movida a {{destinationDeckName}}',
    other: '{{numberOfCards}} tarjetas movidas a {{destinationDeckName}}',
  },
} satisfies TranslationOf<typeof English>
