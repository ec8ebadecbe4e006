using System.Numerics;
using Host;
using QelNotify.Lobby;
using Qel.Shared;
using Status = GuildWarFlag.eFlagStatus;

namespace Client.Tests.Lobby;

/// <summary>The maze and the field of the guild war from above, and the figure beside the achievements.</summary>
public class MapTests : StageWorld
{
    /// <summary>Gives a body without any data about it.</summary>
    private sealed class Broken : IAssetSource
    {
        public object? Load(string path, Type kind) =>
            kind == typeof(SceneObject) && path.Contains("broken", StringComparison.Ordinal) ? ObjectText.Template("broken", path) : null;
    }

    private static SMazeView OpenMaze() => Enter<SMazeView>(eMainViewType.MazeView);

    [Fact]
    public void Whoever_waits_for_the_maze_waits_for_everybody_on_it()
    {
        var maze = OpenMaze();
        BuiltIn.Add(new Broken());
        UnitSkinTable.table_.AddData(5, new() { Index = 5, Model = "broken" });
        bool complete = false;
        maze.SetModel(101, maze.GetSpotTransform(1)!, 90);
        maze.SetModel(102, maze.GetSpotTransform(2)!, 270);
        maze.SetModel(5, maze.GetSpotTransform(3)!, 90);
        maze.LoadCompleteAction(() => complete = true);
        Assert.Equal((false, 1), (complete, UIBlocking.BlockCount));
        StepUntil(() => complete);
        Assert.Equal([true, false], new[] { 1, 2 }.Select(spot => Model(maze, spot).gameObject.ActiveSelf));
        Assert.Contains(Errors, static e => e.Contains("skinIndex : 5", StringComparison.Ordinal));

        Step(5);
        Assert.NotNull(Marker(maze, 1));
        maze.SetModel(103, maze.GetSpotTransform(4)!, 90);
        StepUntil(() => Marker(maze, 4) is not null);
        Assert.Null(Marker(maze, 1)); // there is only one
        maze.ApplyDissolve(maze.GetSpotTransform(2)!);
        Assert.True(Model(maze, 2).gameObject.ActiveSelf);
    }

    private static KnightObject Model(SMazeView maze, int spot) => maze.GetSpotTransform(spot)!.GetComponentInChildren<KnightObject>(includeInactive: true)!;

    private static ModelRenderer? Marker(SMazeView maze, int spot) =>
        maze.GetSpotTransform(spot)!.GetComponentsInChildren<ModelRenderer>().FirstOrDefault(static r => r.Model == "prop/marker");

    [Fact]
    public void Stones_mark_the_ways_and_fog_lies_over_them()
    {
        var map = OpenMaze().mazeMapInfo!;
        Assert.Equal([8, 5, 0, 0], new Vector3[] { new(4, 0, 0), new(0, 0, 4), new(.3f, 0, 0), new(0, 0, .3f) }.Select(way =>
        {
            var from = new SceneObject("from").Transform;
            map.LayWay(from, way);
            return from.ChildCount;
        }));

        var layers = map.GetComponentsInChildren<Effect>(includeInactive: true);
        Assert.Equal(["", "01", "1", "1"], new sbyte[] { 0, 2, 1, 3 }.Select(fog =>
        {
            map.SetCloud(fog);
            return string.Concat(Enumerable.Range(0, 2).Where(i => layers[i].Playing && layers[i].IsActiveAndEnabled));
        }));
    }

    [Fact]
    public void A_light_runs_along_the_way_to_the_next_spot_until_the_map_is_cleared()
    {
        MazeSpotTable.table_.AddData(102, new() { Index = 102, SpotPosition = 2 });
        Qel.Logics.Maze.instance.LastLinkSpot = [102];
        var map = OpenMaze().mazeMapInfo!;
        var spot = map.GetSpotTransform(1);
        map.SetLinkFloor(1);
        map.SetQuestionModel(spot);
        string Lights() => string.Concat(spot.GetComponentsInChildren<MazeFloorDecal>().Select(static d => d.GetComponent<ModelRenderer>()!.Model[^1]));
        Assert.Equal("", Lights());
        Pass(1.1f);
        Assert.Equal("1", Lights());
        Pass(0.85f);
        Assert.Equal("00111", Lights());
        map.Release();
        Step();
        Assert.Equal(0, spot.ChildCount);
    }

    [Theory]
    [InlineData(1280, 720, 8.2f)]
    [InlineData(2340, 1080, 6.2556f)]
    [InlineData(1024, 768, 10.4222f)]
    public void The_wider_the_screen_the_less_a_map_is_scrolled(int width, int height, float bound)
    {
        Screen.Resize(width, height);
        Step();
        var maze = OpenMaze();
        Assert.Equal((-bound, bound), (MathF.Round(maze.Min, 4), MathF.Round(maze.Max, 4)));
    }

