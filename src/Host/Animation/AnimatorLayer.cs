namespace Host;

/// <summary>One layer of an animator: the clip that plays, the one before it and how far the change has come.</summary>
public sealed class AnimatorLayer
{
    private float fade, faded;

    public string State { get; private set; } = "";
    public ClipInfo Clip { get; private set; } = ClipInfo.Missing;
    /// <summary>Seconds into the clip; goes on counting in loops.</summary>
    public float Time { get; private set; }
    public ClipInfo? Previous { get; private set; }
    public string PreviousState { get; private set; } = "";
    public float PreviousTime { get; private set; }
    public float Weight { get; set; } = 1;
    /// <summary>0 at the start of a transition, 1 when it is over.</summary>
    public float Blend => fade <= 0 ? 1 : Math.Clamp(faded / fade, 0, 1);

    internal void Start(string state, ClipInfo clip, float normalizedTime, float seconds)
    {
        (Previous, PreviousTime) = State.Length > 0 && seconds > 0 ? (Clip, Time) : (null, 0);
        (PreviousState, State, Clip) = (State, state, clip);
        Time = normalizedTime * clip.Length;
        (fade, faded) = (Previous is null ? 0 : seconds, 0);
    }

    internal AnimatorState Describe(float speed) =>
        new(State, Clip.Length <= 0 ? 1 : Time / Clip.Length, speed == 0 ? Clip.Length : Clip.Length / MathF.Abs(speed), Clip.Loop);

    internal void Advance(float seconds, Animator owner)
    {
        if (State.Length == 0) return;
        faded += MathF.Abs(seconds);
        if (Previous is not null)
        {
            PreviousTime += seconds;
            if (faded >= fade) Previous = null;
        }
        float from = Time;
        Time += seconds;
        if (seconds <= 0 || Clip.Events.Count == 0 || Clip.Length <= 0) return;
        var clip = Clip;
        int firstLap = clip.Loop ? (int)(from / clip.Length) : 0, lastLap = clip.Loop ? (int)(Time / clip.Length) : 0;
        float to = Time;
        for (int lap = firstLap; lap <= lastLap; lap++)
            for (int i = 0; i < clip.Events.Count; i++)
            {
                var e = clip.Events[i];
                float at = e.Time + lap * clip.Length;
                // An event at the very start belongs to the first step after it.
                if ((at > from || at == from && from == 0) && at <= to)
                {
                    owner.Fire(e);
                    // The event started another clip: the rest of this one doesn't happen.
                    if (!ReferenceEquals(Clip, clip) || Time != to || owner.Destroyed) return;
                }
            }
    }
}
