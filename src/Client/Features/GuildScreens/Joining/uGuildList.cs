using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static GuildLooks;
using static Kit;
using ListedGuild = Qel.Objects.Guild;

/// <summary>Guilds that were suggested or found, below the one that the player has applied to or the time that he must wait.</summary>
[Template("uis/kor/lobby/guild_list")]
public class uGuildList : uGuildListBase<uGuildListSlot, ListedGuild>, ILook
{
    public enum SortType { GuildLevel, GuildName, GuildMemberCount, GuildJoinCondition, Max }

    [Ui] private uGuildListSlot joinWaitingGuild_;
    [Ui] private uGuildWaitTime waitTime_;

    public List<ListedGuild> GuildList => Entries;

    Box ILook.Look() => Column(
        Widget(out waitTime_).Hidden(), Widget(out joinWaitingGuild_).Hidden(),
        Row(
                Head("level", OnToggleGuildLevel).Width(148),
                Head("uGuild.name", OnToggleGuildName).Grow(),
                Head("uGuild.members", OnToggleGuildMemberCount).Width(130),
                Head("uGuild.admission", OnToggleJoinCondition).Width(468)
            )
            .Pad(22, 0),
        Lines("empty")).Tight().BelowTabs();

    public override void Show()
    {
        base.Show();
        Listen<GuildEvent>(OnGuildEvent);
        Listen<QelNotify.TimeEvent>(OnTime);
        Refresh();
    }

    public override void Hide()
    {
        ListenNoMore();
        base.Hide();
    }

    public override void Refresh()
    {
        // Reading the own guild refreshes all screens; a member gets no suggestions.
        if (Guild.instance.MyGuildRecord is not null) return;
        waitTime_.SceneObject.SetActive(false);
        Guild.instance.RequestGuildWaitUserGuildList(ShowWait);
        Guild.instance.RequestGuildSuggestion(Replace);
    }

    public void OnToggleGuildLevel() => SortData((int)SortType.GuildLevel);
    public void OnToggleGuildName() => SortData((int)SortType.GuildName);
    public void OnToggleGuildMemberCount() => SortData((int)SortType.GuildMemberCount);
    public void OnToggleJoinCondition() => SortData((int)SortType.GuildJoinCondition);

    protected override bool StartsWithLeast(int type) => (SortType)type is SortType.GuildName or SortType.GuildJoinCondition;

    protected override IEnumerable<ListedGuild> Sorting(int type, bool descending) => ((SortType)type switch
    {
        SortType.GuildLevel => By(Entries, static guild => guild.Info!.Level, descending),
        SortType.GuildName => By(Entries, static guild => guild.Info!.Name, descending),
        SortType.GuildMemberCount => By(Entries, static guild => guild.Info!.UserCnt, descending),
        _ => By(Entries, static guild => (guild.Info!.IsPublic, guild.Info.JoinLv), descending),
    }).ThenBy(static guild => guild.Info!.Name);

    protected override void Fill(uGuildListSlot slot, ListedGuild guild, int index) => slot.Init(guild, false);

    private void ShowWait(bool hasApplied)
    {
        waitTime_.completeCallBack_ = Refresh;
        waitTime_.SceneObject.SetActive(!Guild.instance.IsPossibleJoin);
        joinWaitingGuild_.SceneObject.SetActive(hasApplied);
        if (hasApplied) joinWaitingGuild_.Init(Guild.instance.JoinWaitingGuildRecord, true);
    }

    /// <summary>Meanwhile the guild may have decided. If it has taken the player in, that leads to it.</summary>
    private void OnTime(QelNotify.TimeEvent message)
    {
        if (message.interval == 60 && Guild.instance.JoinWaitingGuildRecord is not null)
            Guild.instance.RequestGuildWaitUserGuildList(ShowWait, blocks: false);
    }

    private void Replace(List<ListedGuild> guilds)
    {
        GuildList.ForEach(ListedGuild.Push);
        ForgetOrder();
        List(guilds.FindAll(static guild => guild?.Info is not null));
    }

    private void OnGuildEvent(GuildEvent message)
    {
        if (message is { eventType: GuildEvent.EventType.Search, param: string name })
            Guild.instance.RequestFindGuildList(name, () => Replace(Guild.instance.GuildList));
        else if (message.eventType == GuildEvent.EventType.RefreshUI)
            Refresh();
    }
}

[Template("uis/kor/lobby/guild_listslot")]
public class uGuildListSlot : uGuildSlotBase, ILook
{
    private const int MustWait = 1100002;

