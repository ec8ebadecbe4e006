using System.Text.RegularExpressions;

namespace Data.Tests.World;

/// <summary>Whatever a price names, a player who pays no money can get.</summary>
public class SourceTests(WorldFiles world) : IClassFixture<WorldFiles>
{
    // As in links.txt: a table and its columns, # for any number.
    static readonly string[] prices =
    [
        "UnitGrowthTable ItemIndex#", "ItemMixTable ResourceIndex# CostItem01", "TreasureTable CostType", "ContentsShopTable BuyCost",
        "ExpansionTable ItemIndex", "KnightageCostTable ItemIndex",
    ];

    static readonly string[] rewards =
    [
        "ChapterTable RewardItem#", "UserLevelTable RewardItem", "LoginRewardTable RewardItem", "AchievementTable RewardIndex", "PubTable RewardItem#",
        "GuildLevelTable RewardItem#", "GuildMissionTable Reward_Milestone#", "PvPPrizeTable RewardItemIndex WeeklyReward#", "EventDataTable RewardItem#",
        "MazeSpotTable BoxID", "RelationShipTable RewardItem01",
    ];

    /// <summary>What the code asks for by its number.</summary>
    static readonly int[] askedByCode = [ItemCode.Megaphone, ItemCode.GuildDonateItem, ItemCode.SpiritEssence, ItemCode.RouletteResetItem];

    /// <summary>What it asks for by kind, of which there must be one.</summary>
    static readonly ItemSubType[] askedByKind = [ItemSubType.QuestScroll, ItemSubType.BuffItem, ItemSubType.HiddenPotion, ItemSubType.Nickname_Change];

    [Fact]
    public void Every_material_that_a_screen_asks_for_has_a_source()
    {
        var within = WithinReach();
        var ofEvents = EventAdminTable.table_.Values.Select(row => row.EventDataValue02).Where(code => ItemTable.table_.FindData(code) is not null);
        var ofHeroes = ItemTable.table_.Values.Where(item => item.eSubType == ItemSubType.HeroEvolve).Select(item => item.Index);
        int[] asked = [.. prices.SelectMany(Codes), .. ofEvents, .. ofHeroes, .. askedByCode, PotentialRules.ChangeCost.Code, PotentialRules.ResetCost.Code];

        Assert.Empty(asked.Except(within));
        Assert.Empty(askedByKind.Except(within.Select(code => ItemTable.GetData(code).eSubType)));
    }

    /// <summary>What battles and rewards give, and then all that can be bought, made or unpacked with it.</summary>
    HashSet<int> WithinReach()
    {
        var drops = DungeonDropTable.table_.Values.Where(row => world.Keys("DungeonTable.Droplink").Contains(row.Index)
            || row.GroupID > 0 && world.Keys("DungeonTable.Droplink_GroupID").Contains(row.GroupID));
        HashSet<int> within =
        [
            .. rewards.SelectMany(Codes), .. drops.SelectMany(row => Codes(row, "DungeonDropTable WinItemIndex# FirstWinItemIndex")),
            .. SummonRules.MileageRewards.Select(row => row.RewardIndex01),
        ];
        var trades = Trades().ToList();
        for (int before = 0; before < within.Count;)
        {
            before = within.Count;
            foreach (var (takes, gives) in trades)
                if (takes.All(within.Contains)) within.UnionWith(gives);
        }
        return within;
    }

    static IEnumerable<(int[] Takes, int[] Gives)> Trades()
    {
        // Given sapphires pay like bought ones, and a guild's gold is what its members donate.
        yield return ([ItemCode.FreeBlueDia], [ItemCode.BlueDia]);
        yield return ([ItemCode.Gold], [ItemCode.GuildGold]);
        yield return ([ItemCode.RouletteEventItem], [.. CostumeWheelRules.AllPrizes().Select(row => row.TableIndex)]);
        foreach (var row in ContentsShopTable.table_.Values) yield return (row.BuyCost > 0 ? [row.BuyCost] : [], [row.ItemIndex]);
        foreach (var row in ItemMixTable.table_.Values.Where(row => row.eMixType is MixType.EventItemMix || row == ItemRules.MixRows(row.eMixType).First()))
            yield return ([.. Costs.Of(row).Select(cost => cost.Code)], [row.RewardItem01]);
        foreach (var row in TreasureTable.table_.Values) yield return ([row.CostType], ItemPlaces.Contents(row.LinkIndex));
        foreach (var item in ItemTable.table_.Values)
        {
            if (item.eSubType is ItemSubType.Gacha or ItemSubType.Package or ItemSubType.UserLevelBox or ItemSubType.SelectTicket_Item
                or ItemSubType.SelectTicket_Costume or ItemSubType.BlueDiaBox) yield return ([item.Index], ItemPlaces.Contents(item.TypeValue));
            if (CostumeRules.Recipe(CombineType.CostumeRecharge, CostumeRules.StarsOf(item.Index)) is { } unpicking) yield return ([item.Index], ItemPlaces.Contents(unpicking.Reward1));
        }
        foreach (var recipe in CraftRules.Recipes(CombineType.EssenceCompose))
            yield return ([CraftRules.Essence(recipe.TypeValue, recipe.Tier1)!.Index], ItemPlaces.Contents(recipe.Reward1));
        var crystals = ItemPlaces.Contents(CraftRules.Recipes(CombineType.CrystalDecompose).First().Reward1);
        yield return (crystals, ItemPlaces.Contents(CraftRules.Recipes(CombineType.CrystalCompose).First().Reward1));
    }

    IEnumerable<int> Codes(string line) => world.Rows(line.Split(' ')[0]).SelectMany(row => Codes(row, line));

    IEnumerable<int> Codes(object row, string line)
    {
        string[] words = line.Replace("#", @"\d+").Split(' ');
        return world.Columns(words[0]).Where(column => Regex.IsMatch(column, $"^({string.Join('|', words[1..])})$"))
            .Select(column => WorldFiles.Number(row, column)).Where(code => code > 0);
    }
}
