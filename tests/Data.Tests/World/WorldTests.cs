using System.Text.RegularExpressions;
using Qel.Shared;

namespace Data.Tests.World;

/// <summary>The files in content/tables and content/texts fit each other.</summary>
public partial class WorldTests(WorldFiles world) : IClassFixture<WorldFiles>
{
    [Fact]
    public void Every_table_has_a_file_as_the_writer_would_write_it()
    {
        Assert.Empty(TableList.Registered.Except(world.Tables).Select(table => table.GetTableName()));
        Assert.All(world.Tables, table =>
        {
            var written = new StringWriter();
            table.WriteData(written);
            Assert.Equal(WorldFiles.Text(table.GetTableName() + ".csv"), written.ToString());
        });
    }

    [Fact]
    public void Every_number_leads_to_a_row()
    {
        var faults = Link.All().SelectMany(link => link.Faults(world)).ToArray();
        if (faults.Length > 0) Assert.Fail(string.Join('\n', faults));
    }

    [Fact]
    public void The_keys_that_the_code_names_have_rows()
    {
        var missing =
            from line in WorldFiles.Text("keys.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries)
            where line[0] != '#'
            let words = line.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries)
            from ends in words.Skip(1).Select(range => range.Split('-').Select(int.Parse).ToArray())
            from key in Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)
            where !world.Keys(words[0]).Contains(key)
            select $"{words[0]} {key}";

        Assert.Empty(missing);
    }

    [Fact]
    public void The_story_can_be_walked_from_its_first_stage_to_its_last()
    {
        HashSet<int> story = [];
        for (int stage = 10101; story.Add(stage);) stage = Common.GetNextDungeonIndex(stage);

        Assert.Equal(story.Order(), DungeonTable.table_.Values.Where(row => row.eDungeonType == DungeonType.Normal).Select(row => row.Index).Order());
        Assert.Subset(world.Keys("ChapterTable"), story.Select(Common.GetChapterTableIndex).ToHashSet());
    }

    [Fact]
    public void Every_heros_ultimate_breaks_the_first_bosss_shield()
    {
        var breakers = DungeonTable.GetData(10110).DungeonSkillHero.Split(';').Select(key => SkillTable.GetData(int.Parse(key)));

        Assert.Equal(
            UnitTable.table_.Values.Select(unit => unit.UltimateSkill).Where(skill => skill > 0).Distinct().Order(),
            breakers.SelectMany(row => (int[])[row.FlagKeyValue01, row.FlagKeyValue02, row.FlagKeyBValue01, row.FlagKeyBValue02]).Order());
    }

    [Fact]
    public void Every_hero_grows_stronger_by_awakening_and_his_new_keepsake_is_as_good_as_the_old_one()
    {
        Assert.All(UnitTable.table_.Values.Where(unit => unit.HeroAwake > 0), unit =>
        {
            float awakened = Power(unit.HeroAwake, 0, unit.HeroAwake);
            Assert.True(awakened > Power(unit.Index, HeroRules.MaxRank, unit.Index));
            Assert.Equal(Power(unit.HeroAwake, 0, unit.Index), awakened);
        });

        static float Power(int unit, int rank, int madeFor) => StatusCalculator.Of(new()
        {
            Unit = unit, Level = 50, Evolve = 6, Rank = rank, Gears = [new() { Id = ItemRules.KeepsakeOf(madeFor)!.Index, Evolve = 6, Upgrade = 10, RandomStatus1 = 10 }],
        })[StatusType.BattlePower];
    }

    [Fact]
    public void There_are_items_of_every_kind_and_equipment_with_every_number_of_stars()
    {
        var items = ItemTable.table_.Values;

        Assert.Empty(Enum.GetValues<ItemType>().Except(items.Select(item => item.eItemType).Append(ItemType.None)));
        ItemSubType[] useless = [ItemSubType.None, ItemSubType.EquipReforge, ItemSubType.Spirit_Private, ItemSubType.ItemEXP, ItemSubType.ItemUpgrade, ItemSubType.ItemEvolve];
        Assert.Empty(Enum.GetValues<ItemSubType>().Except(items.Select(item => item.eSubType)).Except(useless));
        // Options and upgrade costs have a column for each number of stars; a piece with more would read 0 in all of them.
        Assert.Equal([1, 2, 3, 4, 5, 6], world.Keys("EquipItemTable.ItemGrade").Order());
    }

    [Fact]
    public void No_costume_looks_like_another_or_like_no_costume()
    {
        var alike = UnitSkinTable.table_.Values.Where(skin => skin.Unit > 0 && skin.Index is < 900 or > 1000).GroupBy(skin => skin.Model).Where(same => same.Count() > 1);

        Assert.Empty(alike.Select(same => same.Key));
    }

    [Theory]
    [InlineData("Level")]
    [InlineData("Mission")]
    [InlineData("System")]
    [InlineData("Login")]
    public void All_languages_fill_the_same_places_with_values_that_exist(string kind)
    {
        var english = world.Rows($"String{kind}_ENG").Cast<IStringRow>().ToArray();

        Assert.All(TextLanguage.Written, language => Assert.Equal(english.Select(Places), world.Rows($"String{kind}_{language.Suffix}").Cast<IStringRow>().Select(Places)));
        Assert.Subset(world.Keys("SkillHitTable"), english.SelectMany(row => HitPlace().Matches(row.Text)).Select(place => int.Parse(place.Groups[1].Value)).ToHashSet());
    }

    /// <summary>A word that is chosen by a number ("{0:star|stars}") has no counterpart in Korean.</summary>
    static string Places(IStringRow row) => WorldFiles.Number(row, "Index")
        + string.Concat(Place().Matches(row.Text).Select(place => place.Value).Where(place => !place.Contains('|')).Distinct().Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Place();

    [GeneratedRegex(@"\{[$@](\d+)")]
    private static partial Regex HitPlace();
}
