using System.Collections;
using BattleSystem;
using Host;
using Qel.Shared;

/// <summary>Readies a hero's ultimate skill.</summary>
public class SkillTest : Component
{
    private ZORBattleObject? ownerBattleObject_;

    public void Init(ZORBattleObject unit) => ownerBattleObject_ = unit;

    public void ExcuteBusterMode()
    {
        if (ownerBattleObject_ is BattleHero hero) hero.UpdateSkillPoint(Qel.Consts.SkillConst.MaxSP);
    }

    /// <summary>Readies all heroes when the fight begins: a short stage is over before their first ultimate skill would be due.</summary>
    public class ForTheParty : Component
    {
        protected override IEnumerator OnStartTask()
        {
            while (BattleGame.Instance is not StageBattleGame { IsBattleProcessAction: true }) yield return null;
            foreach (var hero in SceneObject.FindAll<BattleHero>())
            {
                var tester = hero.SceneObject.AddComponent<SkillTest>();
                tester.Init(hero);
                tester.ExcuteBusterMode();
                hero.SkillManager.UltimateSkill?.SetReady();
            }
        }
    }
}
