using Host;

namespace Qel.Objects;

/// <summary>A buff that the player's account has.</summary>
[Pending("account buffs")]
public class Buff
{
    public BuffTable? BuffTable { get; set; }
    public DateTime ExpireTime { get; set; }
    public int RemainCount { get; set; }

    [Pending("account buffs")]
    public string TypeName
    {
        get
        {
            Pending.Note();
            return "";
        }
    }
}
