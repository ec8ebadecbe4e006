/*
 * Carries out the plain steps of a trigger pack: waiting, sounds, stored values, log entries and
 * the end of the pack itself. Each class holds its settings in public fields and does its work in
 * DoAction. TimeDelayAction passes a wait to Await, while the others make their calls and return.
 */
using QelNotify.Battle;

namespace Qel.GameTrigger;

public sealed class TimeDelayAction : GameAction
{
    public float time;

    protected override void DoAction() => Await(GameSeconds(time));
}

/// <summary>Music without a name, or no kind of sound at all, stops the music.</summary>
public sealed class PlayAudioAction : GameAction
{
    public SoundType soundType;
    public string soundName = "";
    /// <summary>
    /// For music, cuts from the name the first entry of endOfwords_ that it contains; a name with
    /// none of them is played unchanged. The flag goes on to the player in both cases.
    /// </summary>
    public bool IsLinkeType;

    public override void PreLoad()
    {
        // Only kinds above BGM are loaded ahead; music is left to BGMClipPlayer in DoAction.
        if (soundType > SoundType.BGM) CantorHelper.LoadSound(soundName, soundType);
    }

    protected override void DoAction()
    {
        if (soundType > SoundType.BGM)
            CantorHelper.LoadAndPlaySound(soundName, soundType);
        else if (soundType == SoundType.None || !QelUISoundPlayer.IsValidName(soundName))
            BGMClipPlayer.Stop();
        else
            BGMClipPlayer.Play(
                IsLinkeType && Array.Find(BGMClipPlayer.endOfwords_, soundName.Contains) is { } ending
                    ? soundName.Replace(ending, "")
                    : soundName,
                IsLinkeType
            );
    }
}

public sealed class ParameterAction : GameAction
{
    public string key = "";
    public int value;

    protected override void DoAction() => Pack.SetTriggerData(key, value);
}

public sealed class GameTriggerRemoveAction : GameAction
{
    protected override void DoAction() => GameTriggerManager.Instance.RemoveGameTriggerPack(Pack);
}

public sealed class PlayLogEventAction : GameAction
{
    public string eventName = "";

    protected override void DoAction() => Logics.PlayLog.Event(eventName);
}

public sealed class LogAction : GameAction
{
    public string log = "";

    protected override void DoAction() => QelDebug.Log("LogAction string = " + log);
}

public sealed class AmbienceBGMAction : GameAction
{
    public bool isPlay;

    protected override void DoAction()
    {
        if (isPlay) BGM_Play.Play();
        else BGM_Play.Stop();
    }
}
