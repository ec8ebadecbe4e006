using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>What the applied skill of each line adds. That belongs to the player, not to a party.</summary>
public partial class uBattleEntry_FormationStatus : PartyWidget, ILook
{
    // In the order in which the lines are shown.
    [Ui] private List<Image> icon_;
    [Ui] private List<QelText> statusValue_;

    [Ui] private Transform lanes_;

    public const float Height = 30;

    Box ILook.Look()
    {
        var icons = Several(out icon_, LinesAsShown.Count, static (out icon, _) => Picture(out icon, "shield", 25));
        var values = Several(out statusValue_, LinesAsShown.Count, static (out value, _) => Value(out value).Sized(19f));
        return Row([Space().Grow(uBattleEntry_FormationGrid.SpiritLane), .. LinesAsShown.Select((_, i) => Bonus(icons[i], values[i]))])
            .Tight()
            .Height(Height)
            .As(out lanes_);

        static Box Bonus(Box icon, Box value) =>
            Row(icon, value, Row(Picture("info", 15)).Center().On("neutral").Size(24)).Gap(2).Center().Grow();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<KnightageFormationApplySkills>(OnKnightageFormationApplySkill);
        Listen<KnightageFormationSkillLevelUp>(OnKnightageFormationApplySkill);
    }

    public void Init(DungeonType dungeonType) => dungeonType_ = dungeonType;

    public void Share(float[] widths) => uBattleEntry_FormationGrid.Share(lanes_, widths);

    public void RefreshStatus(int presetIndex)
    {
        presetIndex_ = presetIndex;
        Redraw();
    }

    private void OnKnightageFormationApplySkill(object message) => Redraw();

    protected override void Redraw()
    {
        if (PartyOrError() is null) return;
        foreach (var (i, line) in LinesAsShown.Index()) ShowBonus(line, icon_[i], statusValue_[i]);
    }

    internal static void ShowBonus(BattleArrayLine line, Image icon, QelText value)
    {
        var (hit, skills) = (SkillHelper.GetFormationSkillHitTable(line), Qel.Logics.BattleArray.instance);
        int level = skills.GetBattleArraySkillLevel(skills.GetApplySkillIndex(line));
        icon.SceneObject.SetActive(hit is not null);
        if (hit is not null) icon.Sprite = CommonSprites.GetFormationSkillImage(line, hit.eStatusType);
        value.text = hit is null ? "+0" : level < 1 ? "" : LineBonus.ValueText(hit, level);
    }
}
