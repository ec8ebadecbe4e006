using Host;

/// <summary>The game's clock.</summary>
[Pending("time scales")]
public class QelTime : QelSingleton<QelTime>
{
    public enum TimeScaleEvent { UltimateSkill, AniTimeEvent, Max }

    public static float DeltaTime => Clock.Delta;
    public static float StageDeltaTime => Clock.Delta;
}
