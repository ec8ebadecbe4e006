/*
 * Components that hang on a battle unit and drive it by hand. BattleEffectTester and
 * BattleObjectTimeScaleTester look up their ZORBattleObject in OnStart, while SkillTest is handed
 * its unit through Init. ForTheParty waits for a stage battle to run, then gives the heroes a
 * SkillTest and fires it.
 */
using System.Collections;
using BattleSystem;
using Host;
using Qel.Shared;

/// <summary>Shows status captions on the unit that carries it.</summary>
public class BattleEffectTester : Component
{
    public readonly List<TestSkillResultTable> testSkillResultTable_ = [];

    private ZORBattleObject? battleObject_;

    protected override void OnStart() => battleObject_ = GetComponent<ZORBattleObject>();

    public void ADDTESTER() => testSkillResultTable_.Add(new(PlayBattleText));

    public void PlayBattleText(TestSkillResultTable row)
    {
        // Before OnStart has run, or on an object without a ZORBattleObject, a row plays nothing.
        if (battleObject_ == null) return;
        var caption = BattleSkillDescManager.EnchantDescInfo.Pop();
        (caption.targetObject, caption.enchantDescIndex, caption.statsUpDown) = (battleObject_, row.StatsText, row.StatsUpDown);
        (caption.bonePos, caption.aniClipName) = ((EffectBone)row.eStatusTextBone, row.StatusTextAniClip);
        caption.conditionMarkType = (SkillType)row.ConditionMarkType;
        battleObject_.BattleStatus.EnchantDescInfos.Enqueue(caption);
    }
}

public class BattleObjectTimeScaleTester : Component
{
    public ZORBattleObject? ownerObject;

    protected override void OnStart() => ownerObject = GetComponent<ZORBattleObject>();
}

/// <summary>Readies a hero's ultimate skill.</summary>
public class SkillTest : Component
{
    private ZORBattleObject? ownerBattleObject_;

    public void Init(ZORBattleObject unit) => ownerBattleObject_ = unit;

    public void ExcuteBusterMode()
    {
        // The pattern also fails on null, so without Init, or on a unit that is no hero, nothing
        // happens.
        if (ownerBattleObject_ is BattleHero hero) hero.UpdateSkillPoint(Qel.Consts.SkillConst.MaxSP);
    }

    /// <summary>Readies all heroes when the fight begins: a short stage is over before their first ultimate skill would be due.</summary>
    public class ForTheParty : Component
    {
        protected override IEnumerator OnStartTask()
        {
            while (BattleGame.Instance is not StageBattleGame { IsBattleProcessAction: true }) yield return null;
            // The search runs once, so a hero who joins later isn't readied.
            foreach (var hero in SceneObject.FindAll<BattleHero>())
            {
                var tester = hero.SceneObject.AddComponent<SkillTest>();
                // Init must come first, because ExcuteBusterMode does nothing without an owner.
                tester.Init(hero);
                tester.ExcuteBusterMode();
                hero.SkillManager.UltimateSkill?.SetReady();
            }
        }
    }
}
