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

    public const float Height = 32;

    /// <summary>The share of the width that a line has at least, so that all of it stands side by side.</summary>
    private const float Least = 0.215f;

    private const float LineHeight = 4;

    Box ILook.Look()
    {
        var icons = Several(out icon_, LinesAsShown.Count, static (out icon, _) => Picture(out icon, "shield", 21));
        var values = Several(out statusValue_, LinesAsShown.Count, static (out value, _) => Label(out value));
        return Row([
                Line(GroundSlots.Spirit, "uBattleEntry_FormationGrid.spirit").Grow(uBattleEntry_FormationGrid.SpiritLane),
                .. LinesAsShown.Select((line, i) =>
                    Line(GroundSlots.PlaceOf(line), LineText(line), icons[i], values[i], Space(), Info()).Grow()
                ),
            ])
            .Gap(8)
            .Height(Height)
            .As(out lanes_);

        static Box Info() => Row(Picture("info", 13)).Center().On("neutral").Size(21);

        // A thin line in the colour of the stones above it.
        static Box Line(int place, Words name, params Box[] bonus)
        {
            var colour = GroundSlots.LettersOf(place);
            var words = Label(out QelText text, "name").Says(name).Tint(colour).Alike();
            text.Wraps = false;
            var line = new Box("line").Height(LineHeight).On("gauge-fill").Tint(colour);
            var row = Row([words, .. bonus]).Gap(3).Height(Height - LineHeight);
            return Column(bonus.Length == 0 ? row.Center() : row, line).Flush();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<KnightageFormationApplySkills>(OnKnightageFormationApplySkill);
        Listen<KnightageFormationSkillLevelUp>(OnKnightageFormationApplySkill);
    }

    public void Init(DungeonType dungeonType) => dungeonType_ = dungeonType;

    /// <returns>The widths that they have really got.</returns>
    public float[] Share(float[] widths)
    {
        float least = widths.Sum() * Least;
        float[] fitting = [widths[0], .. widths.Skip(1).Select(width => MathF.Max(width, least))];
        uBattleEntry_FormationGrid.Share(lanes_, fitting);
        return fitting;
    }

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
