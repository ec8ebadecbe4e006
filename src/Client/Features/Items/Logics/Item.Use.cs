using Qel.Shared;
using static Qel.Objects.Item;

namespace Qel.Logics;

/// <summary>Using, selling and mixing. The requests block input themselves; <see cref="Helpers.ItemHelper"/> checks the caps
/// before.</summary>
public partial class Item
{
    public void RequestUsePackageItem(ItemTable itemTable, int count, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.ItemUse, itemTable.Index, count, callback);

    public void RequestUseCostumeItem(ItemTable itemTable, int count, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.CostumeItemUse, itemTable.Index, count, callback);

    /// <summary>Sells nothing if an entry is no longer there.</summary>
    public void RequestItemSell(List<ItemTypeInfo> itemInfoList, Action? callback)
    {
        foreach (var entry in itemInfoList)
        {
            bool isPiece = entry.Type == Objects.Item.ItemType.EquipItem;
            if (isPiece ? GetEquipItem(entry.data) is not null : GetItem((int)entry.data) is not null) continue;
            QelDebug.LogError($"RequestItemSell - not exist {(isPiece ? "equip item! [ serial" : "item! [ itemIndex")} : {entry.data} ]");
            return;
        }
        ClientCoroutine.Start(ProtocolLobby.ItemSell, itemInfoList, callback);
    }

    /// <summary>The callback applies the answer.</summary>
    public void RequesStoneMix(int count, short mixType, Action<StoneMixResp>? callBack) =>
        ClientCoroutine.Start(ProtocolLobby.RequesStoneMix, count, mixType, callBack);
}
