using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using TabType = QelNotify.Lobby.GuildWarMemberDetailChangeTab.TabType;
using static Kit;

/// <summary>What the heroes of a defence wear and can do.</summary>
[Template("uis/kor/lobby/lobby_guildwarmemberdetailpopup"), Window(eUIType.lobby_guildwarMemberInfoPopup)]
public partial class uGuildWar_MemberDetailPopup : WarPopup, ILook
{
    [Ui] private List<Toggle> toggleList;
    [Ui] private uGuildWar_MemberDetailList list;

    Box ILook.Look() =>
        Popup(
            WarLooks.Students,
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Tabs(out toggleList, OnClick_ChangeTab, ["gear", "skills", "potential"]),
            Widget(out list).Grow()
        );

    public void Init(List<GuildWarPartyInfo> info)
    {
        toggleList.ShowFirst();
        list.Init(info);
        // Two of them stand below the title.
        var heroes = WarLooks.Fighters(info.FirstOrDefault()?.HeroProfiles);
        PopupScene.Show(this, null, Posing(0), Posing(1));

        string? Posing(int place) =>
            heroes.ElementAtOrDefault(place) is { } hero ? PopupScene.Of(UnitTable.GetData(hero.Unit).Skin, "proud") : null;
    }

    public void OnClick_ChangeTab(int idx) => GuildWarMemberDetailChangeTab.ChangeTab_ByIdx(idx);
}

public class uGuildWar_MemberDetailList : WarList<uGuildWar_memberDetailSlot, HeroProfile>
{
    private TabType type;

    public void Init(List<GuildWarPartyInfo> info)
    {
        if (info.Count == 0) QelDebug.LogError("[[uGuildWar_MemberDetailList]] Info List is Zero");
        type = TabType.Equip;
        Show(WarLooks.Fighters(info.FirstOrDefault()?.HeroProfiles));
    }

    protected override void OnEnabled() => Listen<GuildWarMemberDetailChangeTab>(OnNotifyChangeTab);

    protected override void OnDisabled() => ListenNoMore();

    protected override void Fill(uGuildWar_memberDetailSlot slot, HeroProfile row, int index) => slot.Init(row, type);

    private void OnNotifyChangeTab(GuildWarMemberDetailChangeTab message)
    {
        type = message.type_;
        if (scroll_.IsReady) scroll_.Refresh();
    }
}

[Template("uis/kor/lobby/guildwar_memberdetailslot")]
public class uGuildWar_memberDetailSlot : QelUIScenelet, ILook
{
    private const int Pieces = 6, Skills = 5, Potentials = 6;

    [Ui] private Transform portrait_;
    [Ui] private QelText name_;
    [Ui] private List<SceneObject> gridList;
    [Ui] private Transform[] equipTransform;
    [Ui] private uGuildWar_SkillSlot[] listSkill_, listPotential_;

    Box ILook.Look() =>
        Parchment.Line([
                Card(out portrait_, 104),
                Heading(out name_).Grow(),
                .. Several(
                    out gridList,
                    3,
                    (out grid, tab) =>
                        Row(
                                (TabType)tab switch
                                {
                                    TabType.Equip => Several(out equipTransform, Pieces, static (out place, _) => Card(out place, 92)),
                                    TabType.Skill => Several(out listSkill_, Skills),
                                    _ => Several(out listPotential_, Potentials),
                                }
                            )
                            .Hug()
                            .As(out grid)
                ),
            ])
            .Height(124);

    public void Init(HeroProfile showHero, TabType type)
    {
        uItemCardFunc.InitHero(DuelCards.In(portrait_), showHero);
        name_.SetLevelString(UnitTable.GetData(showHero.Unit).Name);
        foreach (var (i, grid) in gridList.Index()) grid.SetActive(i == (int)type);
        if (type == TabType.Equip) ShowGear(showHero);
        else if (type == TabType.Skill) ShowSkills(UnitTable.GetData(showHero.Unit), showHero.Skills ?? new());
        else
            foreach (var (i, slot) in listPotential_.Index())
            {
                if (showHero.Skills?.Potentiality?.ElementAtOrDefault(i) is { Id: > 0 } potential) slot.Init(potential);
                else slot.Empty();
            }
    }

    private void ShowGear(HeroProfile hero)
    {
        foreach (var (i, place) in equipTransform.Index())
        {
            var piece = new Qel.Objects.EquipItem();
            if (place.ShowIf(hero.Gears?.ElementAtOrDefault(i) is { } worn && piece.SetEquipItem(worn, hero.HeroId)))
                uItemCardFunc.InitEquipItem(DuelCards.In(place), piece);
        }
    }

    private void ShowSkills(UnitTable unit, Skills own)
    {
        (int Design, Qel.Shared.Skill? Learnt)[] skills =
        [
            (unit.UltimateSkill, own.Ultimate),
            (unit.ActSkill, own.Active),
            (unit.ActSkill2, own.Active2),
            (unit.RankSkill, own.Rank),
            (unit.LinePassive, own.Line),
        ];
        foreach (var (slot, (design, learnt)) in listSkill_.Zip(skills))
        {
            if (learnt is { Id: > 0 }) slot.Init(learnt);
            else slot.NotLearnEmpty(SkillTable.table_.FindData(design));
        }
    }
}

[Template("uis/kor/lobby/guildwar_skillslot")]
public class uGuildWar_SkillSlot : QelUIScenelet, ILook
{
    [Ui] private Image imgIcon_;
    [Ui] private QelText lv_;
    [Ui] private SceneObject lockIcon;

    Box ILook.Look() =>
        Column(
                new Box("skill").Size(84).On("inset").Over(Picture(out imgIcon_, "skill", 80)).Over(Picture("lock", 30).As(out lockIcon)),
                Label(out lv_).Center().Height(20).InLightTheme()
            )
            .Tight()
            .Width(112);

    public void Init(Qel.Shared.Skill skill) => Show(SkillTable.table_.FindData(skill.Id), skill.Level);

    public void Empty() => Show(null, null);

    public void NotLearnEmpty(SkillTable? skillTable) => Show(skillTable, null);

    private void Show(SkillTable? skill, int? level)
    {
        if (imgIcon_.ShowIf(skill is not null)) QelIcon?.GetIcon(skill!.SkillIconFolder, skill.Picture(), imgIcon_);
        imgIcon_.Color = level is null ? Theme.Muted : Color.White;
        lv_.text = level is { } learnt ? DuelTexts.Level(learnt) : "";
        lockIcon.SetActive(level is null);
    }
}