    [Ui] private QelText guildLevel_, masterName_, limitedLevel_, joinCondition_;
    [Ui] private ToggleBG applyLook_, joinLook_;
    [Ui] private SceneObject status_, unableJoin_, waitingJoin_, joinRequstBtn_, joinImmediatelyBtn_, cancleJoinBtn_;

    Box ILook.Look() =>
        Parchment.Line(
                Emblem(out emblemTransform_, 58),
                Value(out guildLevel_).Tint(Theme.Gold).Width(80),
                Column(Value(out guildName_), Note(out masterName_)).Tight().Left().Grow(),
                Label(out memberCount_).Width(130),
                Layers(
                        Column(Label(out joinCondition_), Note(out limitedLevel_)).Flush().Left().As(out status_),
                        Label(GuildWords.ClosedText).Tint(Theme.Muted).As(out unableJoin_),
                        Label("waiting").Tint(Theme.Gold).As(out waitingJoin_)
                    )
                    .Width(220),
                IconButton("info", OnGuildDetailInfoPopup),
                Row(
                        Button(OnGuildJoin, "apply").Dimmable(out applyLook_).Width(170).As(out joinRequstBtn_),
                        Button(OnGuildJoin, "join").Main().Dimmable(out joinLook_).Width(170).As(out joinImmediatelyBtn_),
                        Button(OnCancleGuildJoin).Neutral().Width(170).As(out cancleJoinBtn_)
                    )
                    .Width(170)
            )
            .Height(74);

    public void Init(ListedGuild? guild, bool isWaiting)
    {
        if ((guild_ = guild)?.Info is not { } info)
        {
            QelDebug.Log("guild or guild info is null!");
            return;
        }
        Show(info);
        guildLevel_.text = GuildWords.Level(info.Level);
        masterName_.text = info.MasterName.AsPlain();
        joinCondition_.text = GuildWords.Admission(info.IsPublic);
        limitedLevel_.SetSystemString(Texts.LevelOrHigher, info.JoinLv);
        limitedLevel_.Color = Qel.Logics.User.instance.Level >= info.JoinLv ? Parchment.Ink : Parchment.Worse;
        status_.SetActive(!isWaiting && info.IsPublic != GuildAdmission.Closed);
        unableJoin_.SetActive(!isWaiting && info.IsPublic == GuildAdmission.Closed);
        waitingJoin_.SetActive(isWaiting);
        cancleJoinBtn_.SetActive(isWaiting);
        foreach (var look in (ToggleBG[])[applyLook_, joinLook_]) look.OnToggle(Guild.instance.IsPossibleJoin);
        joinImmediatelyBtn_.SetActive(!isWaiting && info.IsPublic == GuildAdmission.Open);
        joinRequstBtn_.SetActive(!isWaiting && info.IsPublic == GuildAdmission.ByApplication);
    }

    public void OnGuildJoin()
    {
        if (!Guild.instance.IsPossibleJoin) Dialog.Note(MustWait);
        else if (guild_ is not null && Guild.TakeTurn()) Guild.instance.RequestGuildJoin(guild_);
    }

    public void OnGuildDetailInfoPopup() => OpenDetails(isRankKnown: true, GuildInfoFlag.GuildWarRank);

    public void OnCancleGuildJoin()
    {
        if (guild_?.Info is { } info && Guild.TakeTurn())
            Guild.instance.RequestJoinGuildCancel(info.GuildId, GuildRules.OwnApplication, GuildEvent.OnRefreshUI);
    }
}

/// <summary>How long a player who has left a guild must wait; it hides itself afterwards.</summary>
public class uGuildWaitTime : QelScenelet, ILook
{
    private const int waitTimeFormatIndex_ = 4148;

    public Action? completeCallBack_;

    [Ui] private QelText time_;

    Box ILook.Look() => Strip(Picture("hourglass", 30), Value(out time_).Tint(Theme.Gold)).Center().Height(52);

    public void SetTime() =>
        time_.SetSystemString(waitTimeFormatIndex_, Utill.DateTime(Guild.instance.LeaveWaitTime - TimeHelper.GetUtcNow()));

    protected override void OnFrame()
    {
        if (!Guild.instance.IsPossibleJoin)
        {
            SetTime();
            return;
        }
        SceneObject.SetActive(false);
        completeCallBack_?.Invoke();
        completeCallBack_ = null;
    }
}
