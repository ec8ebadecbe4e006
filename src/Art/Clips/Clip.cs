using Art.Units;

namespace Art.Clips;

/// <summary>Something that happens during a clip: a blow lands, a foot touches the ground.</summary>
/// <param name="Time">In seconds from the start of the clip.</param>
public sealed record ClipEvent(string Name, float Time);

/// <summary>One movement of a unit. It describes the difference to the unit's stance, so that movements can be layered and faded.</summary>
public sealed class Clip
{
    private readonly Track[] tracks;
    private readonly (float From, float To, Expression Face)[] faces;

    private readonly Keys stance;

    internal Clip(string name, float length, bool loops, Keys stance, Track[] tracks, ClipEvent[] events, (float From, float To, Expression Face)[] faces)
    {
        (Name, Length, Loops, Events) = (name, length, loops, events);
        (this.stance, this.tracks, this.faces) = (stance, tracks, faces);
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }
    public bool Loops { get; }

    public IReadOnlyList<ClipEvent> Events { get; }

    /// <summary>Adds this clip to a pose.</summary>
    /// <param name="phase">Place in the clip; 1 is its end. A looping clip goes round, any other one stays at its end.</param>
    public void AddTo(Pose pose, float phase, float weight = 1)
    {
        phase = Wrap(phase);
        foreach (Track track in tracks) track.AddTo(pose, phase, weight);
    }

    /// <summary>How much of the stance stays underneath: 1 for most clips, 0 for a run, which moves every limb itself.</summary>
    public float StanceAt(float phase) => stance.At(Wrap(phase));

    public Expression FaceAt(float phase)
    {
        phase = Wrap(phase);
        foreach ((float from, float to, Expression face) in faces)
            if (phase >= from && phase <= to) return face;
        return Expression.Calm;
    }

    private float Wrap(float phase) => Loops ? phase - MathF.Floor(phase) : Curve.Saturate(phase);
}
