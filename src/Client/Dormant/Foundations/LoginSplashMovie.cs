using System.Collections;
using Host;

/// <summary>Plays a film from its second half second on, once a few frames have passed.</summary>
public class LoginSplashMovie : QelScenelet
{
    private const float StartTime = 0.5f;
    private const int FramesBefore = 10;

    [Set] public VideoPlayer? player;

    protected override IEnumerator OnStartTask()
    {
        for (int i = 0; i < FramesBefore; i++) yield return null;
        if (player == null) yield break;
        player.Play();
        player.Time = StartTime;
    }
}
