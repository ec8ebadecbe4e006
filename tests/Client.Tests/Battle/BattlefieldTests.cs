using Host;
using Qel.Shared;
using Qel.Tables;

namespace Client.Tests.Battle;

public class BattlefieldTests : BattleWorld
{
    [Fact]
    public void Every_dungeon_has_a_land_of_its_own_with_weather_and_things_that_exist()
    {
        foreach (string name in DungeonTable.table_.Values.Select(static row => row.DungeonResources).Distinct())
        {
            Assert.Contains(name, Art.Scenery.Places.Lands);
            var scene = ObjectText.Template(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Scenes", name + ".scene")), name).Copy();

            Assert.Single(scene.GetComponentsInChildren<WeatherManager>());
            Assert.All(scene.GetComponentsInChildren<ModelRenderer>(), thing =>
                Assert.True(thing.Model == "place/" + name || UnitSkinTable.table_.Values.Any(skin => thing.Model == "unit/" + skin.Model) ||
                    Art.Scenery.Things.Build(thing.Model["prop/".Length..]) != null, thing.Model));
            HostObject.DestroyNow(scene);
        }
        AssertNoErrors();
    }

    [Fact]
    public void Each_chapter_is_fought_in_a_place_of_its_own_which_its_picture_shows()
    {
        var places = ChapterTable.table_.Values.Where(static chapter => chapter.IconFolder == "chapter").ToLookup(static chapter => chapter.ChapterName);
        Assert.All(places, static grades => Assert.Single(grades.SelectMany(StagePlaces).Concat(grades.Select(static chapter => chapter.Icon)).Distinct()));
        Assert.Equal(places.Count, places.Select(static grades => grades.First().Icon).Distinct().Count());

        // Its boss may wait there in the evening.
        static IEnumerable<string> StagePlaces(ChapterTable chapter) =>
            DungeonRules.StagesOf(chapter.Index).Select(static stage => DungeonTable.GetData(stage).DungeonResources.Replace("_dusk", "", StringComparison.Ordinal));
    }
}
