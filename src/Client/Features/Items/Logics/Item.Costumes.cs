/*
 * Keeps the chosen costume parcels in costumeMaterialList_, sends them as a combine request and
 * applies the server's answer. Order matters, because the request reads the first entries as its
 * parcels. Adding and removing broadcast a slot refresh, while clearing does not, so the response
 * clears the list first and then broadcasts CostumeCraft_Refresh.
 */
using Qel.Events.Item;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The costume parcels that are chosen for a craft, and the craft itself.</summary>
public partial class Item
{
    public void AddCostumeMaterialList(int slotIndex, int itemIndex)
    {
        costumeMaterialList_.Add(new(slotIndex, itemIndex));
        Refresh_CostumeCraftSlot.TempInstance.BroadCast();
    }

    public void RemoveCostumeMaterialList(int slotIndex, int itemIndex)
    {
        // Adding doesn't check for duplicates, so this drops all equal pairs at once.
        costumeMaterialList_.RemoveAll(chosen => chosen.slotIndex == slotIndex && chosen.itemIndex == itemIndex);
        Refresh_CostumeCraftSlot.TempInstance.BroadCast();
    }

    public bool IsExistCostumeMaterialList(int slotIndex, int itemIndex) => costumeMaterialList_.Contains(new(slotIndex, itemIndex));
    public void ClearCostumeMaterialList() => costumeMaterialList_.Clear();

    /// <summary>Whether the player has the costume that lies in this parcel.</summary>
    public bool IsExistGainSkinItemList(int itemIndex) => GetItem(ItemTable.GetData(itemIndex).TypeValue) is not null;

    public void RequestCostumeCombine(short combineType)
    {
        // A combine type that needs 0 parcels is refused. Parcels beyond the needed number are
        // ignored, and -1 is sent as the second one when a single parcel is enough.
        int needed = CostumeRules.ParcelsFor((CombineType)combineType);
        if (needed == 0 || costumeMaterialList_.Count < needed) return;
        ClientCoroutine.Start(
            ProtocolLobby.RequestCostumeCombine,
            combineType,
            costumeMaterialList_[0].itemIndex,
            needed > 1 ? costumeMaterialList_[1].itemIndex : -1
        );
    }

    public void ResponseCostumeCombine(CostumeCombineResp? resp, short combineType, int itemIndex1, int itemIndex2)
    {
        if (resp is null) return;
        ItemHelper.ProcessRewards(resp.Rewards, true);
        foreach (var cost in resp.CostList?.OfType<Shared.Item>() ?? [])
            Take(cost.Id, cost.Count);
        ClearCostumeMaterialList();
        CostumeCraft_Refresh.TempInstance.BroadCast();
        // A recharge tells all its rewards; other types tell just the first item made, and nothing
        // if there is none.
        if (combineType == (short)CombineType.CostumeRecharge) CraftRewards.Tell(resp.Rewards);
        else if (resp.Rewards?.Items is [{ } made, ..]) CostumeComposed.Tell(made.Id, itemIndex1, itemIndex2);
    }
}
