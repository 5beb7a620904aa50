import { type AudioPlayer, type AudioSource, createAudioPlayer } from 'expo-audio'

const players = new Map<AudioSource, AudioPlayer>()

/** Plays one of the app's sounds from the start, even if it is already playing. */
export async function playSound(source: AudioSource) {
  const player = players.get(source) ?? createAudioPlayer(source)
  players.set(source, player)
  await player.seekTo(0)
  player.play()
}
