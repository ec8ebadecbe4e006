namespace SkillSystem;

/// <summary>Counts up to a length. Only an enabled timer counts and can be ready.</summary>
public class Timer
{
    public float Time { get; private set; }
    public float ElapsedTime { get; private set; }
    public bool Enabled { get; set; }

    public float LeftTime { get => Time - ElapsedTime; set => SetLeftTime(value); }
    public float Rate => Time <= 0 ? 0 : MathF.Min(ElapsedTime / Time, 1);
    public bool IsReady => Enabled && Time >= 0 && ElapsedTime >= Time;

    public void SetLeftTime(float leftTime) => ElapsedTime = MathF.Max(Time - leftTime, 0);
    public void SetTimer(float time) => (Time, ElapsedTime) = (time, 0);
    public void SetReady() => ElapsedTime = Time;
    public void Reset(float time = 0) => ElapsedTime = time;

    public void Update(float deltaTime)
    {
        if (Enabled) ElapsedTime = MathF.Min(Time, ElapsedTime + deltaTime);
    }

    /// <summary>Back to the start, where it waits until it is enabled again.</summary>
    public void Stop()
    {
        Enabled = false;
        Reset();
    }

    public void Clear()
    {
        Time = 0;
        Stop();
    }
}
