namespace Data.Tests.World;

/// <summary>Works out from all tables in which of the town's contents an item can be had.</summary>
public sealed class ItemPlaces
{
    // Rows of the town's contents that stand for crafts.
    const int EssenceMix = 1050, CrystalMix = 1051, EquipmentCombine = 1052, StoneMix = 1053, ParcelCraft = 1054;

    /// <summary>What the game pays without a table that says so.</summary>
    static readonly (int Item, TownContents Place)[] paidByCode =
    [
        (ItemCode.FriendCoin, TownContents.Friend), (ItemCode.GreenDia, TownContents.Market), (ItemCode.GuildCoin, TownContents.Guild),
        (ItemCode.GuildGold, TownContents.Guild), (ItemCode.UserExp, TownContents.Adventure),
    ];

    static readonly ItemSubType[] boxes =
    [
        ItemSubType.Gacha, ItemSubType.Package, ItemSubType.UserLevelBox, ItemSubType.SelectTicket_Item, ItemSubType.SelectTicket_Costume, ItemSubType.BlueDiaBox,
    ];

    static readonly Dictionary<DungeonType, TownContents> dungeons = new()
    {
        [DungeonType.Weekly] = TownContents.DailyDungeon, [DungeonType.Hero] = TownContents.HeroDungeon, [DungeonType.Subjugation] = TownContents.Subjugation,
        [DungeonType.Raid] = TownContents.Raid, [DungeonType.Maze] = TownContents.Maze, [DungeonType.BreakInTime] = TownContents.BreakInTime,
        [DungeonType.Infinity] = TownContents.Infinity, [DungeonType.WorldRaid] = TownContents.WorldRaid, [DungeonType.Normal] = TownContents.Adventure,
    };

    static readonly Dictionary<PvPContentsType, TownContents> contests = new()
    {
        [PvPContentsType.CompetitionPVP] = TownContents.Competition, [PvPContentsType.OccupyPVP] = TownContents.Occupy, [PvPContentsType.DeathMatch] = TownContents.DeathMatch,
        [PvPContentsType.GrandArena] = TownContents.GrandArena, [PvPContentsType.WorldRaid] = TownContents.WorldRaid, [PvPContentsType.GuildRaid] = TownContents.GuildRaid,
        [PvPContentsType.GuildWar] = TownContents.GuildWar,
    };

    readonly Dictionary<int, List<int>> places = [];

    /// <summary>What can be had again and again leads; what only comes once, costs money or lies in a box is last.</summary>
    public ItemPlaces()
    {
        foreach (var (type, place) in dungeons) Add(place, DungeonTable.table_.Values.Where(row => row.eDungeonType == type).SelectMany(DropsOf));
        Add(TownContents.Adventure, DungeonDropTable.table_.Values.Select(static row => row.EventItem));
        Add(TownContents.Maze, MazeSpotTable.table_.Values.Select(static row => row.BoxID));
        Add(TownContents.Pub, PubTable.table_.Values.SelectMany(static row => row.Pay().Select(static reward => reward.Item)));
        Add(TownContents.DailyMission, DailyMissionTable.table_.Values.Select(static row => row.RewardIndex));
        foreach (var (type, place) in contests) Add(place, PrizeRules.RowsOf(type).SelectMany(static row => PrizeRules.RewardsOf(row).Select(static prize => prize.Item)
            .Prepend(row.PvPWinBattleCoin > 0 ? row.RewardItemIndex : 0)));
        foreach (var (item, place) in paidByCode) Add(place, [item]);
        Add(TownContents.HeroInfo, UnitTable.table_.Values.SelectMany(static unit => new[] { unit.EvolveSkin, unit.RankSkin, ItemRules.KeepsakeOf(unit.HeroAwake)?.Index ?? 0 }));
        AddCrafts();
        Add(TownContents.HeroInfo, Results(CombineType.HeroRecharge).Concat(Results(CombineType.HeroRechargeII)));
        Add(TownContents.Guild, GuildMissionTable.table_.Values.SelectMany(static row => row.Reward_Milestone));
        AddShops();
        Add(ParcelCraft, Results(CombineType.CostumeCompose).Concat(Results(CombineType.CostumeRecharge)));
        Add(TownContents.Gacha, TreasureTable.table_.Values.Where(static row => row.Index > 0).SelectMany(static row => Contents(row.LinkIndex).Append(row.RewardMileage)));
        Add(TownContents.Gacha, SummonRules.MileageRewards.Select(static row => (int)row.RewardIndex01));
        AddDeeds();
        Add(TownContents.Event, EventDataTable.table_.Values.SelectMany(static row => new[] { row.RewardItem01, row.RewardItem02 })
            .Concat(LoginRewardTable.table_.Values.Select(static row => row.RewardItem)));
        Add(TownContents.Guild, GuildLevelTable.table_.Values.SelectMany(static row => new[] { row.RewardItem01, row.RewardItem02 }));
        Add(TownContents.Collection, RelationShipTable.table_.Values.Select(static row => row.RewardItem01));
        Add(TownContents.Adventure, ChapterTable.table_.Values.SelectMany(static row => row.StarRewards().Select(static reward => reward.Item)));
        Add(TownContents.Adventure, DungeonDropTable.table_.Values.Select(static row => row.FirstWinItemIndex));
        AddContentsOfBoxes();
    }

    /// <summary>Rows of the town's contents, the best first. Of the first so many, one is open to new players too, if there is any.</summary>
    public List<int> Of(int item, int shown)
    {
        List<int> found = [.. places.GetValueOrDefault(item, [])];
        int open = found.FindIndex(static place => TownContentsTable.GetData(place).NeedDungeon < 0);
        if (open >= shown)
        {
            found.Insert(shown - 1, found[open]);
            found.RemoveAt(open + 1);
        }
        return found;
    }

