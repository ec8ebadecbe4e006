namespace Qel.Flags.Battle;

/// <summary>The effects that hold a unit, of which its bar shows the one that lasts longest. Each bar has a flag of its own.</summary>
public class CrowdControl : TFlag<CrowdControl>
{
    public struct Info
    {
        public float LeftTime;
        public float DurationTime;

        public readonly float Rate => DurationTime > 0 ? LeftTime / DurationTime : 0;

        public void Clear() => this = default;
    }

    private readonly List<Info> infos = new(4);
    private Info calcInfo;

    public override bool IsAdder => true;

    /// <summary>What is left of the longest effect, from 1 to 0.</summary>
    public float Rate => calcInfo.Rate;

    public void Push(float leftTime, float durationTime) => infos.Add(new() { LeftTime = leftTime, DurationTime = durationTime });

    /// <summary>Once a frame: looks through what was pushed since the last time.</summary>
    public void CalcCrowdControlTime()
    {
        calcInfo.Clear();
        foreach (var info in infos)
            if (info.LeftTime > calcInfo.LeftTime) calcInfo = info;
        infos.Clear();
    }

    public override void Reset()
    {
        base.Reset();
        infos.Clear();
        calcInfo.Clear();
    }
}
