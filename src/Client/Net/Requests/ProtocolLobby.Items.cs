/*
 * Uses, sells and mixes items, changes skins and fetches buffs, then brings the inventory, gold
 * and rewards held by the logic classes in line with the answers. Single requests go through Ask;
 * cashing tickets sends one request per ticket in a loop of its own, with the UI blocked
 * meanwhile. OnItemUsed is the common step for both ways of using an item. A sale reads the same
 * list twice: SaleOf turns it into the request, and TakeSold books it once the server has
 * accepted.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using Arena = Qel.Logics.Arena;
using Buff = Qel.Logics.Buff;
using Hero = Qel.Logics.Hero;
using ItemKind = Qel.Objects.Item.ItemType;
using ItemLogic = Qel.Logics.Item;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    /// <summary>
    /// The item whose use also sets the expiry in Arena, see OnItemUsed.
    /// </summary>
    private const int HiddenHeroTicket = 8101;

    public static IEnumerator ItemUse(Coroutine task, int itemID, int itemCount, Action? callback) =>
        Ask<ItemUseResp>(task, new ItemUseReq { ItemId = itemID, ItemCount = itemCount }, answer =>
        {
            OnItemUsed(answer, itemID, itemCount);
            UseInventoryConsumeItem.TempInstance.BroadCast();
        }, after: callback);

    /// <summary>Uses one costume; calls back when the player has closed what came of it.</summary>
    public static IEnumerator CostumeItemUse(Coroutine task, int itemID, int itemCount, Action? callback) =>
        Ask<ItemUseResp>(task, new ItemUseReq { ItemId = itemID, ItemCount = 1 }, answer =>
        {
            OnItemUsed(answer, itemID, 1);
            // OnItemUsed has just stored these rewards. They are picked up now, because the popup
            // opens through a callback and the store may hold others by then.
            var rewards = ItemLogic.instance.GetRewards();
            UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
            {
                if (popup == null)
                {
                    // Without a popup there is nothing to close, so the caller is told at once.
                    callback?.Invoke();
                    return;
                }
                popup.SetTitle(Texts.YouReceived);
                popup.SetRewards(rewards, null, false);
                popup.onCloseCallback_ = callback;
            });
        });

    /// <summary>Cashes several tickets for what the player has chosen in their window.</summary>
    public static IEnumerator ItemUseSelectTicket(Coroutine task, int count, Action<bool>? callback)
    {
        var window = UIManager.GetUI<uSelectTicket>(eUIType.lobby_SelectTicket);
        if (window == null)
        {
            QelDebug.LogError("Cannot find ui uSelectTicket)");
            yield break;
        }
        // Both checks stand before UIBlocking.On, so leaving here needs no unblocking.
        if (window.selectGroupIndex_ < 1)
        {
            QelDebug.LogError($"Invalid SelectGroupIndex value: {window.selectGroupIndex_})");
            yield break;
        }
        Response? refusal = null;
        int accepted = 0;
        UIBlocking.On(true);
        // The choice is copied before the first wait, so that the tickets of one run go for the
        // same target even if the window changes or closes meanwhile.
        int ticket = window.selectTicket_;
        var (group, target) = (window.selectGroupIndex_, window.selectTargetIndex_);
        for (int i = 0; i < count; i++)
        {
            yield return Send<SelectTicketResp>(
                task,
                new SelectTicketReq
                {
                    ItemId = ticket,
                    GroupIndex = group,
                    TargetIndex = target,
                },
                Block.None
            );
            // No usable answer ends the run, while a refusal lets the next ticket be tried.
            // Leaving by break, not by yield break, matters: the UI must still be unblocked below.
            if (Receive<SelectTicketResp>(task, Block.None) is not { } answer) break;
            if (answer.Result)
            {
                accepted++;
                ItemLogic.instance.RemoveItem(ticket, 1);
                ItemLogic.instance.SetRewards(answer.Rewards);
                ItemHelper.ProcessRewards(answer.Rewards, true);
            }
            else if (refusal is null)
            {
                // Only the first refusal is explained, so the player isn't shown one message per
                // ticket. With three tickets and the second refused, there is one message,
                // accepted ends at 2 and callback gets true.
                Explain(refusal = answer, ShownMessages.Count);
            }
        }
        UIBlocking.Off();
        callback?.Invoke(accepted > 0);
    }

    /// <summary>
    /// sellInfoList is read again when the answer comes, so the caller must not change it in
    /// between.
    /// </summary>
    public static IEnumerator ItemSell(Coroutine task, List<Qel.Objects.Item.ItemTypeInfo> sellInfoList, Action? callback) =>
        Ask<ItemSellResp>(task, new ItemSellReq { SellList = sellInfoList.ConvertAll(SaleOf) }, _ =>
        {
            long gold = 0;
            foreach (var sold in sellInfoList) gold += TakeSold(sold);
            (UserInforefresh.TempInstance.type, UserInforefresh.TempInstance.value) = (eResrouceType.Gold, gold);
            // The type and the sum must stand in TempInstance before it is sent.
            UserInforefresh.TempInstance.BroadCast();
            Inventory_ItemSell_Result.TempInstance.BroadCast();
        }, after: callback);

    /// <summary>
    /// Nothing is applied here; the answer goes to callBack as it is.
    /// </summary>
    public static IEnumerator RequesStoneMix(Coroutine task, int itemCount, short mixtypeValue, Action<StoneMixResp>? callBack) =>
        Ask<StoneMixResp>(task, new ItemMixReq { MixTypeValue = mixtypeValue, MixCount = itemCount }, answer => callBack?.Invoke(answer));

    public static IEnumerator RequestSkinChange(Coroutine task, long heroID, int itemIndex) =>
        Ask<HeroSkinResp>(task, new HeroSkinReq { HeroId = heroID, Skin = itemIndex },
            static answer =>
            {
                if (Hero.instance.GetHero(answer.HeroId) is not { } hero) return;
                hero.SetSkin(answer.Skin);
                // The leader's skin is also the user's image, so the two are changed together. The
                // skin is read back from the hero, after SetSkin.
                if (hero.HeroId == User.instance.LeaderHeroId) User.instance.SetUserImage(hero.Skin);
            });

    public static IEnumerator RequestBuffList(Coroutine task, Action? afterCallback) =>
        Ask<BuffListResp>(task, new BuffListReq(), answer =>
        {
            Buff.instance.SetBuffList(answer.BuffList);
            afterCallback?.Invoke();
        }, block: Block.None, quietly: true);

    public static IEnumerator RequestBuffItemUse(Coroutine task, int itemId, Action? afterCallback) =>
        Ask<BuffItemUseResp>(task, new BuffItemUseReq { ItemId = itemId }, _ =>
        {
            // The item goes first, so that callback already sees the lower count; the request for
            // a new buff list comes last.
            ItemLogic.instance.RemoveItem(itemId, 1);
            afterCallback?.Invoke();
            BuffEvent.OnRequestList();
        });

    /// <summary>
    /// Stores the rewards in ItemLogic, where CostumeItemUse reads them right afterwards.
    /// </summary>
    private static void OnItemUsed(ItemUseResp answer, int itemID, int itemCount)
    {
        ItemLogic.instance.SetRewards(answer.Rewards);
        ItemHelper.RespnseUseItem(answer, itemCount);
        if (itemID == HiddenHeroTicket) Arena.instance.SetExpire(answer.ItemUseExpire);
    }

    /// <summary>
    /// For gear, data is a serial and the item's index has to be looked up, with 0 if the piece
    /// isn't found. For other kinds data is the index itself, and the count is sent along.
    /// </summary>
    private static SellItem SaleOf(Qel.Objects.Item.ItemTypeInfo info) => info.Type == ItemKind.EquipItem
        ? new SellItem { Id = ItemLogic.instance.GetEquipItem(info.data)?.ItemIndex ?? 0, Serial = info.data }
        : new SellItem { Id = (int)info.data, Count = info.count };

    private static long TakeSold(Qel.Objects.Item.ItemTypeInfo sold)
    {
        var items = ItemLogic.instance;
        bool isGear = sold.Type == ItemKind.EquipItem;
        // Has to be looked up before the removal below, after which the serial leads nowhere.
        int index = isGear ? items.GetEquipItem(sold.data)?.ItemIndex ?? 0 : (int)sold.data;
        // Gear counts as one piece whatever its count says. The price is widened to long before
        // multiplying: 100,000 gold times 30,000 pieces is 3,000,000,000, more than an int holds.
        long gold = (long)ItemTable.GetData(index).SellGold * (isGear ? 1 : sold.count);
        User.instance.ChangeResource(eResrouceType.Gold, gold, false);
        if (isGear) items.RemoveEquipItem(sold.data);
        else items.RemoveItem(index, sold.count);
        return gold;
    }
}
