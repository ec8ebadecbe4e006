using Qel.Events.Item;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Logics;

/// <summary>Composing and taking apart essences and crystals.</summary>
public partial class Item
{
    public void RequestItemAssembly(RequestComposeInfo requestInfo, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestItemAssembly, requestInfo, callback);

    public void ResponseItemAssembly(ItemAssemblyResp resp, RequestComposeInfo requestInfo, Action? callback)
    {
        ItemHelper.ProcessRewards(resp.Rewards, true);
        foreach (var cost in resp.CostList ?? [])
            if (cost is not null) TakeForCraft(cost.Id, cost.Count);
        EssenceComposeEvent.OnCompleteCompose();
        if (!requestInfo.isChanning) CraftRewards.Tell(resp.Rewards);
        callback?.Invoke();
    }

    public void RequestEssenceComposeChanning(List<ItemInfo> listCombine, int dstItemId, int dstItemCount)
    {
        if (listCombine.Count == 0) return;
        (dstItemId_, dstItemCount_) = (dstItemId, dstItemCount);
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
            material.Count = Math.Min(material.Count, GetItem(material.ItemId)?.Count ?? 0);
        }
        ClientCoroutine.Start(ProtocolLobby.RequestEssenceComposeChain, (short)CombineType.EssenceCompose, (Action?)(() =>
        {
            (srcItemList_, dstItemId_, dstItemCount_) = ([], 0, 0);
            EssenceComposeEvent.OnCompleteCompose();
        }));
    }

    public void ResponseEssenceComposeChain(EssenceAssemblyChainResp resp) =>
        ExchangeEssences(resp.CostGameMoney, resp.SrcItem ?? [], resp.DstItemId, resp.DstItemCount);

    public void PopupUI_GetItem(int index, int count, bool showTotalCount, Action? closeCallBack) =>
        CraftRewards.Tell(new() { Items = [new() { Id = index, Count = count }] }, showTotalCount, closeCallBack);

    private bool ExchangeEssences(int gold, List<MaterialItemInfo> materials, int made, int count)
    {
        if (gold > User.instance.Gold) return false;
        if (gold > 0) TakeForCraft(ItemCode.Gold, gold);
        foreach (var material in materials) TakeForCraft(material.ItemId, material.Count);
        AddItem(made, count, false, true);
        return true;
    }

    private void TakeForCraft(int code, int count)
    {
        if (ItemHelper.IsResourceItem(code)) User.instance.ChangeResource(code, -count);
        else if (GetItem(code) is { } stack) RemoveItem(code, Math.Min(count, stack.Count));
    }
}
