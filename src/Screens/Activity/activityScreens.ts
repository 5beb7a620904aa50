export { default as ActivityScreen } from './ActivityScreen'
export { default as StreakAchievementScreen } from './StreakAchievementScreen'
