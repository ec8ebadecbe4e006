using Qel.Events.Item;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;
using Piece = Qel.Objects.EquipItem;

namespace Qel.Logics;

public partial class Item
{
    public ItemInfo? GetSubTypeItem(UnitGrowthTable? costTable, ItemSubType subType) =>
        GetCostItemList(costTable, 1).Where(info => info.ItemTable!.eSubType == subType).Cast<ItemInfo?>().FirstOrDefault();

    public int GetCostumeMaterialListCount() => costumeMaterialList_.Count;

    public void RequestEssenceCompose(short composeType, int indexMaterial, int countMaterial) =>
        ClientCoroutine.Start(ProtocolLobby.RequestEssenceCompose, composeType, indexMaterial, countMaterial);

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

    public List<Piece>? GetEquipItems(ItemSubType equipSlotType, int heroEvolve) =>
        Pieces(piece => piece.EquipSlotType == equipSlotType && piece.Evolve <= heroEvolve ? 1 : 0);

    public bool RemoveEquipItem(EquipItem equipItem) => RemoveEquipItem(equipItem.Serial);

    public void OnDestroyItem(long heroId, long serial)
    {
        if (heroId < 1) RemoveEquipItem(serial);
        else if (Hero.instance.GetHero(heroId) is { } hero)
        {
            if (ItemHelper.FindEquipItem(heroId, serial) is { } worn) hero.UnequipItem(worn.EquipSlotType);
            RemoveEquipItem(serial);
        }
        ItemEvent.OnDestroyEquipItem(serial);
    }

    public void AddItems(List<Shared.Item>? items) => items?.ForEach(AddItem);
    public void RequestEquipItemInventory() => ClientCoroutine.Start(ProtocolLobby.RequestEquipItemInventory);
    public Dictionary<int, List<EquipOptionTable>> EquipOptionTables => equipOptionTables_;
}
