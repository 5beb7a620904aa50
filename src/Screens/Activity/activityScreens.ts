export { ActivityScreen } from './ActivityScreen'
export { StreakAchievementScreen } from './StreakAchievementScreen'
