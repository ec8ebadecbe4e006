namespace Server.Features;

/// <summary>Boosts of the whole account.</summary>
internal sealed class Buffs : Feature
{
    protected override void Open()
    {
        On<BuffListReq>((player, _) => new BuffListResp { BuffList = player.Own<ActiveBuffs>().Buffs.FindAll(IsRunning) });
        On<BuffItemUseReq, BuffItemUseResp>(Use);
    }

    private bool IsRunning(Buff buff) => BuffTable.GetData(buff.BuffId) is var row && (row.TimeLimit < 1 || buff.ExpireTime > Now) && (row.StageLimit < 1 || buff.RemainCount > 0);

    /// <summary>An item starts its buff, or adds its time and stages to the one that runs.</summary>
    private void Use(Player player, BuffItemUseReq request)
    {
        var row = ItemTable.table_.FindData(request.ItemId) is { eSubType: ItemSubType.BuffItem } item ? BuffTable.table_.FindData(item.TypeValue) : null;
        Require(row is not null, ResultCode.ErrItemID);
        player.Pay(request.ItemId, 1, Reason.ItemUse);
        var buffs = player.Own<ActiveBuffs>().Buffs;
        buffs.RemoveAll(old => !IsRunning(old));
        if (buffs.Find(running => running.BuffId == row.Index) is not { } buff) buffs.Add(buff = new() { BuffId = row.Index, ExpireTime = Now });
        buff.ExpireTime = buff.ExpireTime.AddMinutes(Math.Max(0, (int)row.TimeLimit));
        buff.RemainCount += Math.Max(0, (int)row.StageLimit);
    }
}

[Saved("buffs")]
internal sealed class ActiveBuffs
{
    public List<Buff> Buffs { get; set; } = [];
}
