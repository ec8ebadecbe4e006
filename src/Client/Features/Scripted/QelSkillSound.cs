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
    public static PlaySoundResult? PlaySkillVoice(string voicePath, eSkillSound kind, Vector3 position)
    {
        Pending.Note();
        return null;
    }

    [Pending("voices")]
    public static void PreLoadSkillVoices(string voicePath) => Pending.Note();

    /// <summary>One of the three cries of a unit that is struck.</summary>
    public static eSkillSound CheckHitRate() => eSkillSound.hit1_voice + Dice.Range(0, 3);

    [Pending("hero voices")]
    public static void PlayedHeroSkillVoice(long heroId, PlaySoundResult? playSoundResult) => Pending.Note();

    [Pending("hero voices")]
    public static bool IsPlayingHeroSkillVoice(long heroId)
    {
        Pending.Note();
        return false;
    }

    [Pending("hero voices")]
    public static eSkillSound CheckAttackRate()
    {
        Pending.Note();
        return eSkillSound.None;
    }

    [Pending("hero voices")]
    public static eSkillSound CheckActive1Rate()
    {
        Pending.Note();
        return eSkillSound.None;
    }

    [Pending("hero voices")]
    public static eSkillSound CheckActive2Rate()
    {
        Pending.Note();
        return eSkillSound.None;
    }

    [Pending("hero voices")]
    public static eSkillSound CheckPassiveRate()
    {
        Pending.Note();
        return eSkillSound.None;
    }

    [Pending("hero voices")]
    public static eSkillSound CheckDeadRate()
    {
        Pending.Note();
        return eSkillSound.None;
    }
}

[Pending("a sound while it plays")]
public class PlaySoundResult;
