/*
 * Finds the name of an eUISound in AudioConfig's map and plays it through CantorHelper as a UI
 * sound. A kind that the map doesn't hold is passed over in silence. Delayed sounds wait in a task
 * of the instance; the start and end of a BossSpawn timeline use this for the camera's cut sounds.
 */
using System.Collections;
using DesignConfig;
using Host;
using QelNotify;

/// <summary>Plays the short sounds of the interface by number.</summary>
public class QelUISoundPlayer : QelSingleton<QelUISoundPlayer>
{
    private const float CutInDelay = 0.8f;

    public static AudioConfig.UISoundMap UISounds => AudioConfig.Config.UISounds;

    public static bool IsValidName(string soundName) =>
        soundName.Length > 0 && !soundName.Equals("none", StringComparison.OrdinalIgnoreCase);

    public static SoundGroup? LoadSound(eUISound sound) =>
        UISounds.TryGetValue(sound, out string? name) ? CantorHelper.LoadSound(name, SoundType.UI) : null;

    public static void LoadAndPlaySound(eUISound sound) => PlaySound(sound, isLoop: false);

    public static void PlaySound(eUISound sound, bool isLoop)
    {
        if (LoadSound(sound) is not { } group) return;
        // The group is shared and remembers its last IsLoop, so this is set before each play, or a
        // click after a loop would never end.
        group.IsLoop = isLoop;
        group.Play(null, 1, null, null);
    }

    /// <summary>
    /// The type of the second argument picks the overload: a number is a delay in seconds, a bool
    /// says whether to loop.
    /// </summary>
    public static void PlaySound(eUISound sound, float delayTime)
    {
        if (instance != null) instance.StartTask(CoPlaySound(sound, delayTime));
    }

    public static void StopSound(eUISound sound) => CantorHelper.StopAllOfSound(UISounds.GetValueOrDefault(sound, ""));

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen<TimeLineEvent>(OnTimeLineEvent);
    }

    private static void OnTimeLineEvent(TimeLineEvent timeline)
    {
        if (timeline.eventType_ == QelTimeline.eEventType.BossSpawn)
            PlaySound(timeline.start_ ? eUISound.CameraCutIn : eUISound.CameraCutOut, timeline.start_ ? CutInDelay : 0);
    }

    private static IEnumerator CoPlaySound(eUISound sound, float delayTime)
    {
        for (; delayTime > 0; delayTime -= Clock.Delta) yield return null;
        PlaySound(sound, isLoop: false);
    }
}
