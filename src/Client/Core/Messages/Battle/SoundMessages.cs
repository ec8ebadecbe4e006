/*
 * Switches music and ambience on or off and sets the volumes. The two play messages rest at true,
 * so a broadcast without touching the flag after a reset means play, while Stop has to write false
 * first.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class BGM_Play : Messenger<BGM_Play>
{
    public bool isPlay = true;

    public static void Play()
    {
        TempInstance.isPlay = true;
        TempInstance.BroadCast();
    }

    public static void Stop()
    {
        TempInstance.isPlay = false;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => isPlay = true;
}

public partial class PlayAmbienceSound : Messenger<PlayAmbienceSound>
{
    public bool isPlay = true;

    protected override void OnReset() => isPlay = true;
}

/// <summary>Volumes from 0 to 10.</summary>
public class SoundVolunme : Messenger<SoundVolunme>
{
    public int bgm_volmue = 10;
    public int effect_volmue = 10;
    public int voice_volmue = 10;

    /// <summary>
    /// Sends all three volumes in one message without clamping them, so the caller has to keep the
    /// range. To mute voices alone, call SetVolume(10, 10, 0).
    /// </summary>
    public static void SetVolume(int bgm_volmue, int effect_volmue, int voice_volmue)
    {
        TempInstance.bgm_volmue = bgm_volmue;
        TempInstance.effect_volmue = effect_volmue;
        TempInstance.voice_volmue = voice_volmue;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => bgm_volmue = effect_volmue = voice_volmue = 10;
}
