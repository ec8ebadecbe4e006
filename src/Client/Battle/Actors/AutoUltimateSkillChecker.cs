using QelNotify.Battle;

namespace BattleSystem;

/// <summary>A hero who fights by himself joins a running chain with his ultimate skill as soon as he can.</summary>
public class AutoUltimateSkillChecker : IFixedTimeScaleCheckLogic
{
    public bool Check(BattleActor battleActor) =>
        BattleGame.Instance != null
        && BattleGame.Instance.BattleInfo.IsPlayChainSkills()
        && battleActor.SkillManager.QueryUltimateSkill() != null;

    public void Do(BattleActor battleActor)
    {
        var click = ClickUltimateSkill.TempInstance;
        (click.heroId, click.isManualControl) = (battleActor.Agent.HeroId, false);
        click.BroadCast();
    }
}
