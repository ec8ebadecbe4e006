using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The panel of a contest in the entry window. It begins with the player's grade, score and rank.</summary>
public abstract class ContestPanel : uFrameBase, IEntryPanel
{
    private const int ClosesText = 1300131, OpensText = 1300132;
    private const string openColorCode = "<color=#F5CE65>{0}</color>", closeColorCode = "<color=#C1C6CF>{0}</color>";

    [Ui] protected Image rankIcon_, place_;
    [Ui] protected QelText scoreText_, rankText_, rankNumText_, winCountText_, remainTimeText_, costValueText_, startText_;
    [Ui] private ToggleBG open_;
    [Ui] private SceneObject price_;

    protected DungeonType dungeonType_;
    protected int dungeonIndex_;

    public virtual void Init(DungeonType dungeonType, int dungeonIndex)
    {
        (dungeonType_, dungeonIndex_, IsOn) = (dungeonType, dungeonIndex, true);
        BattleOutlook.ShowTeam(DungeonTable.GetData(dungeonIndex), dungeonType);
        EntryPanels.ShowGround(place_, DungeonTable.GetData(dungeonIndex));
    }

    protected static void OpenPrizes() => UIManager.OpenUI<uPVPReward>(eUIType.lobby_PVPRewardInfoPopup, static window =>
    {
        if (window != null) window.Init();
    });

    protected Box Standing() => EntryPanels.Standing(
        out place_,
        Picture(out rankIcon_, "cup", 104),
        Column(
                Title(out rankText_).Left(),
                Row(Note(ContestTexts.ScoreText), Heading(out scoreText_)).Tight(),
                Label(out rankNumText_),
                Note(out winCountText_)
            )
            .Flush()
            .Left()
            .Grow()
    );

    protected static Box Rules() => Paragraph("rules").Tint(Theme.Muted);

    /// <summary>Grey while the contest is closed; then it says when that ends.</summary>
    protected Box StartWhenOpen(Action click, eResrouceType pays)
    {
        var start = EntryPanels.StartButton(click, pays, out costValueText_, nameof(costValueText_)).Dimmable(out open_);
        startText_ = start.Element.Transform.Find("text")!.GetComponent<QelText>()!;
        price_ = costValueText_.Transform.Parent!.SceneObject;
        return start;
    }

    /// <param name="isCounted">Whether the season's results are being counted, so that nobody can enter.</param>
    protected void SetRemainDailyTime(TownContents content, bool isCounted = false)
    {
        string hours = HoursOf(content);
        bool isOpen = ContentHelper.CheckOpenTimeContents(content, false), saysWhen = !isOpen && !isCounted && hours.Length > 0;
        open_.OnToggle(isOpen && !isCounted);
        startText_.text = saysWhen ? hours : Texts.Start.zorSystemString();
        price_.SetActive(!saysWhen);
        string note = isCounted ? Texts.SeasonCounted.zorSystemString() : saysWhen ? "" : hours;
        if (remainTimeText_.ShowIf(note.Length > 0)) remainTimeText_.text = note;
    }

    protected void ShowCost(int tickets) => costValueText_.text = tickets > 0 ? "1" : "<color=#FF5A5A>1</color>";

    /// <returns>False for a score without a grade.</returns>
    protected bool SetUserInfo(PvPPrizeTable? grade, long score, int rank, int won, int lost)
    {
        if (grade is null)
        {
            QelDebug.LogError($"PvPPrizeTable is null! [ pvpPoint : {score} ]");
            return false;
        }
        ContestTexts.ShowGrade(QelIcon, rankIcon_, grade, score);
        (rankText_.text, scoreText_.text) = (grade.GradeName.zorLevelString(), Utill.GetNumericString(score));
        rankNumText_.text = won == 0 && lost == 0 ? Texts.NoRankYet.zorSystemString() : ResultTexts.Format(Texts.Rank, rank);
        winCountText_.text = ResultTexts.Format(Texts.WonAndLost, won, lost);
        return true;
    }

    /// <summary>When the content closes today, or opens next; nothing for one that is always open.</summary>
    private static string HoursOf(TownContents content) =>
        ContentHelper.GetCurrentDailyScheduleTable(content) is { } hours
            ? OpeningHours.LastsAllDay(hours) ? "" : ShowTimeText(TimeHelper.ConvertToDateTimeEnd(hours), open: true)
        : ContentHelper.GetNextDailyScheduleTable(content) is { } next && OpeningHours.IsUsed(next)
            ? ShowTimeText(Qel.Logics.Content.GetNextScheduleTable(next), open: false)
        : "";

    private static string ShowTimeText(DateTime until, bool open) => string.Format(
        open ? openColorCode : closeColorCode,
        ResultTexts.Format(open ? ClosesText : OpensText, TimeHelper.GetRemainText(until))
    );
}
