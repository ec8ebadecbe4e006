using Host;

namespace Qel.Objects;

/// <summary>One side of a battle: a player with heroes.</summary>
[Pending("the battle set-up")]
public class BattlePlayer
{
    public long UserId { get; set; }
}
