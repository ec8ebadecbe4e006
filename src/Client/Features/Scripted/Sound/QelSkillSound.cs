/*
 * Names and plays the voices of heroes, and quietens or stops the one before. PlaySkillVoice looks
 * after cut-in and emotion voices itself; for one voice per hero, its result has to be handed to
 * PlayedHeroSkillVoice. The Check methods draw a kind by the weights in AudioConfig, or None, for
 * which PlaySkillVoice plays nothing. ClearLoadedList forgets what was preloaded and who was
 * speaking, but stops no voice.
 */
using System.Numerics;
using DesignConfig;
using Host;

/// <summary>The voices of heroes: what one says, how often, and that he says one thing at a time.</summary>
public class QelSkillSound : QelSingleton<QelSkillSound>
{
    private const float CutInFade = 0.15f;

    private readonly HashSet<string> soundLoadedMap_ = [];
    private readonly Dictionary<long, PlaySoundResult> skillVoices_ = [];
    private PlaySoundResult? cutSceneVoice_, emotionVoice_;

    private static AudioConfig Rates => AudioConfig.Config;

    public static string GetSoundName(eSkillSound kind) => kind.ToString().Replace("_voice", "");

    /// <summary>
    /// "a/b_c" with hit1_voice gives "a/b_c/c_hit1". Without an underscore LastIndexOf gives -1, so
    /// the whole path is repeated: "abc/abc_hit1".
    /// </summary>
    public static string MakeSoundName(eSkillSound kind, string voicePath) =>
        $"{voicePath}/{voicePath[(voicePath.LastIndexOf('_') + 1)..]}_{GetSoundName(kind)}";

    public static void PreLoadSkillVoices(string voicePath)
    {
        // Add is false for a path that was asked for before, so each is preloaded once until
        // ClearLoadedList.
        if (instance == null || !instance.soundLoadedMap_.Add(voicePath)) return;
        // Goes by number from clear_voice to hit3_voice, both included, so the order of
        // eSkillSound decides what is preloaded. A kind outside this range is loaded when it is
        // first played.
        for (var kind = eSkillSound.clear_voice; kind <= eSkillSound.hit3_voice; kind++)
            BattlePreloader.PreLoadSound(SoundType.InGame_Voice, MakeSoundName(kind, voicePath));
    }

    public static void LoadSkillVoice(string voicePath, eSkillSound kind) =>
        CantorHelper.LoadSound(MakeSoundName(kind, voicePath), SoundType.InGame_Voice);

    public static PlaySoundResult? PlaySkillVoice(string voicePath, eSkillSound kind, Vector3? position = null)
    {
        if (instance == null || string.IsNullOrEmpty(voicePath) || kind == eSkillSound.None) return null;
        var result = CantorHelper.LoadAndPlaySound(MakeSoundName(kind, voicePath), SoundType.InGame_Voice, position);
        instance.PostPlaySkillSound(kind, result);
        return result;
    }

    /// <summary>What the hero was still saying ends.</summary>
    public static void PlayedHeroSkillVoice(long heroId, PlaySoundResult? playSoundResult)
    {
        if (instance == null || playSoundResult == null) return;
        // A voice of the same group needs no stop here: a group of InGame_Voice has one copy and
        // stops the old one itself when it starts again.
        if (instance.skillVoices_.TryGetValue(heroId, out var before) && before.GivesWayTo(playSoundResult)) before.ActingVariation.Stop();
        instance.skillVoices_[heroId] = playSoundResult;
    }

    public static bool IsPlayingHeroSkillVoice(long heroId) =>
        instance != null && instance.skillVoices_.GetValueOrDefault(heroId) is { IsPlaying: true };

    /// <summary>
    /// No silence and three equal weights: a draw of 0, 1 or 2 gives hit1_voice or one of the two
    /// kinds after it.
    /// </summary>
    public static eSkillSound CheckHitRate() => Draw(eSkillSound.hit1_voice, 0, 1, 1, 1);
    public static eSkillSound CheckActive1Rate() => Draw(eSkillSound.active1_voice, Rates.Active1_None_Rate, Rates.Active1_Rate);
    public static eSkillSound CheckActive2Rate() => Draw(eSkillSound.active2_voice, Rates.Active2_None_Rate, Rates.Active2_Rate);
    public static eSkillSound CheckPassiveRate() => Draw(eSkillSound.passive_voice, Rates.Passive_None_Rate, Rates.Passive_Rate);
    public static eSkillSound CheckDeadRate() => Draw(eSkillSound.death_voice, Rates.Dead_None_Rate, Rates.Dead_Rate);

    /// <summary>
    /// Draw counts on from attack1_voice, so the kinds of the other three attacks must follow it
    /// directly in eSkillSound, in the order of these rates.
    /// </summary>
    public static eSkillSound CheckAttackRate() =>
        Draw(
            eSkillSound.attack1_voice,
            Rates.Attack_None_Rate,
            Rates.Attack1_Rate,
            Rates.Attack2_Rate,
            Rates.Attack3_Rate,
            Rates.Attack4_Rate
        );

    public static void ClearLoadedList()
    {
        if (instance == null) return;
        instance.soundLoadedMap_.Clear();
        instance.skillVoices_.Clear();
        instance.cutSceneVoice_ = instance.emotionVoice_ = null;
    }

    /// <summary>One of the kinds from the first on, by their weights, or silence.</summary>
    private static eSkillSound Draw(eSkillSound first, int silence, params ReadOnlySpan<int> weights)
    {
        // With silence 50 and weights 30 and 20 the total is 100. A draw of 10 falls below zero at
        // the first weight and gives first; 35 leaves 5, then falls below at the second and gives
        // first + 1; 60 leaves 10 after both and gives None.
        int total = silence;
        foreach (int weight in weights) total += weight;
        // A total of zero skips the dice; nothing then falls below zero, and the result is None.
        for (int i = 0, left = total > 0 ? Dice.Range(0, total) : 0; i < weights.Length; i++)
            if ((left -= weights[i]) < 0) return first + i;
        return eSkillSound.None;
    }

    private void PostPlaySkillSound(eSkillSound kind, PlaySoundResult? result)
    {
        if (kind is eSkillSound.cut1_voice or eSkillSound.cut2_voice)
        {
            // An earlier cut-in voice isn't stopped: it sinks to Ultimate_Fade_Volume within 0.15
            // seconds while the new one speaks. An earlier emotion voice is stopped outright.
            if (cutSceneVoice_?.GivesWayTo(result) == true) cutSceneVoice_.ActingVariation.FadeTo(Rates.Ultimate_Fade_Volume, CutInFade);
            cutSceneVoice_ = result;
        }
        else if (kind == eSkillSound.emotion_voice)
        {
            if (emotionVoice_?.GivesWayTo(result) == true) emotionVoice_.ActingVariation.Stop();
            emotionVoice_ = result;
        }
    }
}
