using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What the player owns.</summary>
[Pending("gears and growth materials")]
public class Item : BaseLogic<Item>
{
    /// <summary>A gear that is put on or taken off.</summary>
    public class RequestEquipInfo
    {
        public long heroId_;
        public Objects.EquipItem? equip_;
        public bool sendEvent_;
        public Action? callback_;
    }

    private readonly SortedDictionary<int, Shared.Item> items_ = [];

    /// <summary>Serials of the gears chosen as material.</summary>
    public List<long> growthMaterialList = [];

    public List<MaterialItemInfo> srcItemList_ = [];
    public int dstItemId_;
    public int dstItemCount_;

    public override void OnCleanUp() => items_.Clear();

    public bool IsExistMaterialHeroList(long serial) => growthMaterialList.Contains(serial);

    public Shared.Item? GetItem(int code) => items_.GetValueOrDefault(code);

    public void AddItems(List<Shared.Item>? items) => items?.ForEach(AddItem);

    public void AddItem(Shared.Item item) => AddItem(item.Id, item.Count, item.Seal, true);

    [Pending("the events of the inventory")]
    public void AddItem(int code, int count, bool seal, bool notify)
    {
        if (items_.TryGetValue(code, out var held)) held.Count += count;
        else items_[code] = new Shared.Item { Id = code, Count = count, Seal = seal };
    }

    [Pending("the events of the inventory")]
    public bool RemoveItem(int code, int count)
    {
        if (!items_.TryGetValue(code, out var held)) return false;
        held.Count -= count;
        if (held.Count < 1) items_.Remove(code);
        return true;
    }

    [Pending("gears and growth materials")]
    public List<Objects.Item.ItemInfo> GetItemListByItemSubType(ItemSubType type)
    {
        Pending.Note();
        return [];
    }

    [Pending("gears and growth materials")]
    public void ProcessCostTable(UnitGrowthTable? costTable) => Pending.Note();

    [Pending("gears and growth materials")]
    public void SetRewards(Rewards? rewards) => Pending.Note();

    [Pending("items")]
    public bool CheckInventoryFull()
    {
        Pending.Note();
        return false;
    }

    [Pending("gears and growth materials")]
    public bool AddEquipItem(EquipItem? equipItem, bool useAutoLockOption, bool isNew)
    {
        Pending.Note();
        return default;
    }

    [Pending("gears and growth materials")]
    public Objects.EquipItem? GetEquipItem(long serial)
    {
        Pending.Note();
        return null;
    }

    [Pending("gears and growth materials")]
    public bool RemoveEquipItem(long serial)
    {
        Pending.Note();
        return default;
    }

    [Pending("gears and growth materials")]
    public void OnEquipItemInventory(List<EquipItem>? list) => Pending.Note();

    [Pending("gears and growth materials")]
    public void OnEquipItem(EquipItemEquipResp resp, bool sendEvent) => Pending.Note();

    [Pending("gears and growth materials")]
    public void OnUnequipItem(EquipItemUnequipResp resp, bool sendEvent) => Pending.Note();

    [Pending("gears and growth materials")]
    public void OnLockEquipItem(long heroId, long serial, bool isLock) => Pending.Note();

    [Pending("gears and growth materials")]
    public void OnUnSealEquipItem(long serial) => Pending.Note();

    [Pending("gears and growth materials")]
    public void OnUpgradeEquipItem(EquipItemExpResp resp) => Pending.Note();

    [Pending("gears and growth materials")]
    public void RequestItemAssembly(RequestComposeInfo requestInfo, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("gears and growth materials")]
    public void ResponseItemAssembly(ItemAssemblyResp resp, RequestComposeInfo requestInfo, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("gears and growth materials")]
    public void ResponseCostumeCombine(CostumeCombineResp resp, short combineType, int itemIndex1, int itemIndex2) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEquipItemCombine(EquipItemCombineResp resp, UnitGrowthTable? row, long serial1, long serial2, CombineType combineType) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEquipItemReforce(EquipItemReforgeResp resp, UnitGrowthTable? row, int optionIndex) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEquipItemTranscend(EquipItemTranscendenceResp resp, UnitGrowthTable? row) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEssenceCompose(EssenceAssemblyResp resp) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEssenceComposeChain(EssenceAssemblyChainResp resp) => Pending.Note();

    public Rewards? rewards_;

    [Pending("the price of growth")]
    public List<Objects.Item.ItemInfo> GetCostItemList(UnitGrowthTable costTable, int repeat)
    {
        Pending.Note();
        return [];
    }

    [Pending("the price of growth")]
    public int CheckHaveItems(List<Objects.Item.ItemInfo>? items)
    {
        Pending.Note();
        return (int)Consts.HeroConst.CheckType.Material;
    }

    [Pending("the price of growth")]
    public void ProcessCostTable(int itemIndex, SpiritLevelTable? costTable) => Pending.Note();
}
