namespace Data.Tests.World;

/// <summary>The places that an item names, and the ways to them, are those where the other tables say that it can be had.</summary>
public class PlaceTests(WorldFiles world) : IClassFixture<WorldFiles>
{
    const int Names = 4, Links = 3, None = -1;

    /// <summary>With Accept=1 the table is written anew instead.</summary>
    [Fact]
    public void Every_item_names_the_places_where_it_can_be_had()
    {
        var (places, columns) = (new ItemPlaces(), world.Columns("ItemTable").ToList());
        int firstName = columns.IndexOf("GetLocation01"), firstLink = columns.IndexOf("GetLocationLink01");
        string file = Path.Combine(Sources.Root, "content/tables/ItemTable.csv");
        string[] old = File.ReadAllLines(file), rows = [.. old.Select((line, i) => i == 0 ? line : Fill(line.Split(',')))];
        if (Environment.GetEnvironmentVariable("Accept") == "1") File.WriteAllLines(file, rows);
        else Assert.True(!rows.Except(old).Any(), "Accept=1 ./test PlaceTests writes these rows:\n" + string.Join('\n', rows.Except(old)));

        string Fill(string[] cells)
        {
            var found = places.Of(int.Parse(cells[0]), Links);
            for (int i = 0; i < Names; i++) cells[firstName + i] = $"{(i < found.Count ? TownContentsTable.GetData(found[i]).ContentsName : None)}";
            for (int i = 0; i < Links; i++) cells[firstLink + i] = $"{(i < found.Count ? found[i] : None)}";
            return string.Join(',', cells);
        }
    }
}
