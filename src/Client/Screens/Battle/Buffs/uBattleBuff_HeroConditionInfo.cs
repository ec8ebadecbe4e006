using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>One condition of a unit, and the time that it has left.</summary>
[Template("uis/kor/battle/battle_buff_heroconditioninfo")]
public class uBattleBuff_HeroConditionInfo : QelUIScenelet, ILook
{
    [Ui] private Image icon_;
    [Ui] private QelText textInfo_, timeText_;
    [Ui] private UIProgressbar progressBar_;

    private IActorSkillInfo? effect;
    private float durationTime_;

    public void Init(ZORBattleObject battleObject, IActorSkillInfo skillAffect)
    {
        var hit = skillAffect.SkillHitTable;
        (effect, durationTime_) = (skillAffect, hit.SkillDurationTime);
        bool harms = SkillTypeAffecter.IsNegativeType(hit.eSkillType) || hit.eBuffType is BuffType.DeBuff or BuffType.Debuff_RemoveImmune;
        progressBar_.SetProgressColor(harms ? HudLooks.Danger : HudLooks.Mana);
        icon_.Sprite = BattleSprites.GetBuffDebuffIcon(uBaseHPBar.FontOf(skillAffect));
        string name = hit.eSkillType is SkillType.StatusUp or SkillType.StatusDown
            ? Utill.GetOptionString(hit.eStatusType, AttackOf(battleObject.BattleType)) : Utill.GetSkillTypeString(hit.eSkillType);
        if (name.Length == 0 && SkillResultTable.GetData(hit.AddSkillResult1).StatsText is > 0 and var caption)
            name = caption.zorSystemString();
        textInfo_.text = skillAffect.SkillValue == 0 ? name : $"{name} {Utill.GetPlusValueString(hit, skillAffect.SkillValue)}";
        OnFrame();
    }

    Box ILook.Look() =>
        Row(
            Picture(out icon_, size: 30),
            Label(out textInfo_).Grow(),
            Gauge(out progressBar_).Width(70),
            Label(out timeText_).Right().Width(42)
        );

    protected override void OnFrame()
    {
        if (effect?.ConditionEntity is not { LifeTime: var left }) return;
        bool ends = durationTime_ > 0 && left < FSMachine.ConditionEntity.UnlimitTime;
        (progressBar_.Value, timeText_.text) = ends ? (MathF.Max(0, left) / durationTime_, $"{(int)left}s") : (1, "");
    }

    private static AttackType AttackOf(BattleType type) => type switch
    {
        BattleType.Defence or BattleType.Physical or BattleType.Shooter => AttackType.Attack,
        BattleType.Magic or BattleType.Support => AttackType.Magic,
        _ => AttackType.None,
    };
}
