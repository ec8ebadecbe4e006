using Host;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>One of the player's heroes.</summary>
[Pending("heroes")]
public class Hero
{
    public long HeroId { get; set; }
    public UnitSkinTable? unitSkinTable_;

    [Pending("heroes")]
    public float GetStatusValue(StatusType type)
    {
        Pending.Note();
        return default;
    }
}
