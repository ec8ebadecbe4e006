using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What the server answers about wearing, growing and crafting.</summary>
public partial class Item
{
    /// <summary>A gear that is put on or taken off.</summary>
    public class RequestEquipInfo
    {
        public long heroId_;
        public Objects.EquipItem? equip_;
        public bool sendEvent_;
        public Action? callback_;
    }

    [Pending("gears and growth materials")]
    public void OnEquipItem(EquipItemEquipResp resp, bool sendEvent) => Pending.Note();

    [Pending("gears and growth materials")]
    public void OnUnequipItem(EquipItemUnequipResp resp, bool sendEvent) => Pending.Note();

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
    public void ResponseEquipItemCombine(EquipItemCombineResp resp, UnitGrowthTable? row, long serial1, long serial2, CombineType combineType) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEquipItemReforce(EquipItemReforgeResp resp, UnitGrowthTable? row, int optionIndex) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEquipItemTranscend(EquipItemTranscendenceResp resp, UnitGrowthTable? row) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEssenceCompose(EssenceAssemblyResp resp) => Pending.Note();

    [Pending("gears and growth materials")]
    public void ResponseEssenceComposeChain(EssenceAssemblyChainResp resp) => Pending.Note();
}
