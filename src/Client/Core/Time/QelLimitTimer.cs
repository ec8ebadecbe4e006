using Host;

/// <summary>Tells work that is spread over frames when it has had its share of real time.</summary>
public class QelLimitTimer : QelDataPool<QelLimitTimer>
{
    private double startTime; // 0 while nothing is being timed

    /// <summary>The first call starts the timer; the one after its end starts it anew.</summary>
    public bool IsLimit(float time)
    {
        if (startTime == 0)
        {
            startTime = Clock.Now;
            return false;
        }
        if (Clock.Now - startTime <= time) return false;
        startTime = 0;
        return true;
    }

    protected override void OnReset() => startTime = 0;
}
