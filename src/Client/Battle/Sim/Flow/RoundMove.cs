/*
 * Controls the footsteps through static methods, so that other steps can use them too. Pausing
 * only sets the volume to 0.
 */
namespace BattleSystem.Actions.Game;

/// <summary>The party is on its way, and its steps are heard.</summary>
public class RoundMove() : GameAction(IDs.RoundMove)
{
    /// <summary>
    /// Looked up at each call, so stopping finds the sound only while the type is the one it was
    /// played with.
    /// </summary>
    private static string Footsteps => QelEnvironmentSound.GetFootStepName(QelEnvironmentSound.FootStepType);

    public static void OnPlaySound() =>
        CantorHelper.LoadSound(Footsteps, SoundType.InGame_Common, playAfterLoaded: true, volume: 1, pitch: null);
    public static void OnPauseSound() => CantorHelper.SetGroupVolume(Footsteps, 0);
    public static void OnResumeSound() => CantorHelper.SetGroupVolume(Footsteps, 1);
    public static void OnStopSound() => CantorHelper.StopAllOfSound(Footsteps);
}
