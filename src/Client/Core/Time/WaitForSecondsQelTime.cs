using Host;

/// <summary>Waits in seconds of the game's clock, so it stands still while the game is paused.</summary>
public class WaitForSecondsQelTime(float time) : WaitObject
{
    private readonly float waitTime_ = time;
    private float deltaTime_;

    public bool keepWaiting
    {
        get
        {
            deltaTime_ += QelTime.DeltaTime;
            return deltaTime_ < waitTime_;
        }
    }

    protected override bool KeepWaiting() => keepWaiting;
}
