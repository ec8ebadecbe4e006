namespace Halvex;

/// <summary>
/// Stands in for an event while the patterns that it matches are looked up: it hashes like a pattern of the given type id
/// and fingerprint, and equals every pattern that the event matches.
/// </summary>
public sealed class EventEquivalent : Event
{
    public Event InnerEvent { get; set; } = null!;

    public int InnerTypeId { get; set; }

    protected override bool EqualsTo(Cell other) => other.Equivalent(InnerEvent, GetFingerprint());

    public override int GetHashCode() => InnerEvent.GetHashCode(GetFingerprint(), InnerTypeId);
}
