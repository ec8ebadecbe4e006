/*
 * Helpers for trying things out on a battle object found on the same scene object.
 * BattleEffectTester hands its own PlayBattleText to each row it adds; called with a row, that
 * method fills a caption and queues it on the unit's status.
 */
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
        // Nothing happens before OnStart or on an object without a ZORBattleObject.
        if (battleObject_ == null) return;
        var caption = BattleSkillDescManager.EnchantDescInfo.Pop();
        (caption.targetObject, caption.enchantDescIndex, caption.statsUpDown) = (battleObject_, row.StatsText, row.StatsUpDown);
        (caption.bonePos, caption.aniClipName) = ((EffectBone)row.eStatusTextBone, row.StatusTextAniClip);
        caption.conditionMarkType = (SkillType)row.ConditionMarkType;
        // From here the caption belongs to the queue.
        battleObject_.BattleStatus.EnchantDescInfos.Enqueue(caption);
    }
}

public class BattleObjectTimeScaleTester : Component
{
    public ZORBattleObject? ownerObject;

    protected override void OnStart() => ownerObject = GetComponent<ZORBattleObject>();
}
