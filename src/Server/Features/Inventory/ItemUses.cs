/*
 * Turns things from the bag into gold, prizes, stones or room. Each handler checks the request
 * against the table rows, takes the price through Pay or GiveUp, and then grants the result. Use
 * leaves what an item yields to Contents, except for the potion, which extends the player's Hiding
 * record. Select tickets are refused there, and Cash takes those for heroes, items and costumes,
 * because it needs the player's choice.
 */
namespace Server.Features;

/// <summary>What the player does with the things in the bag: sells, opens, cashes and mixes them, and makes room for more.</summary>
internal sealed class ItemUses : Feature
{
    /// <summary>
    /// HidingSeconds is the key by which Global.Int finds the seconds for one potion, not a
    /// duration.
    /// </summary>
    private const int MostAtOnce = 10_000, HidingSeconds = 3030;

    protected override void Open()
    {
        On<ItemSellReq, ItemSellResp>(Sell);
        On<ItemUseReq>(Use);
        On<SelectTicketReq>(Cash);
        On<ItemMixReq>((p, r) => (MixType)r.MixTypeValue == MixType.EventItemMix ? EventGames.Mix(p, r) : MixStones(p, r));
        On<InvenSlotAddReq>(Expand);
    }

    private static ItemTable Row(int code) => ItemTable.table_.FindData(code) ?? throw Refuse(ResultCode.ErrItemID);

    private static void Sell(Player player, ItemSellReq request)
    {
        Require(request.SellList is { Count: > 0 } && !request.SellList.Contains(null!));
        long gold = 0;
        foreach (var sold in request.SellList)
        {
            // A serial marks a single piece of equipment, which is priced by its row; without one
            // the entry is a stack of items, priced by count.
            if (sold.Serial != 0) gold += Row(player.GiveUp([sold.Serial])[0].Id).SellGold;
            else
            {
                var row = Row(sold.Id);
                Require(row is { SellGold: > 0, eItemType: ItemType.Material or ItemType.Consume }, ResultCode.ErrItemID);
                player.Pay(sold.Id, sold.Count, Reason.ItemSell);
                // The cast comes before the multiplication, since 50,000 pieces at 50,000 gold
                // make 2,500,000,000, more than an int holds.
                gold += (long)row.SellGold * sold.Count;
            }
        }
        // The sum must fit both the int that Grant gets and the room that the player has left for
        // gold.
        Require(gold <= Math.Min(int.MaxValue, player.RoomFor(ItemCode.Gold)), ResultCode.MaxOver);
        if (gold > 0) player.Grant(ItemCode.Gold, (int)gold, Reason.ItemSell);
    }

    private ItemUseResp Use(Player player, ItemUseReq request)
    {
        var (row, count) = (Row(request.ItemId), request.ItemCount);
        Require(row.eItemType == ItemType.Consume, ResultCode.ErrItemID);
        Require(count <= MostAtOnce, ResultCode.ErrItemCnt);
        player.Pay(row.Index, count, Reason.ItemUse);
        var answer = new ItemUseResp { ItemId = row.Index };
        if (row.eSubType == ItemSubType.HiddenPotion)
        {
            var hiding = player.Own<Hiding>();
            hiding.LastUse = Now;
            // Time that is still left is kept: with 10 minutes to go, two potions hide for those
            // 10 minutes plus twice the seconds of one. An Until in the past counts from Now.
            answer.ItemUseExpire = hiding.Until = (hiding.Until > Now ? hiding.Until : Now).AddSeconds((double)Global.Int(HidingSeconds) * count);
        }
        else answer.Rewards = player.Grant(Contents(player, row, count), Reason.ItemUse);
        return answer;
    }

