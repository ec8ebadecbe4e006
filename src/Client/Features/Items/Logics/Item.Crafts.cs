/*
 * Sends an assembly request and applies its answer to the bag. The response adds the rewards,
 * takes the costs and raises the compose event before the callback runs, so the callback sees the
 * new counts.
 */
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
            if (cost is not null) Take(cost.Id, cost.Count);
        EssenceComposeEvent.OnCompleteCompose();
        // With isChanning set the rewards aren't told, though they are already in the bag.
        if (!requestInfo.isChanning) CraftRewards.Tell(resp.Rewards);
        callback?.Invoke();
    }

    public void PopupUI_GetItem(int index, int count, bool showTotalCount, Action? closeCallBack) =>
        CraftRewards.Tell(new() { Items = [new() { Id = index, Count = count }] }, showTotalCount, closeCallBack);
}
