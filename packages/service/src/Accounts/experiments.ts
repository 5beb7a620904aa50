import { pattern, record, string } from 'superstruct'

const NameSchema = pattern(string(), /^[ -~]*$/)

/** A user's group in each experiment. Answers name them in a header, which takes no other letters. */
export const ExperimentsSchema = record(NameSchema, NameSchema)

/**
 * Features that the app shows by group, with each group's share of the users in percent. Here all users are in the
 * group with the finished features.
 */
export const EXPERIMENTS = {
  offline_mode: { groups: { control: 0, test: 100 } },
  ai_features: { groups: { control: 0, test: 100 } },
  rte_ai_improvements_1: { groups: { control: 0, test_builder: 100, test_assist: 0 } },
  select_and_search_banner: { groups: { control: 0, test: 100 } },
  main_screen_exp1: { groups: { control: 100, test: 0 } },
}

const findGroup = (groups: Record<string, number>) =>
  Object.entries(groups).find(([, share]) => share > 0)?.[0] ?? 'control'

/** Groups that the app already gave the user before there was an account are kept. */
export const assignExperiments = (given: Record<string, string> = {}): Record<string, string> => ({
  ...Object.fromEntries(Object.entries(EXPERIMENTS).map(([name, { groups }]) => [name, findGroup(groups)])),
  ...given,
})
