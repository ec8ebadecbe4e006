/*
 * Shows the guild raid as a tile: locked, idle, or running with its boss, phase and time.
 * CheckContentOpen works out whether the raid is open to the player and then asks for its status.
 * Raid events and the one-second tick lead to SetGuildRaidStatus, which turns the shared raid
 * state into status_, fetches a due reward and redraws through SetButton. The flags hasAsked and
 * isAsking keep these repeated calls from asking for the same reward again and again.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;
using static Qel.Logics.GuildRaid.GuildRaidStatus;
using Status = uGuildRaidButton.Status;
using TimeEvent = QelNotify.TimeEvent;

/// <summary>The way from the guild's home into its raid. It shows the raid's phase, and fetches the rewards when they are due.</summary>
public class uGuildContent_Raid : QelUIScenelet, ILook
{
    private const int guildRaidContentId_ = 1029;
    private const string Usual = "hall_office/m_boss_mushroom_wood_2101";
    private const int Preparing = 1090021, BeginsIn = 1300258, EndsIn = 1300259;

    [Ui] private SceneObject closeObj_, runningObj_, idle_;
    [Ui] private QelText title_, desc_, lockDesc_, alram_, difficulty_, bossName_, remainTime_;
    [Ui] private Image icon_, scene_;
    [Ui] private uGuildRaidButton guildRaidButton_;
    [Ui] private UIProgressbar hpBar_;
    /// <summary>
    /// isOpen_ is the result of the last CheckContentOpen. hasAsked stops a new reward request
    /// until the next raid event, and isAsking while one is still unanswered.
    /// </summary>
    private bool isOpen_, hasAsked, isAsking;
    private Status status_;

    private static GuildRaid Logic => GuildRaid.instance;
    private static TownContentsTable Content => TownContentsTable.GetData(guildRaidContentId_);

    Box ILook.Look() => GuildLooks.ContentTile(out scene_, Usual,
        // The content's own sign is only seen while it is open.
        Layers(Picture("skull", 30), Picture(out icon_, size: 30)).Size(30), Heading(out title_),
        Column(Paragraph(out desc_), Label("idle").Tint(Theme.Gold).As(out idle_),
            Column(
                    Row(Label(out difficulty_).Sized(Letters.Small).Tint(Theme.Muted), Label(out bossName_)).Tight().Center(),
                    Gauge(out hpBar_).Height(20),
                    Row(Widget(out guildRaidButton_), Label(out alram_).Tint(Theme.Gold)).Tight().Center(),
                    Note(out remainTime_).Center()
                )
                .Tight()
                .As(out runningObj_)
                .Hidden()),
        Column(GuildLooks.Band(Picture("lock", 22), Label(out lockDesc_))).As(out closeObj_), OnClick);

    public void CheckContentOpen()
    {
        var row = Content;
        bool entered = ContentHelper.CheckContentsEntrance(row.NeedDungeon, false);
        // The raid is open once the needed stage is cleared, the content is open and the player
        // has a guild record.
        isOpen_ = entered && ContentHelper.IsOpenContents(TownContents.GuildRaid, false) && Guild.instance.MyGuildRecord is not null;
        closeObj_.SetActive(!isOpen_);
        title_.SetLevelString(row.ContentsName);
        desc_.SetLevelString(row.ContentsDesc);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, icon_);
        // The first unmet condition names the reason. The last branch also takes whatever is left,
        // even an open raid, where the text doesn't matter because closeObj_ is hidden.
        if (!row.OpenFlag) lockDesc_.SetSystemString(TownWays.NotYet);
        else if (!entered) lockDesc_.SetSystemString(Texts.ClearStageFirst, TownWays.StageInWorld(row.NeedDungeon));
        else lockDesc_.SetSystemString(Texts.OpensAtGuildLevel, ContentHelper.GetNeedGuildLevel(row));
        // The same rule as in SetButton, repeated here because isOpen_ can change without a new
        // status.
        idle_.SetActive(isOpen_ && status_ == Status.Raid_DeActive);
        CheckGuildRaidInfo();
    }

    public void CheckGuildRaidInfo()
    {
        icon_.SceneObject.SetActive(isOpen_);
        // No callback is given; the tile is redrawn when a GuildRaidEvent arrives.
        if (isOpen_) GuildRaid.OnRequestGuildRaidStatus(null);
    }

    public void SetGuildRaidStatus()
    {
        // Phases other than the calculation are cast by number, so both enums must keep the same
        // values for them. The calculation has no sign of its own and is split into won and lost.
        status_ =
            Logic.eGuildRaidStatus != GuildRaid_Calculate ? (Status)Logic.eGuildRaidStatus
            : Logic.IsWin ? Status.Raid_Success_Reward
            : Status.Raid_Fail_Reward;
        // The tick can bring this method here once a second, so without hasAsked a refused reward
        // would be asked for at that pace.
        if (Logic is { IsSettled: true, IsRewardable: true } && !hasAsked) FetchRewards();
        guildRaidButton_.SetToggleStatus(status_);
        SetButton();
    }

    public void SetButton()
    {
        desc_.SceneObject.SetActive(status_ == Status.Raid_DeActive);
        idle_.SetActive(isOpen_ && status_ == Status.Raid_DeActive);
        runningObj_.SetActive(status_ != Status.Raid_DeActive);
        bool runs = status_ != Status.Raid_DeActive;
        GuildLooks.ShowScene(scene_, runs ? $"{Logic.Boss.Dungeon.DungeonResources}/{Logic.Boss.Skin.Model}" : Usual);
        // The texts below belong to the hidden panel, so an idle tile skips them. After the fight
        // they depend on the settling: first that rewards are being counted, with no time, then a
        // waiting reward, if there is one, and the countdown to the next raid.
        if (!runs) return;
        (difficulty_.text, bossName_.text) = ($"[{RaidBoss.DifficultyName((int)Logic.SelectedDifficulty)}]", Logic.Boss.Name);
        (alram_.text, remainTime_.text) = status_ switch
        {
            Status.Raid_Preparing => (Preparing.zorSystemString(), GuildRaidActions.Countdown(BeginsIn, Logic.GuildRaidStartTime)),
            Status.Raid_Progress => (Texts.UnderWay.zorSystemString(), GuildRaidActions.Countdown(EndsIn, Logic.GuildRaidEndTime)),
            _ when !Logic.IsSettled => (Texts.CountingRewards.zorSystemString(), ""),
            _ => (
                Logic.IsRewardable ? GuildRaidActions.RewardWaits.zorSystemString() : "",
                GuildRaidActions.Countdown(GuildRaidActions.RaidBreak, Logic.NextGuildRaidActiveTime)
            ),
        };
        // The bar is for a raid under way, or for a lost one once settled; a won raid and one in
        // preparation show none.
        hpBar_.SceneObject.SetActive(status_ == Status.Raid_Progress || status_ == Status.Raid_Fail_Reward && Logic.IsSettled);
        // Cast before dividing, or whole numbers would give 0 until the bar is full: 300 of 900 is
        // 0.33. The lower limit of 1 avoids dividing by zero.
        hpBar_.Value = (float)Logic.ShownDamage / Math.Max(1, Logic.MaxHP);
    }

    /// <summary>
    /// The first obstacle found is the one the player is told about, and the view changes when none
    /// is left. The stage is checked anew, while isOpen_ dates from the last CheckContentOpen.
    /// </summary>
    public void OnClick()
    {
        if (!TownWays.IsOffered(Content)) return;
        if (!ContentHelper.CheckContentsEntrance(Content.NeedDungeon, false)) TownWays.TellNeededStage(Content);
        else if (!isOpen_) Dialog.Note(Texts.GuildTooSmall);
        else if (TownWays.IsSwitchedOn(Content)) Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.GuildRaidView);
    }

    protected override void OnEnabled()
    {
        Listen<TimeEvent>(OnTimeEvent);
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
    }

    protected override void OnDisabled() => ListenNoMore();

    /// <summary>After a failure it is asked again only when the status has been read anew.</summary>
    private void FetchRewards()
    {
        // Read before the request, because the shared raid state may have changed by the time the
        // answer opens the popup.
        bool isWin = Logic.IsWin;
        hasAsked = true;
        // hasAsked is already set at this point, so an event that comes during a request doesn't
        // lead to a second one right after it.
        if (isAsking) return;
        isAsking = true;
        GuildRaid.OnRequestGuildRaidReward(answer =>
        {
            isAsking = false;
            // Without a positive answer no popup opens, and the next raid event allows another
            // try.
            if (answer is { Result: true })
                UIManager.OpenUI(
                    eUIType.lobby_GuildRaidRewardPopup,
                    new uGuildRaid_RewardPopup.Param { isSuccess = isWin, rewardResp = answer }
                );
        });
    }

    private void OnGuildRaidEvent(GuildRaidEvent news)
    {
        // Cleared before the status is worked out, so that this very call may ask for the reward.
        hasAsked = false;
        SetGuildRaidStatus();
    }

    private void OnTimeEvent(TimeEvent tick)
    {
        // Redraws once a second to keep the countdown texts moving, as SetButton writes them as
        // plain text.
        if (tick.interval == 1 && isOpen_ && Logic.IsActive && (Logic.IsRewardable || !Logic.EndCoolDown())) SetGuildRaidStatus();
    }
}

/// <summary>A sign for each phase of the raid.</summary>
public class uGuildRaidButton : QelScenelet, ILook
{
    /// <summary>
    /// The values up to Max are indexes into signs and statusToggle_, so a new phase needs a sign
    /// at the same position.
    /// </summary>
    public enum Status { Raid_DeActive, Raid_Preparing, Raid_Progress, Raid_Success_Reward, Raid_Fail_Reward, Max }

    private static readonly string[] signs = ["none", "hourglass", "sword", "cup", "skull"];

    [Ui] private List<ToggleBG> statusToggle_;

    Box ILook.Look() =>
        Layers(Several(out statusToggle_, signs.Length, (out toggle, i) => Either(out toggle, Picture(signs[i], 24), null))).Size(24);

    public void SetToggleStatus(Status status)
    {
        // Turns on the toggle of this phase and turns off the others; Max matches no toggle and
        // would leave them all off.
        foreach (var (phase, toggle) in statusToggle_.Index()) toggle.OnToggle(phase == (int)status);
    }
}
