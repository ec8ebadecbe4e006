/*
 * Sets the level and mute of the music bus and of the buses that CantorHelper's sound groups play
 * on. A SoundVolunme message changes only the levels and SetSoundVolume only the mutes, so turning
 * sound off and on again keeps the chosen volumes. BusOf is asked once for each group, when
 * LoadSound makes it.
 */
using Host;
using QelNotify.Battle;

// The player chooses three volumes, from 0 to 10.
public partial class CantorHelper
{
    // What is left of each kind at its loudest, so that a crowded battle doesn't clip.
    private const float Loudest = 10, MusicShare = 0.42f, EffectShare = 0.68f, VoiceShare = 0.9f;

    private readonly SoundBus dialogueVoices = new(QelDialogueSound.DialogueVoiceBus, VoiceShare);
    private readonly SoundBus cutsceneVoices = new(QelDialogueSound.CutsceneVoiceBus, VoiceShare);
    private readonly SoundBus skillVoices = new(QelDialogueSound.SkillVoiceBus, VoiceShare);

    public SoundBus Music { get; } = new("Music", MusicShare);
    public SoundBus Effects { get; } = new(QelDialogueSound.GameFxSoundBus, EffectShare);

    private SoundBus[] Voices => [dialogueVoices, cutsceneVoices, skillVoices];

    public void SetSoundVolume(bool useEffectSound, bool useBGSound)
    {
        (Effects.Muted, Music.Muted) = (!useEffectSound, !useBGSound);
        foreach (var bus in Voices) bus.Muted = !useEffectSound;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen<SoundVolunme>(OnSoundVolunme);
    }

    private void OnSoundVolunme(SoundVolunme volumes)
    {
        (Music.Volume, Effects.Volume) = (MusicShare * volumes.bgm_volmue / Loudest, EffectShare * volumes.effect_volmue / Loudest);
        foreach (var bus in Voices) bus.Volume = VoiceShare * volumes.voice_volmue / Loudest;
    }

    /// <summary>
    /// The first match wins: a name with both "dialog/" and "skill/" goes to the dialogue voices.
    /// The type counts only for Timeline_Sound, and upper and lower case differ.
    /// </summary>
    private SoundBus BusOf(string soundName, SoundType type) =>
        soundName.Contains("dialog/") || soundName.Contains("tutorial/") ? dialogueVoices
        : soundName.Contains("cutscene/") || type == SoundType.Timeline_Sound ? cutsceneVoices
        : soundName.Contains("skill/") ? skillVoices
        : Effects;
}
