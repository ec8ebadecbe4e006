using Host;
using static Kit;
using Tooltip = uTooltipPopup.eTooltipContentsType;

/// <summary>A skill of a boss, which explains itself when it is pressed.</summary>
[Template("uis/kor/lobby/raid_bossskillslot")]
public partial class uRaid_BossSkillSlot : QelUIScenelet, ILook
{
    [Ui] protected Image icon_;

    private UnitTable unitTable_ = new();
    private SkillTable skillTable_ = new();

    Box ILook.Look() => Sign();

    /// <summary>As many of his skills as there are slots; the other slots are hidden.</summary>
    public static void SetBossSkills(List<uRaid_BossSkillSlot> slots, RaidBoss boss)
    {
        var skills = boss.Skills;
        foreach (var (place, slot) in slots.Index())
        {
            slot.SceneObject.SetActive(place < skills.Count);
            if (place < skills.Count) slot.Init(boss.Unit, skills[place]);
        }
    }

    public virtual void Init(UnitTable unitTable, int skillIndex)
    {
        (unitTable_, skillTable_) = (unitTable, SkillTable.GetData(skillIndex));
        QelIcon?.At(skillTable_.SkillIconFolder).Get(skillTable_.Picture(), icon_);
    }

    public void OnSkillTooltip() =>
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(Tooltip.SkillInfo, unitTable_, skillTable_, true), false);

    protected Box Sign() => Row(Picture(out icon_, size: 54)).On("card").Center().Size(62).OnClick(OnSkillTooltip);
}

/// <summary>A boss's skill with its name, where there is room for it.</summary>
public class NamedBossSkill : uRaid_BossSkillSlot, ILook
{
    [Ui] private QelText name_;

    Box ILook.Look() => Row(Sign(), Label(out name_).Grow()).Grow();

    public override void Init(UnitTable unitTable, int skillIndex)
    {
        base.Init(unitTable, skillIndex);
        name_.text = SkillTable.GetData(skillIndex).SkillName.zorLevelString();
    }
}

/// <summary>What a party must be ready for, and what it may bring home.</summary>
public class BossPreview : Component, ILook
{
    private const int MostSkills = 4;
    private const float Names = 74, FirstLine = 64;

    [Ui] private List<uRaid_BossSkillSlot> skillSlots_;
    [Ui] private DropCards drops_;

    Box ILook.Look() => Column(
        Row([Note("uRaid_BossInfo_Raid.skills").Width(Names), .. Several(out skillSlots_, MostSkills), Space()]),
        Row(Row(Note("StagePanel.drops")).Width(Names).Height(FirstLine), Widget(out drops_).Grow()).Top());

    public void Show(RaidBoss boss)
    {
        uRaid_BossSkillSlot.SetBossSkills(skillSlots_, boss);
        drops_.Show(boss.Dungeon, line: DropCards.InOneLine);
    }
}

/// <summary>A boss who stands at the foot of his place, as large as it lets him be.</summary>
public class BossFigure : QelUIScenelet, ILook
{
    /// <summary>The picture is wider than its place: the boss may reach a little over the sides.</summary>
    private const float Size = 400, Width = 300, Foot = -22;

    [Ui] private Image picture_;

    Box ILook.Look()
    {
        var body = Place(Picture(out picture_).At(Alignment.LowerCenter, 0, Foot, Size, Size)).At(Alignment.LowerCenter, 0, 0, Width, Size);
        var place = Place(body).As(out FitsInside fits);
        fits.HoldStanding(body.Element);
        return place;
    }

    /// <param name="larger">Where he may stand before what lies above and beside him.</param>
    public void Show(RaidBoss boss, string picture, float larger = 1)
    {
        QelIcon?.GetIcon(boss.Dungeon.IconFolder, picture, picture_);
        picture_.Transform.LocalScale = new(larger, larger, 1);
        // The boss's feet stay where they are.
        picture_.Rect.Hold(Alignment.LowerCenter, 0, Foot + Size * 0.5f * (larger - 1), Size, Size);
    }
}

/// <summary>A boss's class, and his kinds of damage and armour with their tooltips.</summary>
public class BossMarks : Component, ILook
{
    [Ui] private Image heroTypeIcon_, heroDamageType_, heroArmorType_;

    private UnitTable? unitTable_;

    Box ILook.Look() =>
        Row(
                Mark("class", Row(Picture(out heroTypeIcon_, size: 36)).On("card").Center().Size(46)),
                Mark("damage", Row(Picture(out heroDamageType_, size: 34)).On("card").Center().Size(46).OnClick(OnClickHeroDamageType)),
                Mark("armour", Row(Picture(out heroArmorType_, size: 34)).On("card").Center().Size(46).OnClick(OnClickHeroArmorType))
            )
            .Tight()
            .Hug();

    public void Show(UnitTable boss)
    {
        unitTable_ = boss;
        heroTypeIcon_.Sprite = CommonSprites.GetCardBattleType(boss.eBattleType);
        heroDamageType_.Sprite = CommonSprites.GetHeroDamageType(boss.eDamageType);
        heroArmorType_.Sprite = CommonSprites.GetHeroArmorType(boss.eArmorType);
    }

    public void OnClickHeroDamageType() => Explain(isHeroDamageType: true);

    public void OnClickHeroArmorType() => Explain(isHeroDamageType: false);

    private static Box Mark(Words name, Box mark) => Column(Note(name).Center(), Row(mark).Center()).Flush().Width(62);

    private void Explain(bool isHeroDamageType)
    {
        if (unitTable_ is not null)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(Tooltip.HeroDamageArmorTypeInfo, unitTable_, isHeroDamageType), false);
    }
}
