/*
 * Speaks lists of voices from a queue that all callers share. PlayVoice fills the queue and calls
 * OnNext, which takes one entry and speaks it, after a waiting task if it has a delay.
 * CantorHelper gets OnNext as its callback, so the end of one voice brings the next until the
 * queue is empty.
 */
using System.Collections;
using Host;

/// <summary>
/// Each number is added to eSkillSound.normal in PlayEmotionVoice, so the order must match the
/// kinds that follow normal there. MAX is no emotion and plays nothing.
/// </summary>
public enum eDialogueImageType { dialogue, angry, damage, happy, sad, surprise, MAX }

/// <summary>Plays the voices of a list one after another. An entry is a row of the voices' table, with ":" and seconds to wait before
/// it.</summary>
public class QelDialogueSound : QelSingleton<QelDialogueSound>
{
    public const string DialogueVoiceBus = "DialogueVoice", CutsceneVoiceBus = "CutsceneVoice", SkillVoiceBus = "SkillVoiceBus";
    public const string GameFxSoundBus = "GameFxSoundBus";

    private static readonly char[] Separators = [',', ';'];

    private readonly Queue<string> voiceInfos_ = [];

    public static void PlayVoice(string soundIndies, bool isStop)
    {
        if (isStop) StopAll();
        if (instance == null || soundIndies.Trim().Length == 0) return;
        // "101,102:2" speaks 101 and, once it has ended, waits 2 seconds before 102.
        foreach (string entry in soundIndies.Split(Separators)) instance.voiceInfos_.Enqueue(entry);
        OnNext();
    }

    /// <summary>An entry that names no voice is passed over.</summary>
    public static void OnNext()
    {
        if (instance == null || !instance.voiceInfos_.TryDequeue(out string? entry)) return;
        string[] parts = entry.Split(':');
        if (parts is [_, var wait] && int.TryParse(wait, out int delay) && delay > 0) instance.StartTask(CoPlayVoice(parts[0], delay));
        else Speak(parts[0]);
    }

    public static void StopAll()
    {
        if (instance == null) return;
        // Waiting tasks must end too, or a delayed voice would still speak after the stop. The bus
        // of skill voices is left alone.
        instance.StopAllTasks();
        instance.voiceInfos_.Clear();
        CantorHelper.StopBus(DialogueVoiceBus);
        CantorHelper.StopBus(CutsceneVoiceBus);
    }

    /// <summary>Loads only the first voice of the list.</summary>
    public static void LoadVoice(string soundIndies)
    {
        // Splitting at ":" as well drops a delay, so that "102:2" loads voice 102.
        if (PathOf(soundIndies.Split([.. Separators, ':'])[0]) is { } path) CantorHelper.LoadSound(path, SoundType.OutGame_Voice);
    }

    public static void PlayEmotionVoice(int unitSkinID, eDialogueImageType emotion)
    {
        if (emotion != eDialogueImageType.MAX && UnitSkinTable.table_.FindData(unitSkinID) is { } skin)
            QelSkillSound.PlaySkillVoice(skin.ChaVoice, eSkillSound.normal + (int)emotion);
    }

    public static void UnLoadSounds() => CantorHelper.DeleteByBus(DialogueVoiceBus);

    private static string? PathOf(string voice) =>
        int.TryParse(voice, out int id) && SoundVoice.table_.FindData(id) is { VoiceFilepath: { Length: > 0 } path } ? path : null;

    private static void Speak(string voice)
    {
        // Speak and OnNext call each other until an entry has a path or the queue is empty.
        if (PathOf(voice) is { } path) CantorHelper.LoadAndPlayVoice(path);
        else OnNext();
    }

    private static IEnumerator CoPlayVoice(string voice, float delay)
    {
        for (; delay > 0; delay -= QelTime.DeltaTime) yield return null;
        Speak(voice);
    }
}
