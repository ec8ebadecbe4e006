namespace Qel.Shared;

/// <summary>What the status of a gear is computed from, whoever wears it.</summary>
public interface IEquip
{
    int Id { get; }
    int Level { get; }
    int Upgrade { get; }
    int Evolve { get; }
    int RandomStatus1 { get; }
    int RandomStatus2 { get; }
    int RandomStatus3 { get; }
    int RandomStatus4 { get; }
    int RandomStatus5 { get; }
}
