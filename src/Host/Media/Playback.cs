namespace Host;

/// <summary>
/// Something that runs for a known time and then ends: a film, a timeline, an effect. Its time
/// passes and its end is announced whether or not anybody shows it.
/// </summary>
public abstract class Playback : Component
{
    private static readonly List<Playback> all = [];

    [Set] private float length = 1, speed = 1;
    [Set] private bool loop, playOnEnable, unscaled;

    public float Length { get => length; set => length = value; }
    public float Speed { get => speed; set => speed = value; }
    public bool Loop { get => loop; set => loop = value; }
    public bool PlayOnEnable { get => playOnEnable; set => playOnEnable = value; }
    public bool Unscaled { get => unscaled; set => unscaled = value; }
    public float Time { get; set; }

    /// <summary>Seconds since it began, over all rounds of a loop.</summary>
    public float Age { get; private set; }
    public bool Playing { get; private set; }

    public event Action<Playback>? Ended;

    public void Play() { Time = Age = 0; Playing = true; OnPlay(); }
    public void Resume() => Playing = true;
    public void Pause() => Playing = false;
    public void Stop() { Playing = false; Time = 0; }

    protected virtual void OnPlay() { }
    /// <summary>The time went on, from one moment to another.</summary>
    protected virtual void OnPassed(float from, float to) { }

    protected override void OnEnabled()
    {
        all.Add(this);
        if (playOnEnable) Play();
    }

    protected override void OnDisabled() => all.Remove(this);

    internal static void RunAll()
    {
        for (int i = 0; i < all.Count; i++) all[i].Run();
    }

    private void Run()
    {
        if (!Playing) return;
        float from = Time;
        Time += (unscaled ? Clock.UnscaledDelta : Clock.Delta) * speed;
        Age += Time - from;
        OnPassed(from, Time);
        if (Time < length) return;
        if (loop) { Time = length <= 0 ? 0 : Time % length; return; }
        Playing = false;
        try { Ended?.Invoke(this); }
        catch (Exception e) { Log.Exception(e, this); }
    }

    internal static void Clear() => all.Clear();
}

/// <summary>A film by name.</summary>
public sealed class VideoPlayer : Playback
{
    [Set] private string film = "";
    public string Film { get => film; set => film = value; }
}
