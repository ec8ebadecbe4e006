/*
 * Keeps one SoundGroup for each sound name, and plays, stops and drops sounds through these
 * groups. The play methods go through LoadSound, which returns the known group or makes one, and
 * then call the group's Play. The name alone is the key, so the type, bus and number of copies
 * from the first load hold until the group is dropped by bus or by ClearSoundAll. Without an
 * instance no group is found or made.
 */
using System.Numerics;
using DesignConfig;
using Host;

/// <summary>Plays all short sounds. They are made from their names at once, so none is ever waited for; their groups last as long as the
/// scene.</summary>
public partial class CantorHelper : QelSingleton<CantorHelper>
{
    private const int Overlaps = 4;

    private readonly Dictionary<string, SoundGroup> soundGroups_ = [];

    /// <summary>Makes it ready. There is no group for a sound that doesn't exist.</summary>
    public static SoundGroup? LoadSound(string soundName, SoundType soundType)
    {
        if (instance == null) return null;
        if (Find(soundName) is { } known) return known;
        // From here on a cutscene sound counts as InGame, for its path, its bus, its copies and
        // its varied pitch.
        if (soundType == SoundType.CutScene) soundType = SoundType.InGame;
        // Nothing is stored when one of these is missing, so a later call with the same name tries
        // again.
        if (Sounds.Source is not { } source || SoundInfo.MakeSoundPath(soundType, soundName) is not { } path || source(path) is null)
            return null;
        return instance.soundGroups_[soundName] = new(path, instance.BusOf(soundName, soundType), GetVariationCount(soundName, soundType))
        {
            IsVaried = soundType == SoundType.InGame,
            IsLoop = soundName.StartsWith(QelEnvironmentSound.Footsteps, StringComparison.Ordinal),
        };
    }

    public static void LoadSound(string soundName, SoundType soundType, bool playAfterLoaded, float volume, float? pitch)
    {
        if (LoadSound(soundName, soundType) is { } group && playAfterLoaded) group.Play(null, volume, pitch, null);
    }

    /// <param name="position">Without one it is heard alike everywhere.</param>
    /// <param name="callback">Hears of its end, also when there is no such sound, but not when it is stopped.</param>
    public static PlaySoundResult? LoadAndPlaySound(
        string soundName,
        SoundType soundType,
        Vector3? position = null,
        float volume = 1,
        float? pitch = null,
        Action? callback = null
    )
    {
        // The origin stands for "no position", so a sound placed exactly there is heard alike
        // everywhere.
        if (position == Vector3.Zero || !AudioConfig.Config.Use3DSound) position = null;
        if (LoadSound(soundName, soundType) is { } group) return group.Play(position, volume, pitch, callback);
        // Calling back without a group keeps a chain going: LoadAndPlayVoice passes OnNext, and a
        // voice that can't be found would otherwise hold up the rest of the queue.
        callback?.Invoke();
        return null;
    }

    /// <summary>A sound of the battle.</summary>
    public static PlaySoundResult? PlaySound(
        string soundName,
        Vector3? position = null,
        float volume = 1,
        float? pitch = null,
        Action? callback = null
    ) => LoadAndPlaySound(soundName, SoundType.InGame, position, volume, pitch, callback);

    public static void LoadAndPlayVoice(string soundName) =>
        LoadAndPlaySound(soundName, SoundType.OutGame_Voice, callback: QelDialogueSound.OnNext);

    /// <summary>
    /// Without a random volume the maximum counts. A null pitch isn't 1: a group made as InGame
    /// then draws one between 0.92 and 1.08.
    /// </summary>
    public static void PlaySoundByClipEvent(ClipEvent evt, Vector3 position) => PlaySound(evt.prefabName_, position,
        evt.isRandomVolume ? Dice.Range(evt.soundVolumeMin_, evt.soundVolumeMax_) : evt.soundVolumeMax_,
        evt.isRandomPitch ? Dice.Range(evt.soundPitchMin_, evt.soundPitchMax_) : null);

    public static void PlaySoundBySkillAction(SkillActionEffect effect, Vector3 position) => PlaySound(effect.soundName, position);

    /// <summary>
    /// Reaches only a group that is already made; for an unknown name the volume is not kept for
    /// later.
    /// </summary>
    public static void SetGroupVolume(string soundName, float volume) => Find(soundName)?.Volume = volume;

    public static void StopAllOfSound(string soundName) => Find(soundName)?.Stop();

    public static void StopBus(string busName) => ForBus(busName, forgets: false);

    public static void DeleteByBus(string busName) => ForBus(busName, forgets: true);

    public static void ClearSoundAll() => ForBus(null, forgets: true);

    /// <summary>
    /// The test of the name holds for all three types, so an InGame sound with "cutscene" in its
    /// name gets one copy instead of four.
    /// </summary>
    private static int GetVariationCount(string soundName, SoundType type) =>
        type is SoundType.InGame or SoundType.InGame_Common or SoundType.UI && !soundName.Contains("cutscene") ? Overlaps : 1;

    private static SoundGroup? Find(string soundName) => instance == null ? null : instance.soundGroups_.GetValueOrDefault(soundName);

    /// <summary>
    /// A null busName means every bus. Groups that aren't forgotten can play again at once;
    /// forgotten ones must be made anew by LoadSound.
    /// </summary>
    private static void ForBus(string? busName, bool forgets)
    {
        if (instance == null) return;
        foreach (var (name, group) in instance.soundGroups_)
        {
            if (busName != null && group.Bus.Name != busName) continue;
            group.Stop();
            // A Dictionary lets entries be removed while it is walked through, but adding one in
            // this loop would make it throw.
            if (forgets) instance.soundGroups_.Remove(name);
        }
    }
}
