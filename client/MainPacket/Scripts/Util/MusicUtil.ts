/*
 * Decides whether a requested sound may be heard, loads it through CommonUtil and hands it to the
 * audio engine. The player's switches are kept in fields and in the store, and initialize reads
 * them back. For music, what the scene wants is tracked apart from what was started, so that music
 * can return when the player switches it on again. Because loading takes time, every request or
 * stop takes a new ticket, and a clip whose ticket is outdated is dropped.
 */
import { audio, type Sound, Ticket } from '#engine';
import { store } from '#platform';
import { CommonUtil } from './CommonUtil.ts';

const MUSIC_KEY = 'KEY_MUSIC_ON';
const EFFECT_KEY = 'KEY_EFFECT_ON';
const SILENT_KEY = 'KEY_SILENT_MODE';
const MUSIC_VOLUME_KEY = 'KEY_MUSIC_VOLUME';
const EFFECT_VOLUME_KEY = 'KEY_EFFECT_VOLUME';

/**
 * Reads a stored switch. If there is none, the default is stored and returned. Any stored text
 * other than "true" counts as off.
 */
function readSwitch(key: string, otherwise: boolean): boolean {
  const text = store.get(key);
  if (text) return text === 'true';
  store.set(key, String(otherwise));
  return otherwise;
}

/** Plays music and sound effects, if the player's settings allow them. */
class SoundSettings {
  private _isBgMusicOn = true;
  private _isEffectOn = true;
  private _isSilentMode = false;
  private _musicVolume = 1;
  private _effectVolume = 1;
  /** Music was started, and not stopped or switched off since then. */
  private _isPlayBgMusic = false;
  /** The scene wants music, even if it is switched off. */
  private _isOnPlayScene = false;
  /**
   * The last music that was loaded: the clip itself, not its name. It is kept after a stop, so
   * _isOnPlayScene has to tell whether it is still wanted.
   */
  private _bgMusicName: Sound | null = null;
  private wanted = new Ticket();

  initialize(): void {
    this._isBgMusicOn = readSwitch(MUSIC_KEY, true);
    this._isEffectOn = readSwitch(EFFECT_KEY, true);
    this._isSilentMode = readSwitch(SILENT_KEY, false);
  }

  playBackgroundMusic(path: string, loop: boolean): void {
    // This is noted before the switches are checked, so that a scene entered with music off still
    // counts as wanting music.
    this._isOnPlayScene = true;
    // Taking the ticket before the return below cancels an older load even if this request plays
    // nothing.
    const mine = this.wanted.next();
    if (!this._isBgMusicOn || this._isSilentMode) return;
    this._isPlayBgMusic = true;
    CommonUtil.loadAudio(path, clip => {
      // the scene may have changed while the music was loading
      if (!mine.current) return;
      // The clip is stored even if music was switched off during loading, so that switching it on
      // later has something to play.
      this._bgMusicName = clip;
      // the start scene and the hall have the same music, which should not start again
      const goesOn = audio.isMusicPlaying && audio.musicPath === clip.path;
      // The flag is checked again because the player may have switched music off since the
      // request.
      if (this._isPlayBgMusic && !goesOn) audio.playMusic(clip, loop);
    });
  }
  stopBackgroundMusic(): void {
    // Outdates the ticket of a load in progress. Otherwise its music would start after the stop.
    this.wanted.next();
    this._isPlayBgMusic = false;
    this._isOnPlayScene = false;
    audio.stopMusic();
  }
  /** @unused */
  pauseBackgroundMusic(): void {
    if (this._isPlayBgMusic) audio.pauseMusic();
  }
  /** @unused */
  resumeBackgroundMusic(): void {
    if (this._isBgMusicOn && this._isPlayBgMusic) audio.resumeMusic();
  }
  /** @unused */
  enterForeground(): void {
    if (this._isBgMusicOn) audio.resumeMusic();
  }
  /** @unused */
  rewindBackgroundMusic(): void {}
  /** @unused */
  isBgMusicPlaying(): boolean {
    return this._isPlayBgMusic;
  }

