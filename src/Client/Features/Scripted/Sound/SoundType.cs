/// <summary>
/// Lists the kinds of sound and gives the folder of each. GetString uses the enum's number as
/// index, so both lists must keep the same order.
/// </summary>
public enum SoundType { None, BGM, InGame, InGame_Common, UI, InGame_Voice, CutScene, Ambience, OutGame_Voice, Timeline_Sound }

public static class SoundTypeString
{
    private static readonly string[] folders =
    [
        "none",
        "bgm",
        "effect",
        "effect",
        "ui",
        "voice",
        "cutscene",
        "ambience",
        "voice",
        "timeline",
    ];

    public static string GetString(SoundType type) => folders[(int)type];
}
