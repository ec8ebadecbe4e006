using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>The battle power of the chosen preset and the name of its mastery.</summary>
public partial class uBattleEntry_PartyStatus : PartyWidget, ILook
{
    private const int LineSkillChangedText = 1341;

    [Ui] private QelText partyBattlePoint_, masteryName_;
    [Ui] private SceneObject power_, mastery_;
    private int battlePoint_;

    Box ILook.Look() => Row(
        Row(Picture("sword", 32), Label("power").Edged(), Heading(out partyBattlePoint_).Sized(27f).Edged()).Gap(8).Hug().As(out power_),
        Row(Picture("book", 30), Label("mastery").Edged(), Value(out masteryName_).Edged()).Gap(8).Hug().As(out mastery_))
        .Gap(34)
        .Height(42);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<KnightageFormationApplySkills>(OnKnightageFormationApplySkill);
        Listen<KnightageFormationSkillLevelUp>(_ => ShowChange());
    }

    public void Init(DungeonType dungeonType) => dungeonType_ = dungeonType;

    /// <summary>Not where the power is already shown beside what the battle asks for.</summary>
    public void ShowPower(bool isShown) => power_.SetActive(isShown);

    public void RefreshStatus(int presetIndex)
    {
        presetIndex_ = presetIndex;
        Redraw();
    }

    protected override void Redraw()
    {
        SetBattlePoint();
        SetMasteryName();
    }

    public void SetBattlePoint()
    {
        if (PartyOrError() is not { } party) return;
        battlePoint_ = (int)party.BattlePoint;
        partyBattlePoint_.text = Utill.GetNumericString(battlePoint_);
    }

    public void SetMasteryName()
    {
        var preset = Qel.Logics.Mastery.instance.GetSelectMasteryInfo(Party?.MasteryPreset ?? 0);
        mastery_.SetActive(preset is not null);
        masteryName_.text = Qel.Logics.Mastery.instance.GetPresetName(Party?.MasteryPreset ?? 0).AsPlain();
    }

    protected override void OnBattleEntry(BattleEntry message)
    {
        if (IsChange(message) || message.Notify == BattleEntry.eNotify.ChangeCharacteristic) ShowChange();
        else base.OnBattleEntry(message);
    }

    private void OnKnightageFormationApplySkill(KnightageFormationApplySkills message)
    {
        if (!ShowChange()) Dialog.Note(LineSkillChangedText);
    }

    private bool ShowChange()
    {
        int before = battlePoint_;
        Redraw();
        uHeroBattlePowerChangePopup.ShowChangePopup(before, battlePoint_);
        return before != battlePoint_;
    }
}
