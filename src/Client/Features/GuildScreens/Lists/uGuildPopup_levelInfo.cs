using Host;
using Qel.Shared;
using static Kit;

/// <summary>The levels that bring a guild something new.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_levelinfo")]
public partial class uGuildPopup_levelInfo : GuildPopup, ILook
{
    [Ui] private uGuildLevelInfoList list_;

    Box ILook.Look() =>
        Popup(
                PopupSize.Medium,
                Title("uGuildMain.OnGuildLevelInfo").Edged().Height(CrownedTitle),
                OnClose,
                Row(Note("level").Edged().Width(90), Note("opens").Edged().Grow(), Note("bonus").Edged().Width(220)).Pad(22, 0),
                Widget(out list_).Grow()
            )
            .Crowned(GuildHall.Crown);

    public override void OnShowUI()
    {
        base.OnShowUI();
        list_.Show();
    }
}

public class uGuildLevelInfoList : uGuildListBase<uGuildLevelInfoSlot, GuildLevelTable>, ILook
{
    public static List<GuildLevelTable> TableList =>
        [.. GuildLevelTable.table_.Values.Where(static row => row.OpenContentText > 0 || HasNewBonus(row))];

    /// <summary>Otherwise it is that of the level before.</summary>
    public static bool HasNewBonus(GuildLevelTable row) =>
        row.GuildBonusText > 0 && GuildLevelTable.table_.FindData(row.Index - 1)?.GuildBonusText != row.GuildBonusText;

    Box ILook.Look() => Lines();

    public override void Show()
    {
        base.Show();
        List(TableList);
    }

    protected override void Fill(uGuildLevelInfoSlot slot, GuildLevelTable row, int index)
    {
        int level = Qel.Logics.Guild.instance.MyGuildRecord?.Level ?? 0;
        slot.Init(row, level, isCurrent: row.Level <= level && !(Entries.ElementAtOrDefault(index + 1)?.Level <= level));
    }
}

[Template("uis/kor/lobby/guildlevelinfoslot")]
public class uGuildLevelInfoSlot : QelUIScenelet, ILook
{
    private const int levelFormatIndex_ = 4359;

    [Ui] private QelText level_, contents_, bonus_;
    [Ui] private Image icon_;
    [Ui] private SceneObject current_, reached_;

    Box ILook.Look() =>
        Strip(
                Value(out level_).Tint(Theme.Gold).Width(78),
                Picture(out icon_, size: 46),
                Label(out contents_).Grow(),
                Label(out bonus_).Width(190),
                Row(Picture("check", 26).As(out reached_)).Width(28)
            )
            .Height(62)
            .Covered(new Box("current").On("selected").As(out current_).Hidden());

    public void Init(GuildLevelTable row, int guildLevel, bool isCurrent)
    {
        int skill = GuildRules.Skills.FirstOrDefault(skill => skill.UnlockLevel == row.Level).Id;
        if (SkillTable.table_.FindData(skill) is { } opened) QelIcon?.GetIcon(opened.SkillIconFolder, opened.Sign(), icon_);
        else Looks.Show(icon_, Theme.Icon("gift"));
        icon_.ShowClosed(row.Level > guildLevel);
        reached_.SetActive(row.Level <= guildLevel);
        current_.SetActive(isCurrent);
        level_.SetSystemString(levelFormatIndex_, row.Level);
        contents_.text = row.OpenContentText > 0 ? row.OpenContentText.zorLevelString() : "";
        bonus_.text = uGuildLevelInfoList.HasNewBonus(row) ? row.GuildBonusText.zorLevelString() : "";
    }
}
