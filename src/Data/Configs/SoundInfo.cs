/// <summary>A kind of sound, which decides its folder, its volume and how often it can sound at once.</summary>
public enum SoundType
{
    None = 0, BGM = 1, InGame = 2, InGame_Common = 3, UI = 4, InGame_Voice = 5, CutScene = 6, Ambience = 7, OutGame_Voice = 8,
    Timeline_Sound = 9
}

/// <summary>A sound by its kind and its path below the folder of that kind.</summary>
public sealed class SoundInfo(SoundType soundType_)
{
    public SoundType soundType_ = soundType_;
    public string soundName_ = "";
}
