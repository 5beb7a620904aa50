import { configure } from '@testing-library/react-native'

// `waitFor` gives up after one second by default, too soon for requests on a busy machine.
configure({ asyncUtilTimeout: 20_000 })
