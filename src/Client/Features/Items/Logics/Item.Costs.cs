using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Logics;

/// <summary>Prices: what they are, whether the player can pay them, and taking them once the server has.</summary>
public partial class Item
{
    /// <summary>The bits of what <see cref="CheckHaveItems"/> tells; 0 is affordable.</summary>
    public const int LackOfGold = 2, LackOfItems = 4;

    public List<ItemInfo> GetCostItemList(UnitGrowthTable? costTable, int repeat)
    {
        if (costTable is not null) return Merged(Costs.Of(costTable, repeat));
        QelDebug.LogError("UnitGrowthTable is null");
        return [];
    }

    public List<ItemInfo> GetCostItemList(ItemMixTable costTable, int repeat) => Merged(Costs.Of(costTable, repeat));

    public int CheckHaveItem(ItemInfo info) => info.ItemTable switch
    {
        null => LackOfItems,
        { eSubType: ItemSubType.Gold } => User.instance.Gold >= info.Count ? 0 : LackOfGold,
        var row when ItemHelper.IsResourceItem(row) => ItemHelper.CheckEnoughResource(row, info.Count) ? 0 : LackOfItems,
        var row => GetItem(row.Index)?.Count >= info.Count ? 0 : LackOfItems,
    };

    /// <summary>Tells what lacks for a price, as bits; no price at all can't be paid either.</summary>
    public int CheckHaveItems(List<ItemInfo>? infos) =>
        infos is { Count: > 0 } ? infos.Aggregate(0, (lack, info) => lack | CheckHaveItem(info)) : LackOfItems;

    /// <summary>Takes what the server has taken, be it a currency or an item.</summary>
    public void Take(int code, int count)
    {
        if (ItemHelper.IsResourceItem(code)) User.instance.ChangeResource(code, -count);
        else RemoveItem(code, count);
    }

    /// <summary>Takes all of it or nothing.</summary>
    public bool SpendItems(List<ItemInfo>? infos)
    {
        if (CheckHaveItems(infos) != 0) return false;
        foreach (var info in infos!)
        {
            if (ItemHelper.IsResourceItem(info.ItemTable)) User.instance.ChangeResource(info.ItemTable!.Index, -info.Count);
            else RemoveItem(info);
        }
        return true;
    }

    public void ProcessCostTable(UnitGrowthTable? costTable)
    {
        if (costTable is not null) SpendItems(GetCostItemList(costTable, 1));
    }

    public void ProcessCostTable(ItemMixTable? costTable, int repeat)
    {
        if (costTable is not null) SpendItems(GetCostItemList(costTable, repeat));
    }

    private List<ItemInfo> Merged(List<Cost> costs)
    {
        var infos = TempItemInfos;
        foreach (var (code, count) in costs) ItemHelper.GetItemInfos(code, (int)Math.Min(count, int.MaxValue), infos);
        return infos;
    }
}
