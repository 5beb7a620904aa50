export const toDataUri = (svg: string) => `data:image/svg+xml;base64,${btoa(svg)}`
