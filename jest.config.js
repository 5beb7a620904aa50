const alias = {
  '^@core/(.*)$': '<rootDir>/packages/core/src/$1',
  '^@app/(.*)$': '<rootDir>/src/$1',
  '^@editor/(.*)$': '<rootDir>/packages/editor/src/$1',
}

const ignored = ['/node_modules/', '<rootDir>/dist/', '<rootDir>/.expo/', '<rootDir>/.tavo/']

module.exports = {
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testMatch: ['<rootDir>/{src,packages/core,packages/editor}/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ignored,
      moduleNameMapper: alias,
      setupFiles: ['<rootDir>/packages/core/src/Testing/jestSetup.ts'],
    },
    {
      displayName: 'service',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/packages/service/**/*.test.ts'],
      testPathIgnorePatterns: ignored,
      moduleNameMapper: alias,
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
}
