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

    public const float Height = 52;

    Box ILook.Look()
    {
        var icons = Several(out icon_, LinesAsShown.Count, static (out icon, _) => Picture(out icon, "shield", 25));
        var values = Several(out statusValue_, LinesAsShown.Count, static (out value, _) => Value(out value).Sized(19f).Edged());
        return Row([
                Plate(GroundSlots.Spirit, "uBattleEntry_FormationGrid.spirit", null).Grow(uBattleEntry_FormationGrid.SpiritLane),
                .. LinesAsShown.Select((line, i) =>
                    Plate(
                            GroundSlots.PlaceOf(line),
                            LineText(line),
                            Row(icons[i], values[i], Row(Picture("info", 15)).Center().On("neutral").Size(24)).Gap(2).Center().Height(25)
                        )
                        .Grow()
                ),
            ])
            .Tight()
            .Height(Height)
            .As(out lanes_);

        // In the colour of the stones above it.
        static Box Plate(int place, Words name, Box? bonus)
        {
            var plate = Column(Heading(name).Sized(20f).Center().Tint(Theme.Cream).Edged().Height(22), bonus)
                .Flush()
                .Center()
                .On("dyed")
                .Pad(4, 2);
            plate.As(out Image ground).Aligned(Alignment.MiddleCenter);
            (ground.Color, ground.RaycastTarget) = (GroundSlots.PlateOf(place), false);
            return plate;
        }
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
