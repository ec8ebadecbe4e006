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

    Box ILook.Look() => Row(Widget(out skillList_).Grow(), Widget(out skillInfo_).Grow()).BelowTabs();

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

    Box ILook.Look() => Column(Lines()).As(out toggleGroup_);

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

[Template("uis/kor/lobby/guildskilllistslot")]
public class uGuildSkillListSlot : QelUIScenelet, ILook
{
    private const int needLevelFormatIndex_ = 4281;

    [Ui] private QelText skillName_, skillDesc_;
    [Ui] private Image skillIcon_, lock_;
    [Ui] private Toggle toggle_;
    private GuildSkill? skill_;

    public Toggle Toggle => toggle_;

    Box ILook.Look() =>
        Strip(
                Picture(out skillIcon_, size: 80),
                Column(Value(out skillName_), Note(out skillDesc_)).Tight().Left().Grow(),
                Picture(out lock_, "lock", 32)
            )
            .Height(112)
            .Choice(out toggle_, OnSelectedSlot);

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
    [Ui] private SceneObject viewFrame_, masterOnly_, nextSkill_, disableSkillUpBtnObj_, emptyTextObj_;
    [Ui] private ToggleBG toggleMaxLevel_;
    [Ui] private Image guildGoldIcon_, stockIcon_, skillIcon_, hall_;
    private bool possibleLevelUp_;
    private GuildSkill? skill_;

    Box ILook.Look()
    {
        var hall = Column(
                Row(Row(Note("uGuild.gold"), Picture(out stockIcon_, size: 26), Value(out guildGold_)).On("pill").Pad(14, 4).Hug()).Right(),
                Space(),
                Row(Picture(out skillIcon_, size: 112), Title(out skillName_).Left().Edged().Grow())
            )
            .Pad(14, 12).InHall(out hall_);
        return Panel(
            hall.Grow(),
            Layers(
                Column(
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
                        .Height(84),
                    Either(out toggleMaxLevel_, Note("highest").Center(),
                        Buttons(
                                Button(OnLevelUpGuildSkill)
                                    .WithPrice(out price_, out guildGoldIcon_)
                                    .Main()
                                    .Veiled(out disableSkillUpBtnObj_)
                            )
                            .As(out masterOnly_)).Height(56))
                    .As(out viewFrame_),
                Note("locked").Sized(Letters.Large).Center().As(out emptyTextObj_)).Height(150));
    }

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
        hall_.Gather(guild, guild.UserList);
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
