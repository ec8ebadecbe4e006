/*
 * Shows the figures of the player's guild and lets its master set who may join and from what
 * level. Show passes the current record to Init, which fills the texts and copies the record's two
 * options into joinCondition_ and joinLevel_. Presses change only these fields and restart the
 * countdown in untilSaved_; Save runs when OnFrame has counted it down, or when the page is
 * hidden. record_ is what the choices are compared with, so a request goes out only if they differ
 * from it and the player is the master.
 */
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static GuildLooks;
using static Kit;

/// <summary>The guild's figures and log, the master's options and the way out. Options are saved once the presses rest.</summary>
[Template("uis/kor/lobby/guild_management")]
public class uGuildManagement : uFrameBase, ILook
{
    private const int HandOverFirst = 4357, LeaveTitle = 1050211, LeaveQuestion = 1050212, EndQuestion = 60080054;
    private const int StepDownQuestion = 60192400;
    /// <summary>
    /// How long the options must stay untouched before they are sent, in the unit of
    /// QelTime.DeltaTime. Each press starts the wait anew, so a run of presses ends in one request.
    /// </summary>
    private const float Rest = 1;

    [Ui] private QelText guildName_, guildMaster_, guildRanking_, guildLevel_, guildPoint_, guildCurrentPoint_, guildUserCount_;
    [Ui] private QelText guildJoinLevel_, guildJoinText_;
    [Ui] private QelText guildGoldValue_, guildItemValue_;
    [Ui] private Image guildGoldIcon_, guildItemIcon_;
    [Ui] private Transform emblemTransform_;
    [Ui] private List<Toggle> joinConditions_;
    [Ui] private SceneObject setting_;
    [Ui] private uGuildLogList guildLogList_;
    private uGuildEmblem? emblem_;
    /// <summary>
    /// What the controls show now, saved or not. The buttons keep joinLevel_ between 1 and
    /// GuildConst.GuildJoinMaxLevel; SetJoinLevel itself checks no range.
    /// </summary>
    private byte joinLevel_ = 1, joinCondition_;
    /// <summary>
    /// Zero or less means that no countdown is running.
    /// </summary>
    private float untilSaved_;
    private GuildRecord? record_;

    /// <summary>
    /// Without a record there is nothing to compare with, so the answer is false and Save sends
    /// nothing.
    /// </summary>
    public bool IsChange => record_ is not null && (record_.IsPublic != joinCondition_ || record_.JoinLv != joinLevel_);

    Box ILook.Look() => Row(
        Panel(
                Row(Emblem(out emblemTransform_, 104), Heading(out guildName_)),
                Fact("level", out guildLevel_),
                Fact("uGuild.master", out guildMaster_),
                Fact("uGuild.members", out guildUserCount_),
                Fact("uGuild.points", out guildPoint_),
                Fact("uGuild.rank", out guildRanking_),
                Fact("uGuild.warRank", out guildCurrentPoint_),
                Fact("uGuild.admission", out guildJoinText_),
                Space(),
                Row(
                    Stock("uGuild.gold", Picture(out guildGoldIcon_), Label(out guildGoldValue_)),
                    Stock("uGuild.oil", Picture(out guildItemIcon_), Label(out guildItemValue_))
                )
            )
            .Width(390),
        Column(
                Panel(
                        Label("uGuild.admission").Tint(Theme.Gold),
                        Row(
                            Tabs(
                                    out joinConditions_,
                                    OnJoinCondition,
                                    [Texts.AskToJoin, Texts.OpenToAll, GuildWords.ClosedText],
                                    down: true
                                )
                                .Width(252)
                        ),
                        Row(
                                Label("joinLevel").Grow(),
                                IconButton("minus", OnPrev),
                                Value(out guildJoinLevel_).Center().Width(40),
                                IconButton("plus", OnNext)
                            )
                            .Tight(),
                        Button(OnEditEmblem, "uGuild.emblem").Width(252)
                    )
                    .As(out setting_),
                Space(),
                Button(OnGuildLevelInfo, "uGuildMain.OnGuildLevelInfo").Neutral().Width(280),
                Button(OnReadGuildGrade, "uGuildPopup_GradeTip.title").Neutral().Width(280),
                Button(OnGuildOut, LeaveTitle).Danger().Width(280)
            )
            .Width(280),
        Column(Heading("log"), Widget(out guildLogList_).Grow()).Tight()).WholePage();

    public override void Show()
    {
        Listen<GuildEvent>(OnGuildEvent);
        base.Show();
        Init(Guild.instance.MyGuildRecord);
        // Init hides the page when there is no guild record, and the log must not be shown after
        // that.
        if (IsOn) guildLogList_.Show();
    }

    public override void Hide()
    {
        ListenNoMore();
        // Leaving the page doesn't wait for the countdown; a choice still unsaved is sent now.
        Save();
        guildLogList_.Hide();
        base.Hide();
    }

    protected override void OnFrame()
    {
        // The first test keeps the countdown from running on below zero, so Save is called once
        // for each countdown. With frames of 0.4, a Rest of 1 goes to 0.6, 0.2 and -0.2, and the
        // third frame saves.
        if (untilSaved_ > 0 && (untilSaved_ -= QelTime.DeltaTime) <= 0) Save();
    }