    void AddCrafts()
    {
        Add(EssenceMix, Results(CombineType.EssenceCompose).Concat(Results(CombineType.EssenceDecompose)));
        Add(CrystalMix, Results(CombineType.CrystalCompose).Concat(Results(CombineType.CrystalDecompose)));
        // The stone mix always makes the first of its rows.
        foreach (var type in new[] { MixType.BeyondCompose, MixType.AwakeStone }) Add(StoneMix, ItemRules.MixRows(type).Take(1).Select(static row => row.RewardItem01));
        Add(TownContents.Event, ItemRules.MixRows(MixType.EventItemMix).Select(static row => row.RewardItem01));
        foreach (var craft in new[] { CombineType.EquipStar, CombineType.EquipEvolve, CombineType.EquipReforgeStar, CombineType.EquipReforgeEvolve, CombineType.M_EquipUpgrade })
            Add(EquipmentCombine, Results(craft));
    }

    void AddShops()
    {
        var stores = ShopManageTable.table_.Values.Select(static row => row.eShopType).Where(static type => !ShopRules.IsUnlisted(type)).ToHashSet();
        foreach (var goods in ContentsShopTable.table_.Values) Add(stores.Contains(goods.eShopType) ? TownContents.Store : TownContents.Event, [goods.ItemIndex]);
        Add(TownContents.Roulette_Costume, CostumeWheelRules.AllPrizes().Select(static row => row.TableIndex));
        foreach (var product in CashShopTable.table_.Values.Where(static row => row.Index > 0))
        {
            bool isCostume = product.eCashShopType is CashShopType.Costume or CashShopType.CostumePackage;
            Add(isCostume ? TownContents.Costume : TownContents.CashShop, [product.GoodsID01, product.BonusGoodsID01]);
            Add(isCostume ? TownContents.Costume : TownContents.CashShop, PackageTable.table_.Values.Where(row => product.PackageCode > 0 && row.PackageGroup == product.PackageCode)
                .SelectMany(static row => row.RewardID));
        }
    }

    void AddDeeds()
    {
        foreach (var row in AchievementTable.table_.Values) Add(PlaceOf(row.eAchievementType), [row.RewardIndex]);

        static TownContents PlaceOf(AchievementType kind) => kind switch
        {
            AchievementType.DailyMission => TownContents.DailyMission,
            AchievementType.RaidBoss => TownContents.Raid,
            AchievementType.CollectStar => TownContents.Adventure,
            AchievementType.GuideMission => TownContents.Event,
            AchievementType.UserLevel or >= AchievementType.Achive_Effect and <= AchievementType.FirstHero => TownContents.None,
            >= AchievementType.HeroSummon => TownContents.Gacha,
            _ => TownContents.Achivement,
        };
    }

    void AddContentsOfBoxes()
    {
        foreach (var box in ItemTable.table_.Values.Where(static item => boxes.Contains(item.eSubType)).ToList())
            foreach (int place in places.GetValueOrDefault(box.Index, [])) Add(place, Contents(box.TypeValue));
        // A parcel holds a costume.
        foreach (var parcel in ItemTable.table_.Values.Where(static item => item.eSubType == ItemSubType.UseHeroSkin))
            foreach (int place in places.GetValueOrDefault(parcel.Index, [])) Add(place, [parcel.TypeValue]);
    }

    void Add(TownContents place, IEnumerable<int> items)
    {
        if (place != TownContents.None) Add(TownContentsTable.table_.Values.First(row => row.eTownContents == place && row.OpenFlag).Index, items);
    }

    void Add(int place, IEnumerable<int> items)
    {
        foreach (int item in items.Where(static item => item > 0))
        {
            if (!places.TryGetValue(item, out var known)) places[item] = known = [];
            if (!known.Contains(place)) known.Add(place);
        }
    }

    static IEnumerable<int> DropsOf(DungeonTable stage) => DungeonDropTable.table_.Values
        .Where(row => row.Index == stage.Droplink || row.GroupID > 0 && row.GroupID == stage.Droplink_GroupID)
        .SelectMany(static row => new[]
        {
            row.WinItemIndex01, row.WinItemIndex02, row.WinItemIndex03, row.WinItemIndex04, row.WinItemIndex05, row.GoldMax > 0 ? ItemCode.Gold : 0,
        });

    static IEnumerable<int> Results(CombineType craft) => CraftRules.Recipes(craft).SelectMany(static row => Contents(row.Reward1));

    public static int[] Contents(int box) => [.. OfGroup(RandomBoxTable.GetData(box).GroupID)];

    static IEnumerable<int> OfGroup(int group) => RandomBoxGroupTable.table_.Values.Where(row => row.GroupID == group && BoxRules.IsShown(row))
        .SelectMany(static row => row.eTableType switch
        {
            TableType.RandomBoxGroup => OfGroup(row.TableIndex),
            TableType.ItemTable when row.TableIndex > 0 => [row.TableIndex],
            TableType.ItemTable when ItemRules.IsSlot((ItemSubType)row.SubType) =>
                BoxRules.Equipment((ItemSubType)row.SubType, BattleType.None, row.Star, row.Tier).Select(static item => item.Index),
            TableType.ItemTable => BoxRules.OfSubType(row).Take(1).Select(static item => item.Index),
            TableType.UnitTable => ItemTable.table_.Values.Where(item => item.eSubType == ItemSubType.SpiritCard && item.TypeValue == row.TableIndex).Select(static item => item.Index),
            _ => [],
        });
}
