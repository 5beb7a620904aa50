import { App } from './src/App/App'
import { registerRootComponent } from './src/App/registerRootComponent'

registerRootComponent(App)
