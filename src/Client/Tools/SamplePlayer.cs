using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;

/// <summary>A player with something of everything, for pictures and tests of windows.</summary>
public static class SamplePlayer
{
    /// <summary>The player as others see him.</summary>
    public static PlayerProfile Profile => new()
    {
        UserProfile = Qel.Logics.User.instance.Profile,
        HeroProfiles = [.. Qel.Logics.Hero.instance.HeroList.Take(5)
            .Select(static h => new HeroProfile { HeroId = h.HeroId, Unit = h.HeroUnit, Level = h.Level, Evolve = h.Evolve })],
    };

    /// <summary>Calls back when the player is there; he comes once.</summary>
    public static void Enter(Action entered)
    {
        if (QelLogic.instance == null)
        {
            new SceneObject(nameof(QelLogic)).AddComponent<QelLogic>().StartTask(LogIn(entered));
            return;
        }
        // Once a shop was open, other windows would ask for its offers, and nobody answers.
        CashShop.instance.GetCashShopMenuList().Clear();
        entered();
    }

    private static IEnumerator LogIn(Action entered)
    {
        Pool.PoolAgent.Initialize();
        var sprites = QelAsync.Pop();
        CommonSprites.LoadAsync(sprites);
        while (!sprites.isDone) yield return null;
        sprites.PushSelf();
        // The logics are made in their host's first frame.
        while (Qel.Logics.Logic.CreateFunc is null) yield return null;
        // Shops need a day on which their goods are on sale, and have no store to ask.
        AuthNetwork.LogonTime = new(2027, 1, 6, 12, 0, 0, DateTimeKind.Utc);
        QelLogic.instance!.Init();
        Billing.instance.DoWithoutStore();
        Qel.Logics.User.instance.SetUserInfo(
            new()
            {
                Profile = new()
                {
                    Id = 1,
                    HeroId = 1,
                    Nickname = "Galaxy",
                    Level = 42,
                    BattlePoint = 96_200,
                },
                Exp = UserLevelTable.GetData(42).AccumExp - 9000,
                GameMoney = 1_284_500,
                Dia = 3260,
                Energy = 96,
                KnightMedal = 412,
                HeroCoin = 75,
                GreenDia = 20,
                BlueDia = 130,
                FriendCoin = 880,
                GuildCoin = 1500,
                HeroMileage = 57,
                HeroMileageReward = 3,
                DayOfWeekDungeonTicket = 2,
            }
        );
        long id = 0;
        foreach (int unit in (ReadOnlySpan<int>)[1107, 207, 305, 408, 506, 103, 201, 302, 404, 501, 108, 206, 303, 401, 505])
        {
            int tier = UnitTable.GetData(unit).Tier, step = (int)id++, level = 60 - 4 * step, evolve = Math.Clamp(tier, 1, 6);
            Qel.Logics.Hero.instance.AddHero(
                new Qel.Shared.Hero
                {
                    HeroId = id,
                    Unit = unit,
                    Level = level,
                    Exp = HeroRules.LevelRow(evolve, level) is { } row ? row.AccumExp - row.NeedExp / 3 : 0,
                    Evolve = evolve,
                    Rank = Math.Max(0, 5 - step / 2),
                    Upgrade = Math.Max(0, 3 - step),
                    Seal = step == 13,
                    Lock = step is 1 or 4,
                },
                false
            );
        }
        foreach (var spirit in UnitTable.table_.Values.Where(static unit => unit.eType == UnitType.Spirit).Take(8))
            Qel.Logics.Spirit.instance.AddSpirit(++id, spirit);
        long spiritId = id;
        // Friends in no party: twins of some above, and others who have grown as far as their stars let them.
        foreach (int unit in (ReadOnlySpan<int>)[
            1107, 207, 408, 506, 305, 107, 208, 105, 205, 306, 406, 506, 104, 203,
            304, 403, 404, 404, 504, 102, 202, 302, 402, 501, 502, 901, 903,
        ])
        {
            int tier = UnitTable.GetData(unit).Tier, evolve = Math.Clamp(tier, 1, 6), level = HeroRules.LevelCap(evolve, 0);
            Qel.Logics.Hero.instance.AddHero(
                new Qel.Shared.Hero
                {
                    HeroId = ++id,
                    Unit = unit,
                    Level = level,
                    Exp = HeroRules.LevelRow(evolve, level)?.AccumExp ?? 0,
                    Evolve = evolve,
                    Rank = HeroRules.RankCap(evolve),
                    Seal = unit is 402 or 501 or 502 or 901 or 903,
                },
                false
            );
        }
        Notification.instance.ClearAddNewUnitListDictionary();
        Party.instance.SetPartyList([
            new() { Heroes = [1, 0, 0, 2, 4, 0, 3, 5], SpiritId = spiritId },
            new() { Heroes = [6, 7, 0, 0, 0, 0, 8] },
            new() { Heroes = [1] },
        ]);
        Party.instance.SetContentsPartyIndex([
            .. Enumerable.Range(0, PartyType.Max).Select(static type => new PartyContentsIndex { PType = (byte)type }),
        ]);
        Mastery.instance.ReceiveMasterySkills(new() { Mastery = new() { Slot1 = new() } });
        FillBag();
        ClearStages();
        entered();
    }

    /// <summary>Of some things enough for what asks for them, of others too few.</summary>
    private static void FillBag()
    {
        foreach (int item in (ReadOnlySpan<int>)[2, 9965, 9996, 9999]) Qel.Logics.Item.instance.AddItem(item, 12, false, false);
        foreach (
            var row in ItemTable.table_.Values.Where(static row =>
                row.eItemType is ItemType.Material or ItemType.Consume or ItemType.ETC && row.eSubType != ItemSubType.UseHeroSkin
            )
        )
            Qel.Logics.Item.instance.AddItem(row.Index, 4 + row.Index % 37, false, false);
    }

    /// <summary>
    /// The first world up to the middle of its last chapter, which opens nearly every content. The stage before the guild raid is left out:
    /// the guild's screen would ask for that raid, and nobody answers.
    /// </summary>
    private static void ClearStages()
    {
        int[] chapters =
        [
            .. Enumerable
                .Range(Dungeon.ChapterNumStart, Dungeon.ChapterNumEnd)
                .Select(static chapter => Common.GetChapterTableIndex(1, 0, chapter)),
        ];
        int left = TownContentsTable.table_.Values.First(static row => row.eTownContents == TownContents.GuildRaid).NeedDungeon;
        foreach (int stage in chapters.SelectMany(DungeonRules.StagesOf).SkipLast(6).Where(stage => stage != left))
            Dungeon.instance.AddDungeonRecord(
                new()
                {
                    DungeonId = stage,
                    Stars = (byte)(stage % 4 == 0 ? 2 : 3),
                    Clearance = 1,
                }
            );
        foreach (int chapter in chapters)
            Dungeon.instance.AddChapterRecord(chapter, DungeonRules.CountStars(chapter, Dungeon.instance.GetDungeonRecord));
    }
}
