/*
 * Applies essence composing, item destruction and spirit level costs to the player's inventory,
 * and starts the matching server requests. A compose request only starts a coroutine; gold and
 * items change later, when the response method passes the amounts to ExchangeEssences. A chain
 * request also keeps its materials and result in the dstItem and srcItemList_ fields until its
 * callback empties them.
 */
using Qel.Events.Item;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;
using Piece = Qel.Objects.EquipItem;

namespace Qel.Logics;

public partial class Item
{
    /// <summary>
    /// The cast to the nullable type makes a search without a match return null instead of a
    /// default ItemInfo.
    /// </summary>
    public ItemInfo? GetSubTypeItem(UnitGrowthTable? costTable, ItemSubType subType) =>
        GetCostItemList(costTable, 1).Where(info => info.ItemTable!.eSubType == subType).Cast<ItemInfo?>().FirstOrDefault();

    public int GetCostumeMaterialListCount() => costumeMaterialList_.Count;

    public void RequestEssenceCompose(short composeType, int indexMaterial, int countMaterial) =>
        ClientCoroutine.Start(ProtocolLobby.RequestEssenceCompose, composeType, indexMaterial, countMaterial);

    /// <summary>
    /// Popup and completion event follow only a successful exchange; when gold is short, the method
    /// ends without either.
    /// </summary>
    public void ResponseEssenceCompose(EssenceAssemblyResp resp)
    {
        if (
            !ExchangeEssences(
                resp.CostGameMoney,
                [new() { ItemId = resp.SrcItemId, Count = resp.SrcItemCount }],
                resp.DstItemId,
                resp.DstItemCount
            )
        )
            return;
        PopupUI_GetItem(resp.DstItemId, resp.DstItemCount, false, null);
        EssenceComposeEvent.OnCompleteCompose();
    }

    public List<Piece>? GetEquipItems(ItemSubType equipSlotType) => GetEquipItems(equipSlotType, int.MaxValue);

    /// <summary>
    /// The evolve limit is inclusive: heroEvolve 3 keeps pieces of Evolve 3 and lower. The overload
    /// without a limit passes int.MaxValue.
    /// </summary>
    public List<Piece>? GetEquipItems(ItemSubType equipSlotType, int heroEvolve) =>
        Pieces(piece => piece.EquipSlotType == equipSlotType && piece.Evolve <= heroEvolve ? 1 : 0);

    public bool RemoveEquipItem(EquipItem equipItem) => RemoveEquipItem(equipItem.Serial);

    /// <summary>
    /// A heroId below 1 means that no hero wears the piece, so it is removed directly.
    /// </summary>
    public void OnDestroyItem(long heroId, long serial)
    {
        if (heroId < 1) RemoveEquipItem(serial);
        else if (Hero.instance.GetHero(heroId) is { } hero)
        {
            // The slot to empty is read from the worn piece, so this lookup has to come before the
            // piece is removed.
            if (ItemHelper.FindEquipItem(heroId, serial) is { } worn) hero.UnequipItem(worn.EquipSlotType);
            RemoveEquipItem(serial);
        }
        ItemEvent.OnDestroyEquipItem(serial);
    }

    public void AddItems(List<Shared.Item>? items) => items?.ForEach(AddItem);
    public void RequestEquipItemInventory() => ClientCoroutine.Start(ProtocolLobby.RequestEquipItemInventory);
    public Dictionary<int, List<EquipOptionTable>> EquipOptionTables => equipOptionTables_;

    // What a chain of essences is to be made from, and into.
    public List<MaterialItemInfo> srcItemList_ = [];
    public int dstItemId_;
    public int dstItemCount_;

    public List<MaterialItemInfo> SrcItemList => srcItemList_;
    public int DstItemId => dstItemId_;
    public int DstItemCount => dstItemCount_;

    /// <summary>
    /// An empty list returns before the stored chain is touched.
    /// </summary>
    public void RequestEssenceComposeChanning(List<ItemInfo> listCombine, int dstItemId, int dstItemCount)
    {
        if (listCombine.Count == 0) return;
        (dstItemId_, dstItemCount_) = (dstItemId, dstItemCount);
        // New objects are built so that capping the counts below leaves the caller's list as it
        // was.
        srcItemList_ = listCombine.ConvertAll(static info => new MaterialItemInfo
        {
            ItemId = info.ItemTable?.Index ?? 0,
            Count = info.Count,
        });
        foreach (var material in srcItemList_)
        {
            if (ItemTable.table_.FindData(material.ItemId) is null)
            {
                QelDebug.LogError($"Cannot found ItemTable (Index: {material.ItemId})");
                return;
            }
            // Caps each entry at what is held: 10 asked with 7 held becomes 7, and an item that
            // isn't held becomes 0.
            material.Count = Math.Min(material.Count, GetItem(material.ItemId)?.Count ?? 0);
        }
        // When the callback runs, it empties the stored chain before raising the event, so
        // listeners find no chain left.
        ClientCoroutine.Start(ProtocolLobby.RequestEssenceComposeChain, (short)CombineType.EssenceCompose, (Action?)(() =>
        {
            (srcItemList_, dstItemId_, dstItemCount_) = ([], 0, 0);
            EssenceComposeEvent.OnCompleteCompose();
        }));
    }

    /// <summary>
    /// A null SrcItem counts as no materials. Unlike the single compose, this shows no popup; the
    /// event comes from the request's callback.
    /// </summary>
    public void ResponseEssenceComposeChain(EssenceAssemblyChainResp resp) =>
        ExchangeEssences(resp.CostGameMoney, resp.SrcItem ?? [], resp.DstItemId, resp.DstItemCount);

    /// <summary>
    /// Gold is checked before anything is taken, so a false result leaves gold and items unchanged:
    /// a cost of 500 with 300 held takes nothing.
    /// </summary>
    private bool ExchangeEssences(int gold, List<MaterialItemInfo> materials, int made, int count)
    {
        if (gold > User.instance.Gold) return false;
        if (gold > 0) Take(ItemCode.Gold, gold);
        foreach (var material in materials) Take(material.ItemId, material.Count);
        AddItem(made, count, false, true);
        return true;
    }

    /// <summary>
    /// Spends costTable.Card of the given item; without a cost row nothing is spent.
    /// Spirit.ResponseSpiritLevelUp calls this when a level is paid for.
    /// </summary>
    public void ProcessCostTable(int itemIndex, SpiritLevelTable? costTable)
    {
        if (costTable is not null) SpendItems(Merged([new(itemIndex, costTable.Card)]));
    }
}
