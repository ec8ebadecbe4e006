using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>A unit that unfolds to one line for each of its conditions.</summary>
[Template("uis/kor/battle/battle_buff_hero_info_slot")]
public class uBattleBuff_HeroInfo : QelUIScenelet, ILook
{
    [Ui] private QelText heroName_, conditionCount_;
    [Ui] private Image face_, arrow_;
    [Ui] private Transform conditionsTrans_;

    private readonly List<uBattleBuff_HeroConditionInfo> lines = [];
    private HashSet<ZORBattleObject> unfolded = [];
    private ZORBattleObject? battleObject_;
    private bool hasChanged;

    /// <param name="unfoldedUnits">The units whose entries the player has opened; shared by all entries.</param>
    public void Init(ZORBattleObject battleObject, HashSet<ZORBattleObject> unfoldedUnits)
    {
        (battleObject_, unfolded) = (battleObject, unfoldedUnits);
        heroName_.SetLevelString(battleObject.GetName());
        face_.ShowPicture(HudPictures.Portrait(UnitSkinTable.GetData(battleObject.UnitTable!.Skin).Icon));
        SetConditions();
    }

    public void OnToggle()
    {
        if (battleObject_ != null && !unfolded.Remove(battleObject_)) unfolded.Add(battleObject_);
        SetConditions();
    }

    public void SetConditions()
    {
        hasChanged = false;
        if (battleObject_ == null) return;
        var unit = battleObject_;
        List<IActorSkillInfo> effects =
            unit.IsDead || unit.BattleActor == null
                ? []
                :
                [
                    .. unit.BattleActor.ConditionStatus.skillAffectList.Where(static effect =>
                        uBaseHPBar.FontOf(effect) != ImageFont.None && effect.ConditionEntity is { EnterCount: > 0, LifeTime: > 0 }
                    ),
                ];
        bool isOpen = unfolded.Contains(unit);
        (conditionCount_.text, arrow_.Sprite) = (effects.Count.ToString(), Theme.Icon(isOpen ? "up" : "down"));
        conditionsTrans_.SceneObject.SetActive(isOpen && effects.Count > 0);
        if (isOpen) BuffLists.Fill(lines, conditionsTrans_, effects, (line, effect) => line.Init(unit, effect));
    }

    Box ILook.Look() => Column(
        Strip(
                Picture(out face_, size: 36),
                Value(out heroName_).Grow(),
                Label(out conditionCount_).Tint(Theme.Gold),
                Picture(out arrow_, "down", 22)
            )
            .OnClick(OnToggle),
        Panel().Tight().As(out conditionsTrans_)).Tight();

    protected override void OnCreated() =>
        Listen<QelNotify.Battle.SkillAffectNotify>(message => hasChanged |= message.agent == battleObject_);

    // An effect that ends is announced while the unit still has it.
    protected override void OnLateFrame()
    {
        if (hasChanged) SetConditions();
    }
}
