namespace Qel.Logics;

/// <summary>Tells countdowns everywhere that some time has passed.</summary>
public class TimeEvent : BaseLogic<TimeEvent>
{
    private const float UpdateTime_1 = 1, UpdateTime_60 = 60, UpdateTime_120 = 120, UpdateTime_180 = 180;

    private readonly TimeEventInfo[] timers = [new(UpdateTime_1), new(UpdateTime_60), new(UpdateTime_120), new(UpdateTime_180)];

    public override void OnUpdate(float deltaTime)
    {
        foreach (var timer in timers)
        {
            timer.Update(deltaTime);
            if (timer.IsOn()) QelNotify.TimeEvent.OnEvent(timer.Interval);
        }
    }

    /// <summary>Is on in the frame in which its time is over, and begins anew there.</summary>
    public class TimeEventInfo(float interval)
    {
        private float elapsedTime_;

        public float Interval => interval;

        public void Update(float deltaTime)
        {
            elapsedTime_ += deltaTime;
            if (elapsedTime_ >= interval) elapsedTime_ = 0;
        }

        public bool IsOn() => elapsedTime_ <= 0;
    }
}
