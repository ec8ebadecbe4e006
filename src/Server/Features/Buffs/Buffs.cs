namespace Server.Features;

/// <summary>Boosts of the whole account.</summary>
internal sealed class Buffs : Feature
{
    protected override void Open()
    {
        On<BuffListReq>((player, _) => new BuffListResp { BuffList = player.Own<ActiveBuffs>().Buffs.FindAll(buff => IsRunning(buff, Now)) });
        On<BuffItemUseReq, BuffItemUseResp>(Use);
    }

    /// <summary>The buffs that act on a battle which is being paid. Those that last for stages have one less after this.</summary>
    public static Boost Spend(Player player, DungeonType type)
    {
        var acting = player.Own<ActiveBuffs>().Buffs.FindAll(buff => IsRunning(buff, player.Realm.Now) && BuffRules.ActsOn(BuffTable.GetData(buff.BuffId), type));
        foreach (var buff in acting.Where(static buff => buff.RemainCount > 0)) buff.RemainCount--;
        return new(acting.ConvertAll(static buff => BuffTable.GetData(buff.BuffId)));
    }

    private static bool IsRunning(Buff buff, DateTime now) =>
        BuffTable.GetData(buff.BuffId) is var row && (row.TimeLimit < 1 || buff.ExpireTime > now) && (row.StageLimit < 1 || buff.RemainCount > 0);

    /// <summary>An item starts its buff, or adds its time and stages to the one that runs.</summary>
    private void Use(Player player, BuffItemUseReq request)
    {
        var row = ItemTable.table_.FindData(request.ItemId) is { eSubType: ItemSubType.BuffItem } item ? BuffTable.table_.FindData(item.TypeValue) : null;
        Require(row is not null, ResultCode.ErrItemID);
        player.Pay(request.ItemId, 1, Reason.ItemUse);
        player.Own<ActiveBuffs>().LastUse = Now;
        var buffs = player.Own<ActiveBuffs>().Buffs;
        buffs.RemoveAll(old => !IsRunning(old, Now));
        if (buffs.Find(running => running.BuffId == row.Index) is not { } buff) buffs.Add(buff = new() { BuffId = row.Index, ExpireTime = Now });
        buff.ExpireTime = buff.ExpireTime.AddMinutes(Math.Max(0, (int)row.TimeLimit));
        buff.RemainCount += Math.Max(0, (int)row.StageLimit);
    }
}

/// <summary>The rates of buffs of one kind add up.</summary>
internal readonly record struct Boost(List<BuffTable> Rows)
{
    public int Raise(BuffItemType kind, int amount) => (int)(amount * (100L + Rows.Where(row => row.eBuffType == kind).Sum(static row => row.BuffRateValue)) / 100);
}

[Saved("buffs")]
internal sealed class ActiveBuffs
{
    public List<Buff> Buffs { get; set; } = [];

    public DateTime LastUse { get; set; }
}
