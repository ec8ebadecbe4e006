using Host;

namespace Client.Tests.Battle;

public class BattlefieldTests : BattleWorld
{
    [Fact]
    public void Every_dungeon_has_a_land_of_its_own_with_weather_and_things_that_exist()
    {
        Rig.Enter();
        foreach (string name in DungeonTable.table_.Values.Select(static row => row.DungeonResources).Distinct())
        {
            Assert.Contains(name, Art.Scenery.Places.Lands);
            var scene = ObjectText.Template(File.ReadAllText(Path.Combine(Content, "scenes", name + ".scene")), name).Copy();
            Rig.Step();

            Assert.Single(scene.GetComponentsInChildren<WeatherManager>());
            Assert.All(scene.GetComponentsInChildren<ModelRenderer>(), thing =>
                Assert.True(thing.Model == "place/" + name || Art.Scenery.Things.Build(thing.Model["prop/".Length..]) != null, thing.Model));
            scene.Destroy();
        }
        AssertNoErrors();
    }
}
