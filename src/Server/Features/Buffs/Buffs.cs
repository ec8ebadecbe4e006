namespace Server.Features;

/// <summary>Boosts of the whole account.</summary>
internal sealed class Buffs : Feature
{
    protected override void Open()
    {
        On<BuffListReq>((player, _) => new BuffListResp { BuffList = player.Own<ActiveBuffs>().Buffs });
    }
}

[Saved("buffs")]
internal sealed class ActiveBuffs
{
    public List<Buff> Buffs { get; set; } = [];
}
