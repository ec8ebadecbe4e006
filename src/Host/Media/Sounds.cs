using System.Numerics;

namespace Host;

/// <summary>A sound as the game knows it: its name and how long it plays.</summary>
public sealed record SoundClip(string Name, float Length);

/// <summary>Whoever makes sounds audible. Without one, time passes all the same.</summary>
public interface ISoundOutput
{
    void Start(SoundVoice voice);
    void Change(SoundVoice voice);
    void Stop(SoundVoice voice);
}

/// <summary>The common volume of many sounds.</summary>
public sealed class SoundBus(string name, float volume = 1)
{
    public string Name => name;
    public float Volume { get; set { field = value; Sounds.Refresh(); } } = volume;
    public bool Muted { get; set { field = value; Sounds.Refresh(); } }
}

/// <summary>One sound that plays. Its end comes after its length, audible or not.</summary>
public sealed class SoundVoice
{
    private float volume = 1, pitch = 1, fadesTo, fadeLeft;
    private bool stopsWhenFaded;

    public required SoundClip Clip { get; init; }
    public bool Loop { get; init; }
    public Vector3? Position { get; set; }
    public SoundBus? Bus { get; init; }
    /// <summary>Set in the frame of its start, it is where a long sound begins.</summary>
    public float Time { get; set; }
    public bool Playing { get; internal set; } = true;
    public bool Paused { get; set; }
    public Action? Ended { get; set; }
    /// <summary>For the output's own handle.</summary>
    public object? Handle { get; set; }

    public float Volume { get => volume; set { if (volume != value) { volume = value; Sounds.Output?.Change(this); } } }
    public float Pitch { get => pitch; set { if (pitch != value) { pitch = value; Sounds.Output?.Change(this); } } }

    /// <summary>The volume as it is heard.</summary>
    public float Loudness => Bus is null ? volume : Bus.Muted ? 0 : volume * Bus.Volume;

    public void Stop() => Sounds.Stop(this);

    public void FadeTo(float to, float seconds) => (fadesTo, fadeLeft) = (to, MathF.Max(seconds, float.Epsilon));

    public void FadeOut(float seconds)
    {
        FadeTo(0, seconds);
        stopsWhenFaded = true;
        if (seconds <= 0) Stop();
    }

    internal void Fade(float seconds)
    {
        if (fadeLeft <= 0) return;
        Volume = float.Lerp(volume, fadesTo, MathF.Min(seconds / fadeLeft, 1));
        if ((fadeLeft -= seconds) <= 0 && stopsWhenFaded) Stop();
    }
}

public static class Sounds
{
    // Up to the first distance a sound is heard in full, beyond the second not at all.
    private const float Near = 20, Reach = 40, Wide = 8;

    private static readonly List<SoundVoice> playing = [];

    public static ISoundOutput? Output { get; set; }

    /// <summary>From where sounds with a place are heard; without one, from the main camera.</summary>
    public static Transform? Listener { get; set; }

    /// <summary>Knows the length of a sound by name; nothing for a sound that doesn't exist.</summary>
    public static Func<string, SoundClip?>? Source { get; set; }

    public static IReadOnlyList<SoundVoice> Playing => playing;

    /// <summary>How loud it is where the player listens, and from which side it comes: -1 left, 1 right.</summary>
    public static (float Volume, float Side) Heard(SoundVoice voice)
    {
        if (voice.Position is not { } at || (Listener != null ? Listener : (Component?)Camera.Main) is not { } ear) return (voice.Loudness, 0);
        var seen = ear.Transform.InversePoint(at);
        float away = Math.Clamp((seen.Length() - Near) / (Reach - Near), 0, 1);
        return (voice.Loudness * (1 - away) * (1 - away), Math.Clamp(seen.X / Wide, -.8f, .8f));
    }

    internal static void Refresh()
    {
        foreach (var voice in playing) Output?.Change(voice);
    }

    public static SoundVoice? Play(string name, float volume = 1, bool loop = false, Action? ended = null, SoundBus? bus = null)
    {
        if (Source?.Invoke(name) is not { } clip) { ended?.Invoke(); return null; }
        var voice = new SoundVoice { Clip = clip, Loop = loop, Ended = ended, Volume = volume, Bus = bus };
        playing.Add(voice);
        Output?.Start(voice);
        return voice;
    }

    internal static void Stop(SoundVoice voice)
    {
        if (!voice.Playing) return;
        voice.Playing = false;
        Output?.Stop(voice);
    }

    internal static void Run()
    {
        for (int i = 0; i < playing.Count; i++)
        {
            var v = playing[i];
            if (!v.Playing || v.Paused) continue;
            v.Time += Clock.UnscaledDelta * v.Pitch;
            v.Fade(Clock.UnscaledDelta);
            if (v.Loop) v.Time %= v.Clip.Length;
            if (!v.Playing || v.Time < v.Clip.Length) continue;
            Stop(v);
            var ended = v.Ended;
            v.Ended = null;
            try { ended?.Invoke(); }
            catch (Exception e) { Log.Exception(e); }
        }
        playing.RemoveAll(static v => !v.Playing);
    }

    internal static void Reset()
    {
        foreach (var v in playing.ToArray()) Stop(v);
        playing.Clear();
        Source = null;
    }
}