    public void Init(GuildRecord? record)
    {
        // Set before the test for null: Hide calls Save, which then finds no record and sends no
        // options.
        record_ = record;
        if (record is null)
        {
            Hide();
            return;
        }
        ShowGuild(record);
        // Only the index of the toggle is capped at Closed. The next call gets the record's own
        // value, so that joinCondition_ equals the record and IsChange stays false after loading.
        joinConditions_[Math.Min(record.IsPublic, GuildAdmission.Closed)].SetSilently(true);
        // This call and the next also start the countdown, but Save then finds no difference from
        // record_ and sends nothing.
        OnJoinCondition(record.IsPublic);
        SetJoinLevel(record.JoinLv);
    }

    /// <param name="admission">A <see cref="GuildAdmission"/>.</param>
    public void OnJoinCondition(int admission) =>
        (guildJoinText_.text, untilSaved_) = (GuildWords.Admission(joinCondition_ = (byte)admission), Rest);

    /// <summary>
    /// The level goes round: minus at 1 leads to the highest level, and plus at the highest leads
    /// back to 1.
    /// </summary>
    public void OnPrev() => SetJoinLevel(joinLevel_ > 1 ? joinLevel_ - 1 : GuildConst.GuildJoinMaxLevel);
    public void OnNext() => SetJoinLevel(joinLevel_ < GuildConst.GuildJoinMaxLevel ? joinLevel_ + 1 : 1);
    public void OnEditEmblem() => uGuild.ShowContents(uGuild.GuildContentsType.EditEmblem);
    public void OnGuildLevelInfo() => UIManager.OpenUI(eUIType.lobby_GuildPopup_levelInfo);
    public void OnReadGuildGrade() => UIManager.OpenUI(eUIType.lobby_GuildPopup_GradeTip);

    public void OnGuildOut()
    {
        // A list that is missing, empty or holds one member counts as being alone, which brings up
        // the question about the guild's end.
        int question = Guild.instance.MyGuildRecord?.UserList is not { Count: > 1 } ? EndQuestion
            : Guild.instance.IsGuildMaster ? StepDownQuestion : LeaveQuestion;
        // A master with other members gets only a note and no question, because the guild must be
        // handed over first.
        if (Guild.instance is { IsGuildMaster: true, MemberCount: > 1 }) Dialog.Note(HandOverFirst);
        else if (!Guild.DoubleChekBlock)
        {
            Dialog.Ask(question, static () =>
            {
                // Tested again when the answer comes, since the test above was made before the
                // dialog opened.
                if (Guild.TakeTurn()) Guild.instance.RequestGuildOut(null);
            }, title: LeaveTitle);
        }
    }

    /// <summary>
    /// While a choice is unsaved, only the figures and record_ are renewed; the controls and the
    /// countdown go on as they are. If the new record already holds the chosen values, IsChange
    /// becomes false and Save sends nothing. A refresh without a guild record is passed over here,
    /// whereas Init would hide the page.
    /// </summary>
    private void OnGuildEvent(GuildEvent message)
    {
        if (message.eventType != GuildEvent.EventType.RefreshUI || Guild.instance.MyGuildRecord is not { } guild) return;
        // What the master has just chosen isn't saved yet.
        if (IsChange) ShowGuild(record_ = guild);
        else Init(guild);
    }

    /// <summary>
    /// Leaves the admission text, the toggles and the join level alone, so it can run while the
    /// master has unsaved choices.
    /// </summary>
    private void ShowGuild(GuildRecord guild)
    {
        uGuildEmblem.Show(ref emblem_, emblemTransform_, guild.Image);
        (guildName_.text, guildLevel_.text, guildMaster_.text) = (guild.Name.AsPlain(), $"{guild.Level}", guild.MasterName.AsPlain());
        (guildUserCount_.text, guildPoint_.text) = (GuildWords.Members(guild), Utill.GetNumericString(guild.Point));
        guildRanking_.text = Utill.GetNumericString(Guild.instance.MyGuildRank);
        guildCurrentPoint_.text = GuildWar.MyGuildRankInfo is { Ranking: > 0 } war ? GuildWords.Rank(war.Ranking) : "-";
        (guildGoldValue_.text, guildItemValue_.text) = (Utill.GetNumericString(guild.GuildGold), Utill.GetNumericString(guild.GuildItem));
        QelIcon.ShowItem(ItemCode.GuildGold, guildGoldIcon_);
        QelIcon.ShowItem(ItemCode.GuildDonateItem, guildItemIcon_);
        setting_.SetActive(Guild.instance.IsGuildMaster);
    }

    /// <summary>
    /// The field is assigned inside the text, so that the label and joinLevel_ can't differ.
    /// </summary>
    private void SetJoinLevel(int level) => (guildJoinLevel_.text, untilSaved_) = ($"{joinLevel_ = (byte)level}", Rest);

    /// <summary>
    /// Leaves record_ as it is: IsChange turns false only once the record holds the new values.
    /// </summary>
    private void Save()
    {
        if (IsChange && Guild.instance.IsGuildMaster) Guild.instance.RequestSetGuildOption(joinCondition_, joinLevel_);
    }
}
