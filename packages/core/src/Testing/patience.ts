import { configure } from '@testing-library/react-native'

// `waitFor` gives up after a second otherwise, which a busy machine needs for a request to the service.
configure({ asyncUtilTimeout: 20_000 })
