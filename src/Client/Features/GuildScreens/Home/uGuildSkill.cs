using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using GuildSkill = Qel.Objects.Guild.Skill;

/// <summary>The guild's four skills, and the chosen one in detail.</summary>
[Template("uis/kor/lobby/guild_skill")]
public partial class uGuildSkill : uFrameBase, ILook
{
    [Ui] private uGuildSkillList skillList_;
    [Ui] private uGuildSkillInfo skillInfo_;

    private const float Width = 1232;

    // On a wide screen they stay together.
    Box ILook.Look() =>
        Row(Column(Widget(out skillList_).Grow(), Widget(out skillInfo_).Height(126)).Width(Width)).Center().BelowTabs(Width);

    public override void Show()
    {
        base.Show();
        skillInfo_.Show();
        skillList_.Show();
    }

    public override void Hide()
    {
        skillInfo_.Hide();
        skillList_.Hide();
        base.Hide();
    }
}

public class uGuildSkillList : uGuildListBase<uGuildSkillListSlot, GuildSkill>, ILook
{
    [Ui] private ToggleGroup toggleGroup_;
    private GuildSkill? chosen;

    public List<GuildSkill> SkillList => Entries;

    Box ILook.Look() => Column(Lines().WithoutTray()).As(out toggleGroup_);

    public override void Show()
    {
        base.Show();
        chosen = Guild.instance.Skills.FirstOrDefault();
        List(Guild.instance.Skills);
        GuildEvent.OnSkillSelect(chosen);
    }

    protected override void Fill(uGuildSkillListSlot slot, GuildSkill skill, int index)
    {
        slot.Toggle.Group = toggleGroup_;
        slot.Init(skill);
        if (skill == chosen) slot.Toggle.SetSilently(true);
    }
}

/// <summary>A skill as a thing in the guild's hall. One that has been raised lies in light, with a member beside it.</summary>
[Template("uis/kor/lobby/guildskilllistslot")]
public class uGuildSkillListSlot : QelUIScenelet, ILook
{
    private const int needLevelFormatIndex_ = 4281;
    private const float CardWidth = 294, CardHeight = 404, FootHeight = 74, Floor = 104, ThingSize = 262, Tall = 280;

    /// <summary>What the four are named after, by the order of their skills.</summary>
    private static readonly string[] things = ["banner", "table", "wall", "song"];

    [Ui] private QelText skillName_, skillDesc_;
    [Ui] private Image skillIcon_, lock_, thing_, keeper_;
    [Ui] private SceneObject light_;
    [Ui] private Toggle toggle_;
    private GuildSkill? skill_;

    public Toggle Toggle => toggle_;

    Box ILook.Look()
    {
        var foot = Row(Picture(out skillIcon_, size: 56), Column(Value(out skillName_), Note(out skillDesc_)).Flush().Left().Grow(),
            Picture(out lock_, "lock", 28)).Gap(8).On("card").Pad(10, 6);
        var card = Place(
            Radiance.At(0, 30, 390).As(out light_),
            ShopLooks.Shadow().At(Alignment.LowerCenter, -70, Floor - 6, 150, 40),
            Picture(out keeper_).At(Alignment.LowerCenter, -78, Floor, Tall * 352 / 512, Tall),
            ShopLooks.Shadow().At(Alignment.LowerCenter, 34, Floor - 22, 240, 56),
            Picture(out thing_).At(Alignment.LowerCenter, 34, Floor - 16, ThingSize, ThingSize),
            foot.AtFoot(FootHeight, 4, 4),
            new Box("chosen").On("selected").As(out Image mark).AtFoot(FootHeight + 8, 0, 0)
        ).Width(CardWidth).Height(CardHeight).As(out Image ground).As(out toggle_).OnChange(OnSelectedSlot);
        (ground.Color, ground.RaycastTarget, mark.RaycastTarget) = (Color.Clear, true, false);
        (toggle_.TargetGraphic, toggle_.Mark) = (ground, mark);
        return card;
    }

    public void Init(GuildSkill skill)
    {
        var row = SkillTable.GetData((skill_ = skill).ID);
        string level = string.Format(Theme.Muted.ToHtmlStringFormat(), GuildWords.Level(skill.Level));
        skillName_.text = row.SkillName.zorLevelString() + (skill.IsLock ? "" : $" ({level})");
        skillDesc_.text = skill.IsLock ? string.Format(needLevelFormatIndex_.zorSystemString(), skill.UnlockLevel)
            : skill.Level > 0 ? Utill.GetSkillDesc(row.SkillHit01, skill.Level, 1)
            : $"{GuildWords.Level(1)}: {Utill.GetSkillDesc(row.SkillHit01, 1, 1)}";
        QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), skillIcon_);
        skillIcon_.ShowClosed(skill.IsLock);
        lock_.SceneObject.SetActive(skill.IsLock);
        ShowThing(skill);
    }

    private void ShowThing(GuildSkill skill)
    {
        int place = Math.Max(0, Guild.instance.Skills.IndexOf(skill)) % things.Length;
        Looks.Show(thing_, PictureKinds.Thing.Of("guild" + things[place]));
        thing_.ShowClosed(skill.IsLock);
        light_.SetActive(skill is { IsLock: false, Level: > 0 });
        var members = Guild.instance.MyGuildRecord?.UserList ?? [];
        var keeper = members
            .OrderByDescending(static one => one.BattlePoint)
            .Select(static one => one.Image)
            .Distinct()
            .ElementAtOrDefault(place);
        if (keeper_.ShowIf(!skill.IsLock && UnitSkinTable.table_.FindData(keeper) is not null))
            Looks.Show(keeper_, PictureKinds.Standing.Of(keeper));
    }

    public void OnSelectedSlot(bool isOn)
    {
        if (isOn) GuildEvent.OnSkillSelect(skill_);
    }

    protected override void OnEnabled() => Listen<GuildEvent>(OnGuildEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnGuildEvent(GuildEvent message)
    {
        if (message is { eventType: GuildEvent.EventType.SkillLevelUp, param: GuildSkill raised } && raised.ID == skill_?.ID) Init(raised);
    }
}

