using Qel.Shared;

namespace Qel.Objects;

/// <summary>A buff that the player's account has.</summary>
public class Buff
{
    public BuffTable? BuffTable { get; set; }
    public DateTime ExpireTime { get; set; }
    public int RemainCount { get; set; }

    public string TypeName => BuffTable?.eBuffType switch
    {
        BuffItemType.Gold => 20000066.zorSystemString(),
        BuffItemType.AccountExp => 20000067.zorSystemString(),
        BuffItemType.HeroExp => 20000068.zorSystemString(),
        BuffItemType.EventDropRate => 20000077.zorSystemString(),
        BuffItemType.EventDropAmount => 20000076.zorSystemString(),
        BuffItemType.EventPointAmount => 20000108.zorSystemString(),
        _ => "",
    };
}
