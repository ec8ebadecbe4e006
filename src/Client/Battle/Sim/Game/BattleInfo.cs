using Host;

namespace BattleSystem;

/// <summary>What a battle has seen so far.</summary>
[Pending("the record of a battle")]
public class BattleInfo
{
    public int deadHeros;
}
