using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class HeroType
{
    public const int Defence = 1;
    public const int Physical = 2;
    public const int Magic = 3;
    public const int Support = 4;
    public const int Almighty = 5;
}

/// <summary>The class of a unit. Heroes fight as one of the first five; the rest is growth material.</summary>
public enum BattleType
{
    None = 0,
    Defence = 1,
    Physical = 2,
    Magic = 3,
    Support = 4,
    Shooter = 5,
    Defence_Exp = 6,
    Physical_Exp = 7,
    Magic_Exp = 8,
    Support_Exp = 9,
    Shooter_Exp = 10,
    Unit_Rank = 11,
    Max = 12,
    Count = 11,
}
