using System.Text.RegularExpressions;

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

    [Theory]
    [InlineData("Level")]
    [InlineData("Mission")]
    [InlineData("System")]
    [InlineData("Login")]
    public void Both_languages_fill_the_same_places_with_values_that_exist(string kind)
    {
        var english = world.Rows($"String{kind}_ENG").Cast<IStringRow>().ToArray();
        var korean = world.Rows($"String{kind}_KOR").Cast<IStringRow>().ToArray();

        Assert.Equal(english.Select(Places), korean.Select(Places));
        Assert.Subset(world.Keys("SkillHitTable"), english.SelectMany(row => HitPlace().Matches(row.Text)).Select(place => int.Parse(place.Groups[1].Value)).ToHashSet());
    }

    static string Places(IStringRow row) =>
        WorldFiles.Number(row, "Index") + string.Concat(Place().Matches(row.Text).Select(place => place.Value).Distinct().Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Place();

    [GeneratedRegex(@"\{[$@](\d+)")]
    private static partial Regex HitPlace();
}
