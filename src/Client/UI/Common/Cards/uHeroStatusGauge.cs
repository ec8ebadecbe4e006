using System.Collections;
using Host;
using static Kit;
using Qel.Logics;
using Qel.Shared;

/// <summary>How much life a hero has left in the labyrinth.</summary>
public partial class uHeroStatusGauge : QelScenelet, ILook
{
    private const int Life = 0;
    private const float RiseTime = 2;

    [Ui] private UIProgressbar hpBar_;

    private long heroId_;
    private StepTask? rising;
    private float goal;

    Box ILook.Look() => Place(Widget(out hpBar_).Inside());

    public static bool CheckDungeonType => Dungeon.instance.BattleDungeonType == DungeonType.Maze;

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (heroId < 1 || !CheckDungeonType)
        {
            DoEmpty();
            return;
        }
        SceneObject.SetActive(true);
        hpBar_.Value = Qel.Logics.Maze.instance.GetHeroStatus(heroId, Life);
    }

    public void DoEmpty() => SceneObject.SetActive(false);

    /// <summary>Heals by a share of the whole. Who has fallen stays down.</summary>
    public void AddValue(float value)
    {
        if (!SceneObject.ActiveInHierarchy || hpBar_.Value == 0) return;
        // A second healing adds to what the first is still going to reach.
        goal = MathF.Min((rising is { Done: false } ? goal : hpBar_.Value) + value, 1);
        Qel.Logics.Maze.instance.SetHeroStatus(heroId_, goal, Life);
        rising?.Stop();
        rising = StartTask(Rise(hpBar_.Value));
    }

    protected override void OnDisabled()
    {
        rising?.Stop();
        rising = null;
    }

    private IEnumerator Rise(float start)
    {
        for (float passed = 0; passed < RiseTime;)
        {
            passed += QelTime.DeltaTime;
            hpBar_.Value = Ease.Evaluate(EaseType.Linear, start, goal, MathF.Min(passed / RiseTime, 1));
            yield return null;
        }
        rising = null;
    }
}
