/** Part of the bundler. Fetches a module's code without running it. Does nothing on phones, which have all of it. */
declare function __prefetchImport(module: string): void