    private IEnumerable<Prize> Contents(Player player, ItemTable row, int count)
    {
        switch (row.eSubType)
        {
            case ItemSubType.HeroLink: return [Prize.Unit(row.TypeValue) with { Count = count }];
            case ItemSubType.UseHeroSkin:
                // A costume is owned once, so neither two at a time nor one that the player has
                // already can be opened.
                Require(count == 1 && player.Count(row.TypeValue) == 0);
                return [new(row.TypeValue)];
            // Below the needed level the box shares the refusal further down; from that level on
            // it misses this case and is drawn like other boxes.
            case ItemSubType.UserLevelBox when player.Profile.Level < row.ItemLevel:
            case ItemSubType.SelectTicket_Hero or ItemSubType.SelectTicket_Item or ItemSubType.SelectTicket_Costume or ItemSubType.SelectTicket_MailItem:
            case ItemSubType.QuestScroll or ItemSubType.QuestScrollCash or ItemSubType.BuffItem:
                throw Refuse(ResultCode.IllegalCondition);
            default:
                var box = RandomBoxTable.table_.FindData(row.TypeValue) ?? throw Refuse(ResultCode.ErrItemID);
                // Three boxes with a Count of 5 make 15 draws, and a Count of 0 still gives one
                // draw for each box.
                return Chance.Draw(row.TypeValue, count * Math.Max(1, (int)box.Count));
        }
    }

    private static SelectTicketResp Cash(Player player, SelectTicketReq request)
    {
        var ticket = Row(request.ItemId);
        Require(ticket.eSubType is ItemSubType.SelectTicket_Hero or ItemSubType.SelectTicket_Item or ItemSubType.SelectTicket_Costume, ResultCode.ErrItemID);
        var prize = Boxes.Choose(ticket.TypeValue, request.GroupIndex, request.TargetIndex);
        // A unit passes without a look into the item table, where its index would mean nothing. A
        // costume that the player already has is refused before the ticket is spent.
        Require(prize.IsUnit || Row(prize.Index).eItemType != ItemType.Skin || player.Count(prize.Index) == 0);
        player.Pay(ticket.Index, 1, Reason.ItemUse);
        return new() { Rewards = player.Grant([prize], Reason.ItemUse) };
    }

    private static StoneMixResp MixStones(Player player, ItemMixReq request)
    {
        var type = (MixType)request.MixTypeValue;
        // Types other than these two end here, since the handler sends on whatever isn't an event
        // mix.
        Require(type is MixType.BeyondCompose or MixType.AwakeStone);
        Require(request.MixCount is >= 1 and <= MostAtOnce, ResultCode.ErrItemCnt);
        var row = ItemRules.MixRows(type).FirstOrDefault() ?? throw Refuse(ResultCode.NotFoundKey);
        long gold = (long)row.CostItemNum01 * request.MixCount;
        player.Pay(Costs.Of(row, request.MixCount), Reason.ItemMix);
        if (gold > 0) player.Pay(ItemCode.Gold, gold, Reason.ItemMix);
        // The client takes the materials once for each stone, so a mix makes one.
        player.Grant(row.RewardItem01, request.MixCount, Reason.ItemMix);
        return new() { MixTypeValue = request.MixTypeValue, DstItemId = row.RewardItem01, DstItemCount = request.MixCount, CostGameMoney = (int)gold };
    }

    /// <summary>The row of the step that is left names the price.</summary>
    private static InvenSlotAddResp Expand(Player player, InvenSlotAddReq request)
    {
        var type = (ExpansionType)request.SlotType;
        int step = type == ExpansionType.Inven ? player.User.InvenStep : player.User.HeroInvenStep;
        // The step must fit for both types, as the pattern's or binds closer than the &&. At step
        // 2 the request names 3, while the price comes from the row with Step 2. A repeated
        // request no longer fits and isn't charged twice.
        Require(type is ExpansionType.Inven or ExpansionType.Hero && request.SlotStep == step + 1);
        var row = ExpansionTable.table_.Values.FirstOrDefault(row => row.eExpansionType == type && row.Step == step && row.ItemIndex > 0) ?? throw Refuse(ResultCode.MaxOver);
        player.Pay(row.ItemIndex, row.ItemCount, Reason.InvenSlotAdd);
        if (type == ExpansionType.Inven) player.User.InvenStep++;
        else player.User.HeroInvenStep++;
        return new() { Cost = row.ItemCount };
    }
}

/// <summary>Until when a potion hides the player's heroes in the arena.</summary>
[Saved("hiding")]
internal sealed class Hiding
{
    public DateTime Until { get; set; }
    public DateTime LastUse { get; set; }
}
