/*
 * Lists the guild levels with what they open or raise, and shows above them how far the player's
 * own guild is and which coming level brings something. ShowLevels fills the list first, then
 * reads MyGuildRecord for the standing and searches the same table for the next gift. The list
 * decides which row is the current one and which raises the bonus; the slot turns that into
 * colours, signs and height. BringsSomething and ShowGift serve both the list's side and the
 * standing, so the two agree.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What each level brings a guild.</summary>
[Template("uis/kor/lobby/lobby_guildpopup_levelinfo"), Window(eUIType.lobby_GuildPopup_levelInfo)]
public partial class uGuildPopup_levelInfo : GuildPopup, ILook
{
    [Ui] private uGuildLevelInfoList list_;
    [Ui] private QelText level_, points_, next_, gift_;
    [Ui] private UIProgressbar bar_;
    [Ui] private Image giftIcon_;
    [Ui] private SceneObject standing_, coming_;

    /// <summary>
    /// A format that takes the level at which the next gift comes.
    /// </summary>
    private const int NextText = 60199403;
    private const float KeeperWidth = 250, KeeperHeight = 410, HeadHeight = 92;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("uGuildMain.OnGuildLevelInfo"), OnClose,
        Row(Keeper(), Column(Standing(), Widget(out list_).Grow()).Grow()));

    /// <summary>Who keeps the guild's records.</summary>
    private static Box Keeper()
    {
        // 352 / 512 keeps the picture's proportions: at a height of 410 it is about 282 wide. That
        // is more than the 250 of the frame, so the sides are clipped.
        var figure = new Box("keeper").At(Alignment.LowerCenter, 0, 16, KeeperHeight * 352 / 512, KeeperHeight).As(out Image image);
        Looks.Show(image, PictureKinds.Standing.Of("m_mage_light_308"));
        return Place(figure).Clipped().On("well").Width(KeeperWidth).BeforeHall(Looks.Undimmed, PictureKinds.TallLandmark);
    }

    /// <summary>How far the guild is, and what waits for it next.</summary>
    private Box Standing() => Parchment.Line(
            Column(Row(Heading(out level_).Sized(Letters.Title).Grow(), Value(out points_).Right()), Gauge(out bar_).Height(28))
                .Tight()
                .Grow(),
            Row(Picture(out giftIcon_, size: 68), Column(Note(out next_), Value(out gift_)).Flush().Left().Grow())
                .Width(330)
                .As(out coming_))
        .Gap(24)
        .Pad(20, 8)
        .Height(HeadHeight)
        .As(out standing_);

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowLevels();
    }

    /// <summary>
    /// Fills the window from the table and the player's guild; it can be called again, as it sets
    /// what it shows from scratch.
    /// </summary>
    private void ShowLevels()
    {
        // Comes before the check for a guild, so a player without one still sees the levels.
        list_.Show();
        var guild = Qel.Logics.Guild.instance.MyGuildRecord;
        standing_.SetActive(guild is not null);
        if (guild is null) return;
        Qel.Logics.Guild.GetGuildExpInfo(guild.Level, guild.Exp, out long current, out long needed);
        level_.SetSystemString(uGuildLevelInfoSlot.levelFormatIndex_, guild.Level);
        points_.text = GuildWords.OutOf(current, needed);
        // The cast avoids whole-number division: 150 of 600 gives 0.25, not 0. When nothing more
        // is needed the bar is full, which also avoids dividing by zero.
        bar_.Value = needed > 0 ? (float)current / needed : 1;
        // TableList builds a new list at each read, so one is kept here for both the search and
        // the comparison with the level below.
        var rows = uGuildLevelInfoList.TableList;
        // Takes the first higher level in table order that brings something and passes over those
        // that don't. With no such level left, the right part is hidden and the method ends.
        var next = rows.Find(row => row.Level > guild.Level && uGuildLevelInfoList.BringsSomething(rows, row));
        coming_.SetActive(next is not null);
        if (next is null) return;
        next_.text = ResultTexts.Format(NextText, next.Level);
        // What a level opens goes before its bonus when it has both.
        gift_.text = (next.OpenContentText > 0 ? next.OpenContentText : next.GuildBonusText).zorLevelString();
        uGuildLevelInfoSlot.ShowGift(Icon, giftIcon_, next);
    }
}

public class uGuildLevelInfoList : uGuildListBase<uGuildLevelInfoSlot, GuildLevelTable>, ILook
{
    /// <summary>
    /// A fresh copy in the order of the table. RaisesBonus and Fill take neighbouring rows for
    /// neighbouring levels, so the rows have to come in rising order.
    /// </summary>
    public static List<GuildLevelTable> TableList => [.. GuildLevelTable.table_.Values];

    Box ILook.Look() => Lines();

    /// <summary>A level that opens something, or raises what the one below it gives.</summary>
    public static bool BringsSomething(List<GuildLevelTable> rows, GuildLevelTable row) =>
        row.OpenContentText > 0 || RaisesBonus(rows, row);

    /// <summary>
    /// Compares the bonus text with that of the row before. The first row has none before it:
    /// ElementAtOrDefault(-1) gives null, which differs from a number, so the first row counts as a
    /// gain.
    /// </summary>
    private static bool RaisesBonus(List<GuildLevelTable> rows, GuildLevelTable row) =>
        rows.ElementAtOrDefault(rows.IndexOf(row) - 1)?.GuildBonusText != row.GuildBonusText;

    public override void Show()
    {
        base.Show();
        List(TableList);
    }

    protected override void Fill(uGuildLevelInfoSlot slot, GuildLevelTable row, int index)
    {
        // Without a guild the level is 0, which leaves the levels from 1 up unreached.
        int level = Qel.Logics.Guild.instance.MyGuildRecord?.Level ?? 0;
        // The current row is the last one reached. At level 5, row 5 qualifies since row 6 isn't
        // reached, while row 4 fails because row 5 is. The last row has no next one; comparing
        // null gives false, so it stays current for a guild at or above its level.
        slot.Init(
            row,
            level,
            isCurrent: row.Level <= level && !(Entries.ElementAtOrDefault(index + 1)?.Level <= level),
            isGain: RaisesBonus(Entries, row)
        );
    }
}

[Template("uis/kor/lobby/guildlevelinfoslot")]
public class uGuildLevelInfoSlot : QelUIScenelet, ILook
{
    /// <summary>
    /// A format that takes a level; the popup uses it for its heading too.
    /// </summary>
    public const int levelFormatIndex_ = 4359;

    [Ui] private QelText level_, contents_, bonus_;
    [Ui] private Image icon_, edge_, path_, knot_, ground_;
    [Ui] private Transform emblem_;
    [Ui] private SceneObject current_, reached_, ahead_, here_, line_;
    /// <summary>
    /// Stays null until this slot first shows the current level.
    /// </summary>
    private uGuildEmblem? banner_;

    /// <summary>How much lower a level is that opens nothing.</summary>
    private const float Slim = 18;

    /// <summary>
    /// The path is 84 + 2 * 6 = 96 high, 12 more than its line, so that it bridges the space to the
    /// lines above and below.
    /// </summary>
    private const float PathAt = 143, PathWidth = 10, BetweenLines = 6;

    private static readonly Color gone = Color.Hex("F2A32C"), toGo = Color.Hex("C9AC7C");

    // The path leads from line to line, so it is seen between them.
    Box ILook.Look() =>
        Place(
                new Box("path").As(out path_).At(Alignment.MiddleLeft, PathAt, 0, PathWidth, 84 + 2 * BetweenLines),
                Parchment
                    .Line(
                        Row(Heading(out level_).Center()).Center().Width(84),
                        Layers(
                                Row(Picture(out icon_, size: 74)).Center(),
                                Row(new Box("knot").On("seal").Size(28).As(out knot_)).Center()
                            )
                            .Width(78),
                        Column(Value(out contents_), Label(out bonus_)).Flush().Left().Grow(),
                        Row(GuildLooks.Emblem(out emblem_, 44), Label("here").Tint(Parchment.Golden)).Tight().Hug().As(out here_),
                        Row(Layers(Picture("check", 30).As(out reached_), Picture("lock", 24).Tint(toGo).As(out ahead_))).Width(32)
                    )
                    .Pad(14, 2)
                    .WithOutcome(out edge_)
                    .WithOwnLight(out current_)
                    .Inside()
                    .As(out ground_)
                    .As(out line_)
            )
            .Height(84);

    /// <param name="isGain">The level below doesn't have this bonus yet.</param>
    public void Init(GuildLevelTable row, int guildLevel, bool isCurrent, bool isGain)
    {
        ShowGift(QelIcon, icon_, row);
        icon_.ShowClosed(row.Level > guildLevel);
        // A level that opens something has a golden edge.
        bool opens = row.OpenContentText > 0, isReached = row.Level <= guildLevel;
        // The outcome is set only if the edge is shown at all.
        if (edge_.ShowIf(opens)) edge_.ShowOutcome(true);
        reached_.SetActive(isReached);
        ahead_.SetActive(!isReached);
        here_.SetActive(isCurrent);
        current_.SetActive(isCurrent);
        path_.Color = knot_.Color = isReached ? gone : toGo;
        // Only the current row shows the emblem, so other rows don't load one.
        if (isCurrent) uGuildEmblem.Show(ref banner_, emblem_, Qel.Logics.Guild.instance.MyGuildRecord?.Image ?? 0);
        level_.SetSystemString(levelFormatIndex_, row.Level);
        if (contents_.ShowIf(opens)) contents_.text = row.OpenContentText.zorLevelString();
        contents_.Color = Parchment.Golden;
        // A level that opens nothing is a small step between two great ones.
        icon_.SceneObject.SetActive(opens || isGain);
        // The exact opposite of the condition for the icon, so one of the two is seen in the
        // middle of the line.
        knot_.SceneObject.SetActive(!opens && !isGain);
        // A small step has no ground, unless the guild stands on it.
        ground_.Enabled = opens || isGain || isCurrent;
        // 18 goes off the top and the bottom alike, so a line of 84 is left with 48. The path lies
        // outside line_ and keeps its length, so it still joins the neighbours.
        float slim = opens || isGain || isCurrent ? 0 : Slim;
        (line_.Rect.OffsetMin, line_.Rect.OffsetMax) = (new(0, slim), new(0, -slim));
        bonus_.Color = isGain ? Parchment.Better : Parchment.Faded;
        level_.Color = opens || isGain ? Parchment.Golden : Parchment.Faded;
        // A level without a bonus text gets a dash.
        bonus_.text = row.GuildBonusText > 0 ? row.GuildBonusText.zorLevelString() : "-";
    }

    /// <summary>The skill that a level opens, or a sign for what else it brings.</summary>
    internal static void ShowGift(Qel.Icon? icons, Image picture, GuildLevelTable row)
    {
        // When no skill unlocks at this level, FirstOrDefault leaves the Id at 0, and unless
        // SkillTable has a row for that, the gift sign is shown. Of several skills at one level
        // the first counts.
        int skill = GuildRules.Skills.FirstOrDefault(skill => skill.UnlockLevel == row.Level).Id;
        if (SkillTable.table_.FindData(skill) is { } opened) icons?.GetIcon(opened.SkillIconFolder, opened.Picture(), picture);
        else Looks.Show(picture, Theme.Icon("gift"));
    }
}
