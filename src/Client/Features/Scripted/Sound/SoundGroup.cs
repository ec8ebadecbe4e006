using System.Numerics;
using Host;

/// <summary>One sound by name, which can overlap itself so many times; then the oldest gives way.</summary>
public sealed class SoundGroup(string path, SoundBus bus, int copies)
{
    private const float Varies = 0.08f;

    private readonly List<Host.SoundVoice> sounding = [];
    private float volume = 1;
    private int startedIn = -1;

    public SoundBus Bus => bus;

    /// <summary>Each time it is a little higher or lower, as blows are.</summary>
    public bool IsVaried { get; init; }

    public bool IsLoop { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            foreach (var voice in sounding) voice.Volume = value;
        }
    }

    /// <param name="ended">Called at once when there is nothing to play.</param>
    public PlaySoundResult? Play(Vector3? position, float loudness, float? pitch, Action? ended)
    {
        // A sound that plays twice at once is only louder.
        if (ended == null && startedIn == Clock.Frame) return null;
        startedIn = Clock.Frame;
        sounding.RemoveAll(static voice => !voice.Playing);
        if (sounding.Count >= (IsLoop ? 1 : copies)) sounding[0].Stop();
        if (Sounds.Play(path, loudness * volume, IsLoop, ended, bus) is not { } started) return null;
        (started.Position, started.Pitch) = (position, pitch ?? (IsVaried ? Dice.Range(1 - Varies, 1 + Varies) : 1));
        sounding.Add(started);
        return new(this, started);
    }

    public void Stop()
    {
        foreach (var voice in sounding) voice.Stop();
    }
}

public sealed record PlaySoundResult(SoundGroup Group, Host.SoundVoice ActingVariation)
{
    public bool IsPlaying => ActingVariation.Playing;

    /// <summary>Whether this sound is still heard, and the next is of another group.</summary>
    public bool GivesWayTo(PlaySoundResult? next) => IsPlaying && next?.Group != Group;
}
