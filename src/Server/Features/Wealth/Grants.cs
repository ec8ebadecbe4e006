namespace Server.Features;

/// <summary>The one way in which a player gets something. The record that it gives is what the client must apply to own the same.</summary>
internal static class Grants
{
    /// <summary>The largest count of a prize that is owned piece by piece; more is a mistake or an attack.</summary>
    private const int MostPieces = 1000;

    extension(Player player)
    {
        public Rewards Grant(int code, int count, int reason) => player.Grant([new Prize(code, count)], reason);

        /// <summary>
        /// Adds to <paramref name="into"/> if there is one. What exceeds the cap of a currency is named as remaining and comes by mail.
        /// A count below 1 is refused, so leave out the empty columns of a row.
        /// </summary>
        public Rewards Grant(IEnumerable<Prize> prizes, int reason, Rewards? into = null)
        {
            var rewards = into ?? new Rewards();
            foreach (var prize in prizes)
            {
                Require(prize.Count >= 1, ResultCode.ErrItemCnt);
                if (prize.IsUnit) GiveUnits(player, prize, rewards);
                else if (Currency.Of(prize.Index) is { } currency) Credit(player, currency, prize.Count, reason, rewards);
                else GiveItem(player, prize, rewards);
                player.Report(new Received(prize, reason));
            }
            return rewards;
        }

        /// <summary>How much more of it fits.</summary>
        public long RoomFor(int code) => Currency.Of(code) is { } currency ? Math.Max(0, currency.Most - currency.Held(player)) : int.MaxValue - player.Count(code);
    }

    private static void Credit(Player player, Currency currency, int count, int reason, Rewards rewards)
    {
        int fits = (int)Math.Min(count, player.RoomFor(currency.Code));
        if (fits < count)
        {
            currency.Left?.Invoke(rewards.RemainingRewards ??= new(), count - fits);
            player.SendMail(MailType.OutBoxMail01, new Prize(currency.Code, count - fits));
        }
        if (fits == 0) return;
        currency.Add(player, fits);
        if (currency.Gained is null) AddTo(rewards.Items ??= [], new Item { Id = currency.Code, Count = fits });
        else currency.Gained(rewards, fits);
        if (currency.Ticket == 0) return;
        player.Push(new EntryTicketAcquired { EntryType = currency.Ticket, Count = fits, Reason = reason, Remaining = (int)currency.Held(player) });
    }

    private static void GiveItem(Player player, Prize prize, Rewards rewards)
    {
        var row = ItemTable.table_.FindData(prize.Index) ?? throw Refuse(ResultCode.ErrItemID);
        if (prize.Index == ItemCode.UserExp) GainExp(player, prize.Count, rewards);
        else if (row.eItemType == ItemType.Equipment) GivePieces(player, row, prize, rewards);
        else
        {
            // The client seals a new stack as its row says, whatever the grant says.
            Item Stack() => new() { Id = row.Index, Count = prize.Count, Seal = row.Seal, RegTime = player.Realm.Now };
            // Blanks and the wealth that other features keep are only shown.
            if (row.eItemType is not (ItemType.Dummy or ItemType.Wealth)) AddTo(player.Items, Stack());
            AddTo(row.eItemType == ItemType.Skin ? rewards.SkinItemList ??= [] : rewards.Items ??= [], Stack());
        }
    }

    private static void AddTo(List<Item> stacks, Item more)
    {
        if (stacks.Find(stack => stack.Id == more.Id) is not { } held) stacks.Add(more);
        else held.Count = more.Count <= int.MaxValue - held.Count ? held.Count + more.Count : throw Refuse(ResultCode.ErrItemCnt);
    }

    private static void GivePieces(Player player, ItemTable item, Prize prize, Rewards rewards)
    {
        var row = ItemRules.EquipRowOf(item) ?? throw Refuse(ResultCode.ErrEquipData);
        int options = ItemRules.OptionsOf(row).Count();
        int Level(int slot) => slot < options ? 1 : 0;
        Require(prize.Count <= MostPieces, ResultCode.ErrItemCnt);
        for (int i = 0; i < prize.Count; i++)
        {
            var piece = new EquipItem
            {
                Serial = player.NextSerial(), Id = item.Index, Evolve = prize.Evolve > 0 ? prize.Evolve : row.ItemGrade,
                Seal = prize.Seal || item.Seal, RegTime = player.Realm.Now,
                RandomStatus1 = Level(0), RandomStatus2 = Level(1), RandomStatus3 = Level(2), RandomStatus4 = Level(3), RandomStatus5 = Level(4),
            };
            player.Equipment.Add(piece);
            (rewards.EquipItems ??= []).Add(piece);
        }
    }

    private static void GiveUnits(Player player, Prize prize, Rewards rewards)
    {
        var row = UnitTable.table_.FindData(prize.Index) is { eType: UnitType.Hero or UnitType.Spirit } known ? known : throw Refuse(ResultCode.ErrHeroUnit);
        Require(prize.Count <= MostPieces, ResultCode.ErrItemCnt);
        for (int i = 0; i < prize.Count; i++)
        {
            var unit = new UnitReward { Unit = row.Index, RegTime = player.Realm.Now };
            if (row.eType == UnitType.Hero)
            {
                (unit.Evolve, unit.Seal) = (HeroRules.StartingEvolve(row, prize.Evolve), prize.Seal);
                unit.Id = player.AddHero(row, unit.Evolve, unit.Seal).HeroId;
                (rewards.HeroRewards ??= []).Add(unit);
            }
            else
            {
                Require(player.Spirits.Count < SpiritRules.MostSpirits, ResultCode.NoSpaceLeftInventory);
                unit.Id = player.NextSerial();
                player.Spirits.Add(SpiritRules.NewSpirit(unit.Id, row, unit.RegTime));
                unit.Evolve = player.Spirits[^1].Evolve;
                (rewards.SpiritRewards ??= []).Add(unit);
            }
        }
    }

    /// <summary>Each level pays by the row of the one that is left: gold and energy at once, its item by mail.</summary>
    private static void GainExp(Player player, int exp, Rewards rewards)
    {
        UserLevelTable? Row() => UserLevelTable.table_.FindData((short)player.Profile.Level) is { NeedExp: > 0 } row ? row : null;
        if (Row() is null) return;
        player.User.Exp += exp;
        rewards.UserExp += exp;
        var (before, bonus) = (player.Profile.Level, new Rewards());
        while (Row() is { } left && player.User.Exp >= left.AccumExp)
        {
            // What has grown so far has grown under the old limit.
            Refills.CatchUp(player, ItemCode.Energy);
            player.Profile.Level++;
            if (Row() is null) player.User.Exp = left.AccumExp;
            Prize[] prizes = [new(ItemCode.Gold, left.GoldReward), new(ItemCode.Energy, left.EnergyReward)];
            player.Grant(prizes.Where(static prize => prize.Count > 0), Reason.LevelUpBonus, bonus);
            if (left is { RewardItem: > 0, RewardNum: > 0 }) player.SendMail(MailType.Default, new Prize(left.RewardItem, left.RewardNum));
            player.Report(new LevelReached(player.Profile.Level));
        }
        if (player.Profile.Level == before) return;
        player.Push(new UserLevelUp { Level = player.Profile.Level, Exp = player.User.Exp, BonusGameMoney = bonus.GameMoney, BonusTokens = bonus.Engergy });
    }
}
