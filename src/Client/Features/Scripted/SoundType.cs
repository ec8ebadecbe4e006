/// <summary>
/// Lists the kinds of sound that SoundInfo and its MakeSoundPath take.
/// </summary>
public enum SoundType { None, BGM, InGame, InGame_Common, UI, InGame_Voice, CutScene, Ambience, OutGame_Voice, Timeline_Sound }