  /** Plays an effect. Its id is passed to `started`, and can be used to stop it. */
  playEffectMusic(path: string, loop = false, started?: ((id: number) => void) | null): void {
    // The switches are checked when the effect is requested, not again when it has loaded.
    if (this._isSilentMode || !this._isEffectOn) return;
    CommonUtil.loadAudio(path, clip => {
      const id = audio.playEffect(clip, loop);
      // The id exists only after loading, so it is passed to a callback and not returned.
      started?.(id);
    });
  }
  stopEffect(id: number): void {
    audio.stopEffect(id);
  }
  stopAllEffect(): void {
    audio.stopAllEffects();
  }
  /** @unused */
  pauseEffect(): void {
    if (this._isEffectOn) audio.pauseAllEffects();
  }
  /** @unused */
  resumeEffect(): void {
    if (this._isEffectOn) audio.resumeAllEffects();
  }
  preloadEffect(path: string): void {
    audio.preload(path);
  }
  /** @unused */
  preloadBackgroundMusic(path: string): void {
    audio.preload(path);
  }

  getIsBackgroundMusicOn(): boolean {
    return this._isBgMusicOn;
  }
  setIsBackgroundMusicOn(on: boolean): void {
    // An unchanged value must not go on, because switching on can start the music from its
    // beginning.
    if (on === this._isBgMusicOn) return;
    this._isBgMusicOn = on;
    store.set(MUSIC_KEY, String(on));
    if (!on) {
      // _isOnPlayScene stays as it is, so the scene's wish for music outlasts the switch. Clearing
      // _isPlayBgMusic keeps a clip that is still loading from starting.
      this._isPlayBgMusic = false;
      audio.pauseMusic();
    } else if (audio.isMusicPlaying) audio.resumeMusic();
    else if (this._isOnPlayScene && this._bgMusicName && !this._isSilentMode) {
      // Reached when no music is playing but the scene wants some and a clip has been loaded. It
      // starts as a loop, whatever `loop` was in the original request.
      this._isPlayBgMusic = true;
      audio.playMusic(this._bgMusicName, true);
    }
  }
  getIsEffectMusicOn(): boolean {
    return this._isEffectOn;
  }
  setIsEffectMusicOn(on: boolean): void {
    this._isEffectOn = on;
    store.set(EFFECT_KEY, String(on));
  }
  getSilentMode(): boolean {
    return this._isSilentMode;
  }
  setSilentMode(on: boolean): void {
    this._isSilentMode = on;
    store.set(SILENT_KEY, String(on));
  }

  /** @unused */
  getMusicVolume(): number {
    return this._musicVolume;
  }
  /** @unused */
  setMusicVolume(volume: number): void {
    this._musicVolume = volume;
    // The volume applies to the audio engine at once and is also stored.
    audio.musicVolume = volume;
    store.set(MUSIC_VOLUME_KEY, String(volume));
  }
  /** @unused */
  getEffectVolume(): number {
    return this._effectVolume;
  }
  /** @unused */
  setEffectVolume(volume: number): void {
    this._effectVolume = volume;
    audio.effectVolume = volume;
    store.set(EFFECT_VOLUME_KEY, String(volume));
  }

  /** @unused */
  setOnMusicScenen(on: boolean): void {
    // Changes just the scene's wish for music, which matters the next time music is switched on.
    // Nothing starts or stops here.
    this._isOnPlayScene = on;
  }
  /**
   * Writes all five settings, including volumes that were never changed and so are not in the
   * store yet.
   */
  saveSettings(): void {
    store.set(MUSIC_KEY, String(this._isBgMusicOn));
    store.set(EFFECT_KEY, String(this._isEffectOn));
    store.set(SILENT_KEY, String(this._isSilentMode));
    store.set(MUSIC_VOLUME_KEY, String(this._musicVolume));
    store.set(EFFECT_VOLUME_KEY, String(this._effectVolume));
  }
  endMusic(): void {
    this.saveSettings();
  }
}

/**
 * The one instance that callers share, so its state lasts from scene to scene.
 */
export const MusicUtil = new SoundSettings();
