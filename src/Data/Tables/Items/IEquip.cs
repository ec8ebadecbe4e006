namespace Qel.Shared;

/// <summary>A worn piece of equipment as formulas see it.</summary>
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
