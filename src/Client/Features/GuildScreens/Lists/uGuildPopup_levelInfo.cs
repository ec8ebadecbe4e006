using Host;
using Qel.Shared;
using static Kit;

/// <summary>What each level brings a guild.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_levelinfo")]
public partial class uGuildPopup_levelInfo : GuildPopup, ILook
{
    [Ui] private uGuildLevelInfoList list_;

    private const float KeeperWidth = 250, KeeperHeight = 330;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("uGuildMain.OnGuildLevelInfo"), OnClose, Row(Keeper(), Widget(out list_).Grow()))
        .Crowned(GuildHall.Scribes);

    /// <summary>Who keeps the guild's records.</summary>
    private static Box Keeper()
    {
        var figure = new Box("keeper").At(Alignment.LowerCenter, 0, 10, KeeperHeight * 352 / 512, KeeperHeight).As(out Image image);
        Looks.Show(image, IconAtlases.Standing("m_mage_light_308"));
        return Place(figure).Clipped().On("well").Width(KeeperWidth).BeforeHall(Looks.Undimmed, Looks.TallView);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        list_.Show();
    }
}

public class uGuildLevelInfoList : uGuildListBase<uGuildLevelInfoSlot, GuildLevelTable>, ILook
{
    public static List<GuildLevelTable> TableList => [.. GuildLevelTable.table_.Values];

    Box ILook.Look() => Lines();

    public override void Show()
    {
        base.Show();
        List(TableList);
    }

    protected override void Fill(uGuildLevelInfoSlot slot, GuildLevelTable row, int index)
    {
        int level = Qel.Logics.Guild.instance.MyGuildRecord?.Level ?? 0;
        slot.Init(
            row,
            level,
            isCurrent: row.Level <= level && !(Entries.ElementAtOrDefault(index + 1)?.Level <= level),
            isGain: Entries.ElementAtOrDefault(index - 1)?.GuildBonusText != row.GuildBonusText
        );
    }
}

[Template("uis/kor/lobby/guildlevelinfoslot")]
public class uGuildLevelInfoSlot : QelUIScenelet, ILook
{
    private const int levelFormatIndex_ = 4359;

    [Ui] private QelText level_, contents_, bonus_, nothing_;
    [Ui] private Image icon_, edge_;
    [Ui] private SceneObject current_, reached_, line_;

    /// <summary>How much lower a level is that opens nothing.</summary>
    private const float Slim = 15;

    Box ILook.Look() =>
        Place(
                SlipLooks
                    .Slip(
                        Row(Heading(out level_).Center()).Center().Width(84),
                        Layers(Row(Picture(out icon_, size: 74)).Center(), Heading(out nothing_).Center()).Width(78),
                        Column(Value(out contents_), Label(out bonus_)).Flush().Left().Grow(),
                        Row(Picture("check", 30).As(out reached_)).Width(32)
                    )
                    .Pad(14, 2)
                    .WithOutcome(out edge_)
                    .WithOwnLight(out current_)
                    .Inside()
                    .As(out line_)
            )
            .Height(84);

    /// <param name="isGain">The level below doesn't have this bonus yet.</param>
    public void Init(GuildLevelTable row, int guildLevel, bool isCurrent, bool isGain)
    {
        int skill = GuildRules.Skills.FirstOrDefault(skill => skill.UnlockLevel == row.Level).Id;
        if (SkillTable.table_.FindData(skill) is { } opened) QelIcon?.GetIcon(opened.SkillIconFolder, opened.Picture(), icon_);
        else Looks.Show(icon_, Theme.Icon(isGain ? "gift" : "coin"));
        icon_.ShowClosed(row.Level > guildLevel);
        // A level that opens something has a golden edge.
        bool opens = row.OpenContentText > 0;
        if (edge_.ShowIf(opens)) edge_.ShowOutcome(true);
        reached_.SetActive(row.Level <= guildLevel);
        current_.SetActive(isCurrent);
        level_.SetSystemString(levelFormatIndex_, row.Level);
        if (contents_.ShowIf(opens)) contents_.text = row.OpenContentText.zorLevelString();
        contents_.Color = SlipLooks.Golden;
        // A level that opens nothing is a small step between two great ones.
        icon_.SceneObject.SetActive(opens || isGain);
        (nothing_.text, nothing_.Color) = (opens || isGain ? "" : "-", SlipLooks.Faded);
        float slim = opens ? 0 : Slim;
        (line_.Rect.OffsetMin, line_.Rect.OffsetMax) = (new(slim, slim), new(-slim, -slim));
        bonus_.Color = isGain ? SlipLooks.Better : SlipLooks.Faded;
        level_.Color = opens ? SlipLooks.Golden : SlipLooks.Faded;
        bonus_.text = row.GuildBonusText > 0 ? row.GuildBonusText.zorLevelString() : "-";
    }
}
