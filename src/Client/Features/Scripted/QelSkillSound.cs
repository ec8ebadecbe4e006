using System.Numerics;
using Host;

[Pending("hero voices")]
public class QelSkillSound : QelSingleton<QelSkillSound>
{
    [Pending("hero voices")]
    public static void ClearLoadedList() => Pending.Note();

    [Pending("hero voices")]
    public static void LoadSkillVoice(string voicePath, eSkillSound kind) => Pending.Note();

    [Pending("hero voices")]
    public static void PlaySkillVoice(string voicePath, eSkillSound kind, Vector3 position) => Pending.Note();

    [Pending("voices")]
    public static void PreLoadSkillVoices(string voicePath) => Pending.Note();

    /// <summary>One of the three cries of a unit that is struck.</summary>
    public static eSkillSound CheckHitRate() => eSkillSound.hit1_voice + Dice.Range(0, 3);
}
