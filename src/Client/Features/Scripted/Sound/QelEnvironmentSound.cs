/*
 * Holds the kind of footstep for the current scene and runs the looping ambience of a place. The
 * QelEnvironmentSound enabled last answers FootStepType, with dirt when there is none.
 * QelBGMAmbience starts and stops its loop on BGM_Play and PlayAmbienceSound messages, and stops
 * it when disabled.
 */
using Host;
using QelNotify.Battle;

/// <summary>Says what steps sound like in its scene.</summary>
public class QelEnvironmentSound : QelScenelet
{
    /// <summary>
    /// These names are part of the sound's name: grass gives "commons/foot/foot_grass", so renaming
    /// one changes which sound is looked for.
    /// </summary>
    public enum FootStep { dirt, grass, ice, land, snow, swamp }

    public const string Footsteps = "commons/foot/foot_";

    [Set] public FootStep footStepType_;

    private static QelEnvironmentSound? current;

    public static FootStep FootStepType => current != null ? current.footStepType_ : FootStep.dirt;

    public static string GetFootStepName(FootStep footStep) => Footsteps + footStep;

    protected override void OnEnabled() => current = this;

    protected override void OnDisabled()
    {
        // If another one was enabled before this one is disabled, it is already current and must
        // stay.
        if (current == this) current = null;
    }
}

/// <summary>The wind, birds or drops of a place. They come and go with the music.</summary>
public class QelBGMAmbience : Component
{
    private const float FadeTime = 1;

    [Set] public string soundName_ = "";

    private Host.SoundVoice? playing;

    protected override void OnEnabled()
    {
        Listen<BGM_Play>(music => Play(music.isPlay));
        Listen<PlayAmbienceSound>(ambience => Play(ambience.isPlay));
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        Play(false);
    }

    private void Play(bool isPlay)
    {
        if (!isPlay) playing?.Stop();
        // A loop that still plays goes on, so a repeated message doesn't start a second one over
        // it.
        if (!isPlay || playing is { Playing: true } || CantorHelper.instance == null) return;
        playing = Sounds.Play(
            SoundInfo.MakeSoundPath(SoundType.Ambience, soundName_) ?? "",
            volume: 0,
            loop: true,
            bus: CantorHelper.instance.Effects
        );
        playing?.FadeTo(1, FadeTime);
    }
}
