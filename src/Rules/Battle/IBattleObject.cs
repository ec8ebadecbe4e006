namespace Qel.Shared;

/// <summary>A unit as the damage formulas see it.</summary>
public interface IBattleObject
{
    BattleType BattleType { get; }
    int Evolve { get; }
    int Rank { get; }
    int Level { get; }
    IStatus Status { get; }
    Random_VB Random { get; }
}
