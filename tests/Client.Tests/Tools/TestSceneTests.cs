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
        base.Dispose();
        servers.Dispose();
    }

    [Fact]
    public void The_battle_scene_fights_without_a_log_in_and_outlines_skills()
    {
        TestScenes.Find("battle")!();
        PlayUntil(static () => UIManager.GetUI(eUIType.battle_mainUI) is { IsShow: true });
        Step(300);

        // Of this party's skills only ultimates have an area.
        foreach (var hero in SceneObject.FindAll<BattleHero>())
        {
            var tester = hero.SceneObject.AddComponent<SkillTest>();
            tester.Init(hero);
            tester.ExcuteBusterMode();
        }
        QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(SkillSystem.SkillAutoLevel.Full);
        StepUntil(static () => SceneObject.Find(nameof(DebugLine)) != null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_battle_scene_stops_when_the_gateway_fails()
    {
        servers.GatewayAnswer = "nonsense";
        TestScenes.Find("battle")!();
        PlayUntil(() => Errors.Any());
        Step(100);
        Assert.NotEqual(eScene.battle, SceneManager.instance!.current);
        Assert.DoesNotContain(Logged, static line => line.Contains("Call Script Patch", StringComparison.Ordinal));
    }
}
