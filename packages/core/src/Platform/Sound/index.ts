import { type AudioPlayer, type AudioSource, createAudioPlayer } from 'expo-audio'

const players = new Map<AudioSource, AudioPlayer>()

/** Plays a sound of the app's own from its start, also while it plays. */
export async function playSound(source: AudioSource) {
  const player = players.get(source) ?? createAudioPlayer(source)
  players.set(source, player)
  await player.seekTo(0)
  player.play()
}
