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

    [Ui] private List<SceneObject> more_;

    [Ui] private Transform lanes_;

    public const float Height = 44;

    /// <summary>The share of the width that a line usually has at least: its bonus needs it with the sign beside.</summary>
    private const float Least = 0.215f;

    public const float Apart = 10;

    Box ILook.Look()
    {
        var icons = Several(out icon_, LinesAsShown.Count, static (out icon, _) => Picture(out icon, "shield", 21));
        var values = Several(out statusValue_, LinesAsShown.Count, static (out value, _) => Label(out value).KeepSize());
        foreach (var value in statusValue_) (value.Wraps, value.KeepsLine) = (false, true);
        var more = Several(out more_, LinesAsShown.Count, static (out sign, _) =>
            Row(Picture("info", 20)).Center().On("neutral").Size(34).As(out sign));
        return Row([
                Line(GroundSlots.Spirit, "uBattleEntry_FormationGrid.spirit").Grow(uBattleEntry_FormationGrid.SpiritLane),
                .. LinesAsShown.Select((line, i) =>
                    Line(GroundSlots.PlaceOf(line), LineText(line), Row(icons[i], values[i]).Gap(3).Center().Height(21), more[i]).Grow()
                ),
            ])
            .Gap(Apart)
            .On("glass")
            .Height(Height)
            .As(out lanes_);

        // On the ground below its stones, in their colour.
        static Box Line(int place, Words name, Box? bonus = null, Box? more = null)
        {
            var words = Label(out QelText text, "name").Says(name).Tint(GroundSlots.LettersOf(place)).Center().KeepSize();
            text.Wraps = false;
            return Row(Column(words, bonus).Flush().Center().Hug(), more).Gap(10).Center().Pad(8, 1);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<KnightageFormationApplySkills>(OnKnightageFormationApplySkill);
        Listen<KnightageFormationSkillLevelUp>(OnKnightageFormationApplySkill);
    }

    /// <param name="tellsMore">A press tells where each bonus comes from.</param>
    public void Init(DungeonType dungeonType, bool tellsMore = true)
    {
        dungeonType_ = dungeonType;
        foreach (var sign in more_) sign.SetActive(tellsMore);
    }

    /// <param name="room">The share of the width that each line has at least.</param>
    /// <returns>The widths that they have really got.</returns>
    public float[] Share(float[] widths, float room = Least)
    {
        float least = widths.Sum() * room;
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