    [Fact]
    public void A_castle_looks_as_much_of_it_is_left()
    {
        Set((3129, 100), (3130, 50), (3131, 0));
        Assert.Equal([Status.normal, Status.small_fire, Status.small_fire, Status.fire, Status.normal],
            new[] { 1, .5f, .01f, 0, float.NaN }.Select(GuildWarFieldInfo.StatusOf));
    }

    [Fact]
    public void Flags_fly_over_the_castles_and_burn_with_them()
    {
        int castles = 0;
        GuildwarFieldSpotMakeEvent.Regist(_ => castles++);
        for (int i = 0; i < 5; i++) GuildWarBuildTable.table_.AddData(1000 + i, new() { Index = 1000 + i, CastleIcon_Dest = "effect/smoke_loop", CastleIcon_Coll = "effect/fire_loop" });
        var field = Enter<SGuildWarFieldView>(eMainViewType.GuildWarFieldView);
        var flags = field.mazeMapInfo!.GetComponentsInChildren<GuildWarFlag>();
        Assert.Equal((10, 10), (castles, flags.Length));
        // Without an opponent the other side shows none.
        Assert.Equal([.. Enumerable.Repeat(4, 5), .. Enumerable.Repeat(0, 5)], flags.Select(static f => f.GetComponentsInChildren<ModelRenderer>().Length));

        field.SetFlag(true, 3, Status.small_fire);
        field.SetFlag(true, 3, Status.fire);
        Assert.Equal("effect/fire_loop", Assert.Single(flags[3].GetComponentsInChildren<Effect>()).Path);
        field.SetFlag(true, 3, Status.normal);
        field.SetFlag(true, 9, Status.fire);
        Assert.Empty(flags.SelectMany(static flag => flag.GetComponentsInChildren<Effect>()));

        // News of the war count only during its battles.
        foreach (var (state, parts) in (ReadOnlySpan<(int, int)>)[(2, 0), (3, 4)])
        {
            Qel.Logics.GuildWar.instance.warState_ = state;
            GuildWarStateUpdate.TempInstance.BroadCast();
            Assert.Equal(parts, flags[9].GetComponentsInChildren<ModelRenderer>().Length);
        }

        field.Hide();
        Step();
        Assert.Empty(field.mazeMapInfo!.GetComponentsInChildren<GuildWarFlag>().Intersect(flags));
    }

    [Fact]
    public void A_war_begins_once_with_its_screen_and_a_flight_that_ends_at_the_usual_place()
    {
        Qel.Logics.GuildWar.instance.isMatch_ = true;
        Scene.ChangeView(eMainViewType.GuildWarFieldView);
        StepUntil(static () => IsOpen(eUIType.lobby_guidlWarBattleStart));
        var eye = SGuildWarFieldView.instance!.Camera!;
        var usual = (eye.Transform.Position, eye.FieldOfView);
        Pass(2.5f);
        Assert.Equal((true, usual), (UIBlocking.IsBlock, (eye.Transform.Position, eye.FieldOfView)));
        Pass(1 + QelTimeline.TimelineAsset.Load("warfield")!.duration);
        Assert.True(UIBlocking.IsBlock && eye.Transform.Position != usual.Position);
        Pass(1);
        Assert.Equal((false, usual), (UIBlocking.IsBlock, (eye.Transform.Position, eye.FieldOfView)));

        Go(eMainViewType.TownView);
        Go(eMainViewType.GuildWarFieldView);
        Assert.Equal((false, false), (UIBlocking.IsBlock, IsOpen(eUIType.lobby_guidlWarBattleStart)));
    }

    [Fact]
    public void The_figure_beside_the_achievements_comes_when_their_window_asks()
    {
        Screen.Resize(1024, 768);
        var place = Enter<AchievementView>(eMainViewType.AchievementView);
        var cup = place.GetComponentsInChildren<ModelRenderer>(includeInactive: true).First(static r => r.Model == "prop/trophy");
        Assert.False(cup.SceneObject.ActiveInHierarchy);
        Ask(TownContents.Achivement);
        Ask(TownContents.Achivement, times: 2); // each takes the one before it away
        var figure = Assert.Single(place.GetComponentsInChildren<KnightObject>());
        Assert.Equal((true, -1.5f), (cup.SceneObject.ActiveInHierarchy, figure.transform.Parent!.Parent!.LocalPosition.X));
        Assert.Equal(0.2f, place.GetComponentInChildren<Camera>()!.WorldToViewport(figure.transform.Position).X, 0.01f); // beside the page
        Ask(TownContents.CashShop);
        Assert.Equal((false, figure), (cup.SceneObject.ActiveInHierarchy, Assert.Single(place.GetComponentsInChildren<KnightObject>())));
    }

    private static void Ask(TownContents contents, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            SetShopMainSpineModel.TempInstance.townContents = contents;
            SetShopMainSpineModel.TempInstance.BroadCast();
        }
        WaitForModels();
    }
}
