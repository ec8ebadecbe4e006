namespace Server.Features;

/// <summary>Something to grant: so many of an item, currency or ticket by its code, or of a hero or spirit by its unit.</summary>
/// <param name="Evolve">The stars of a unit or a piece; 0 for those that it usually starts with.</param>
/// <param name="Seal">Sealed although its row is not.</param>
internal readonly record struct Prize(int Index, int Count = 1, int Evolve = 0, bool Seal = false, bool IsUnit = false)
{
    public static Prize Unit(int unit, int evolve = 0, bool seal = false) => new(unit, 1, evolve, seal, IsUnit: true);
}

/// <summary>Reported for each prize of a grant, with a <see cref="Reason"/>.</summary>
internal sealed record Received(Prize Prize, int Reason) : Deed;

/// <summary>Reported for each part of a payment.</summary>
internal sealed record Spent(int Code, long Count, int Reason) : Deed;

internal sealed record LevelReached(int Level) : Deed;
