using Host;
using Qel.Helpers;

/// <summary>Writes into the label on its element how long it is until a moment of the server's clock.</summary>
public class Countdown : Component
{
    private DateTime? end;
    private Action? ended;
    private long shownSeconds;

    /// <param name="then">Called once, in the first frame in which the label is seen and the time is over.</param>
    public void Until(DateTime utc, Action? then = null)
    {
        (end, ended, shownSeconds) = (utc, then, -1);
        Write(utc);
    }

    protected override void OnFrame()
    {
        if (end is not { } moment || Write(moment) > 0) return;
        end = null;
        ended?.Invoke();
    }

    private long Write(DateTime moment)
    {
        long seconds = Math.Max(0, (long)Math.Ceiling((moment - TimeHelper.GetUtcNow()).TotalSeconds));
        var left = TimeSpan.FromSeconds(seconds);
        if (seconds != shownSeconds) GetComponent<Text>()!.Content = left.Days > 0 ? TimeHelper.GetRemainText(left) : Utill.DateTime(left);
        return shownSeconds = seconds;
    }
}
