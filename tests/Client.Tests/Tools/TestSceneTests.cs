/*
 * Starts the scenes meant for testing, plays until a state is reached and looks at what stands in
 * the world. The constructor selects the game's files, and each test has TestServers of its own,
 * whose gateway answer it can replace before it starts a scene. DebugLine objects are the sign
 * that the area of a skill has been outlined.
 */
using BattleSystem;
using Client.Tests.Net;
using Host;
using Qel.Scene;

namespace Client.Tests.Tools;

public class TestSceneTests : ClientWorld
{
    private readonly TestServers servers = new();

    public TestSceneTests() => Assets.GameFiles.Use();

    public override void Dispose()
    {
        // The client's world is taken down first, while the servers are still there.
        base.Dispose();
        servers.Dispose();
    }

    [Fact]
    public void The_battle_scene_fights_without_a_log_in_and_outlines_skills()
    {
        TestScenes.Find("battle")!();
        PlayUntil(static () => UIManager.GetUI(eUIType.battle_mainUI) is { IsShow: true });
        Step(300);
        // No outline may exist yet, so that the one found below comes from the call to
        // GetEnemyList.
        Assert.Null(SceneObject.FindFirst<DebugLine>());

        var sweep = SkillHitTable.GetData(101011);
        BattleIdentify.GetEnemyList(SceneObject.FindFirst<BattleHero>()!, sweep, true);
        var outline = SceneObject.FindFirst<DebugLine>()!.GetComponent<LineRenderer>()!.Points;
        // Points half the list apart lie opposite each other on the circle, so their distance is
        // twice the radius.
        Assert.Equal(2 * sweep.ScaleRange01, System.Numerics.Vector3.Distance(outline[0], outline[outline.Count / 2]), 0.01f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_readied_skill_is_outlined_when_it_is_cast()
    {
        TestScenes.Find("battle")!();
        PlayUntil(static () => BattleGame.Instance is StageBattleGame { IsBattleProcessAction: true });
        // With skills fully automatic the heroes cast by themselves, so the outline must appear
        // without a direct call.
        QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(SkillSystem.SkillAutoLevel.Full);
        PlayUntil(static () => SceneObject.FindFirst<DebugLine>() != null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_map_test_changes_the_lighting_of_units_and_ignores_short_lists()
    {
        TestScenes.Find("map")!();
        PlayUntil(static () => SceneObject.FindFirst<TestMapSystem>() != null);
        var panel = SceneObject.FindFirst<TestMapSystem>()!;
        // A single hero is fewer than the lists could hold; resetting must cope with that.
        panel.heroComboList_ = [101];
        panel.OnResetTable();
        panel.OnSetFov();
        panel.OnMobileLightMap();
        Assert.Equal(1, SceneObject.FindFirst<BattleHero>()!.GetComponentInChildren<ModelRenderer>()!.GetNumber("unlit"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_battle_scene_stops_when_the_gateway_fails()
    {
        // Set before the scene starts, since the scene asks the gateway on its way in. The error
        // is expected here: the test waits for it, then steps on to see that nothing further is
        // loaded.
        servers.GatewayAnswer = "nonsense";
        TestScenes.Find("battle")!();
        PlayUntil(() => Errors.Any());
        Step(100);
        Assert.NotEqual(eScene.battle, SceneManager.instance!.current);
        Assert.DoesNotContain(Logged, static line => line.Contains("Call Script Patch", StringComparison.Ordinal));
    }
}