public class uGuildSkillInfo : uFrameBase, ILook
{
    private const int TooPoor = 4282;

    [Ui] private QelText skillName_, skillDesc_, skillLevel_, nextSkillDesc_, nextSkillLevel_, price_, guildGold_;
    [Ui] private SceneObject viewFrame_, masterOnly_, askMaster_, nextSkill_, disableSkillUpBtnObj_, emptyTextObj_;
    [Ui] private ToggleBG toggleMaxLevel_;
    [Ui] private Image guildGoldIcon_, stockIcon_, skillIcon_;
    private bool possibleLevelUp_;
    private GuildSkill? skill_;

    Box ILook.Look() => Row(
        Picture(out skillIcon_, size: 86),
        Column(
                Heading(out skillName_),
                Row(Note("uGuild.gold"), Picture(out stockIcon_, size: 24), Value(out guildGold_)).On("pill").Pad(12, 4).Tight().Hug()
            )
            .Left()
            .Width(280),
        Layers(
            Row(
                    Strip(
                            Column(Note(out skillLevel_), Value(out skillDesc_)).Flush().Center().Grow(),
                            Row(
                                Picture("next", 30),
                                Column(Note(out nextSkillLevel_), Value(out nextSkillDesc_).Tint(QelColor.UpDeltaColor))
                                    .Flush()
                                    .Center()
                                    .Grow()
                            ).As(out nextSkill_)
                        )
                        .Height(84)
                        .Grow(),
                    Either(
                            out toggleMaxLevel_,
                            Paragraph("highest").Center(),
                            Layers(
                                Buttons(
                                    Button(OnLevelUpGuildSkill)
                                        .WithPrice(out price_, out guildGoldIcon_)
                                        .Main()
                                        .Veiled(out disableSkillUpBtnObj_)
                                )
                                .As(out masterOnly_),
                                Paragraph("masterRaises").Center().As(out askMaster_)
                            )
                        )
                        .Width(300)
                )
                .As(out viewFrame_),
            Note("locked").Sized(Letters.Large).Center().As(out emptyTextObj_)
        ).Grow()).Gap(16).On("window").Pad(24, 16);

    public override void Show()
    {
        viewFrame_.SetActive(false);
        emptyTextObj_.SetActive(true);
        Listen<GuildEvent>(OnGuildEvent);
        base.Show();
    }

    public override void Hide()
    {
        ListenNoMore();
        base.Hide();
    }

    public void Init(GuildSkill? skill)
    {
        if (Guild.instance.MyGuildRecord is not { } guild) return;
        guildGold_.text = Utill.GetNumericString(guild.GuildGold);
        QelIcon.ShowItem(ItemCode.GuildGold, stockIcon_);
        if (skill is null) return;
        skill_ = skill;
        var row = SkillTable.GetData(skill.ID);
        skillName_.SetLevelString(row.SkillName);
        QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), skillIcon_);
        skillIcon_.ShowClosed(skill.IsLock);
        viewFrame_.SetActive(!skill.IsLock);
        emptyTextObj_.SetActive(skill.IsLock);
        if (skill.IsLock) return;

        skillLevel_.text = GuildWords.Level(skill.Level);
        if (skill.Level > 0) skillDesc_.text = Utill.GetSkillDesc(row.SkillHit01, skill.Level, 1);
        else skillDesc_.Caption = $"{nameof(uGuildSkillInfo)}.noEffect";
        nextSkillLevel_.text = GuildWords.Level(skill.Level + 1);
        nextSkillDesc_.text = Utill.GetSkillDesc(row.SkillHit01, skill.Level + 1, 1);
        bool hasNext = skill.Level < guild.Level;
        nextSkill_.SetActive(hasNext);
        toggleMaxLevel_.OnToggle(!hasNext);
        masterOnly_.SetActive(hasNext && Guild.instance.IsGuildMaster);
        askMaster_.SetActive(!masterOnly_.ActiveSelf);
        if (Qel.Helpers.HeroHelper.GetUnitGrowthTable(GrowthType.GuildSkill, BattleType.None, skill.Level) is not { } cost) return;
        QelIcon.ShowItem(cost.ItemIndex1, guildGoldIcon_);
        (price_.text, possibleLevelUp_) = (Utill.GetNumericString(cost.ItemCount1), guild.GuildGold >= cost.ItemCount1);
        disableSkillUpBtnObj_.SetActive(!possibleLevelUp_);
    }

    public void OnLevelUpGuildSkill()
    {
        if (possibleLevelUp_) Guild.instance.RequestGuildSkillLevelUp(skill_!.ID, skill_.Level + 1, null);
        else Dialog.Note(TooPoor);
    }

    private void OnGuildEvent(GuildEvent message)
    {
        if (message.eventType is GuildEvent.EventType.SkillSelect or GuildEvent.EventType.SkillLevelUp) Init(message.param as GuildSkill);
    }
}
