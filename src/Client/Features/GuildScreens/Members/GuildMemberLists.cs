/*
 * Holds three lists that share one kind of slot: the guild's members, those who ask to join, and
 * players to invite. Their common base empties the list on Show and then calls Refresh, which each
 * list fills in its own way. Members come from MyGuildRecord and can be sorted; the other two send
 * a request and then read Guild.instance.GuildUserList. The view type given to the slot tells it
 * which list it is in.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using ViewType = uGuildMemberSlot.ViewType;

public abstract partial class uGuildMemberSlotListBase : uGuildListBase<uGuildMemberSlot, GuildUserRecord>
{
    public override void Show()
    {
        // Clears the entries and the chosen order, so Refresh has to follow it.
        base.Show();
        Refresh();
    }
}

[Template("uis/kor/lobby/guild_memberlist")]
public partial class uGuildMemberList : uGuildMemberSlotListBase, ILook
{
    /// <summary>
    /// The values double as column numbers. Heads are numbered as they are made, so the Order calls
    /// in Look have to keep this sequence, or the arrow appears on the wrong head.
    /// </summary>
    public enum SortType { Name, Class, BattlePoint, Status, Max }

    Box ILook.Look() => Column(
        Row(
            Order("name", OnToggleName),
            Order("class", OnToggleClass),
            Order("power", OnToggleBattlePoint),
            Order("seen", OnToggleStatus),
            Space(),
            Button(OnMemberGradeInfo, "uGuildPopup_GradeTip.title").WithIcon("info").Neutral().Height(44)
        ),
        Lines()).Tight().BelowTabs(GuildLooks.MemberListWidth);

    /// <summary>The lines have two rows of words, so what orders them stands above as on buttons.</summary>
    private Box Order(Words words, Action sort)
    {
        var head = Head(words, sort).On("pill").Pad(16, 0).Hug().As(out Image ground);
        ground.RaycastTarget = true;
        return head;
    }

    public override void Show()
    {
        Listen<GuildEvent>(OnRefresh);
        base.Show();
    }

    public override void Hide()
    {
        ListenNoMore();
        base.Hide();
    }

    public override void Refresh()
    {
        // Without a guild the lines stay as they are.
        if (Guild.instance.MyGuildRecord is not { } guild) return;
        // Relist keeps the chosen order and the place, so an event doesn't disturb a player who is
        // reading.
        Relist(guild.UserList ?? []);
    }

    public void OnToggleName() => SortData((int)SortType.Name);
    public void OnToggleClass() => SortData((int)SortType.Class);
    public void OnToggleBattlePoint() => SortData((int)SortType.BattlePoint);
    public void OnToggleStatus() => SortData((int)SortType.Status);
    public void OnMemberGradeInfo() => UIManager.OpenUI(eUIType.lobby_GuildPopup_GradeTip);

    // The master's class is 1.
    protected override bool StartsWithLeast(int type) => (SortType)type is SortType.Name or SortType.Class;

    /// <summary>
    /// Only the first key turns round; members who are equal in it stay in rising order of name.
    /// Status compares the pair, and true is greater than false: the first press sorts downwards,
    /// so those online come first, then those who left last.
    /// </summary>
    protected override IEnumerable<GuildUserRecord> Sorting(int type, bool descending) => ((SortType)type switch
    {
        SortType.Name => By(Entries, static member => member.Name, descending),
        SortType.Class => By(Entries, static member => member.Class, descending),
        SortType.BattlePoint => By(Entries, static member => member.BattlePoint, descending),
        _ => By(Entries, static member => (member.IsOnline, member.LastLogoffTime), descending),
    }).ThenBy(static member => member.Name);

    /// <summary>
    /// A manager gets the slots in their admin view.
    /// </summary>
    protected override void Fill(uGuildMemberSlot slot, GuildUserRecord member, int index) =>
        slot.Init(member, Guild.instance.IsManager ? ViewType.AdminType : ViewType.MemberListType);

    private void OnRefresh(GuildEvent message)
    {
        if (message.eventType == GuildEvent.EventType.RefreshUI) Refresh();
    }
}

[Template("uis/kor/lobby/guild_applyjoin")]
public class uGuildApplyJoin : uGuildMemberSlotListBase, ILook
{
    Box ILook.Look() => Column(Lines("empty")).BelowTabs(GuildLooks.MemberListWidth);

    public override void Show()
    {
        Listen<QelNotify.TimeEvent>(OnTime);
        base.Show();
    }

    public override void Hide()
    {
        // Ends the regular requests that OnTime makes while the list is open.
        ListenNoMore();
        base.Hide();
    }

    public override void Refresh() => Guild.instance.RequestGuildJoinWaitingList(OnRefreshGuildMemberListUp);

    protected override void Fill(uGuildMemberSlot slot, GuildUserRecord applicant, int index)
    {
        // Here the slot's callback requests the list anew, unlike in uGuildInvite.
        slot.Represh = Refresh;
        slot.Init(applicant, ViewType.ApplyJoinType);
    }

    /// <summary>
    /// Takes a copy, as uGuildInvite reads the same GuildUserList after its own requests and
    /// Entries shouldn't change with it.
    /// </summary>
    private void OnRefreshGuildMemberListUp() => List([.. Guild.instance.GuildUserList], keepsPlace: true);

    private void OnTime(QelNotify.TimeEvent message)
    {
        // Messages with another interval are passed over. This request comes without the player's
        // doing and is sent with blocks: false, while Refresh leaves that at its default.
        if (message.interval == 60) Guild.instance.RequestGuildJoinWaitingList(OnRefreshGuildMemberListUp, blocks: false);
    }
}

[Template("uis/kor/lobby/guild_invite")]
public class uGuildInvite : uGuildMemberSlotListBase, ILook
{
    [Ui] private InputField input_;
    [Ui] private GuildRefreshPause refreshBtn_;

    Box ILook.Look()
    {
        var look = Column(
            Lines("empty"),
            Row(
                Input(out input_, "name", GuildRules.LongestName).Width(340),
                Button(OnSearch, "uGuild.search").Main().WithIcon("search"),
                Space(),
                Button(OnRecommendUser, "uGuild.others").As(out refreshBtn_)
            ));
        // Bound by name, so that submitting the field does the same as the search button.
        input_.OnSubmit.Bind(this, nameof(OnSearch));
        return look.BelowTabs(GuildLooks.MemberListWidth);
    }

    /// <summary>
    /// Show calls this, so opening the list already asks for suggestions and starts the button's
    /// pause.
    /// </summary>
    public override void Refresh() => OnRecommendUser();

    public void OnRecommendUser()
    {
        Guild.instance.RequestGuildUserSuggestion(OnRefreshGuildMemberListUp);
        // The button can't be pressed until GuildConst.ListRefreshCooltime has passed or it is
        // disabled.
        refreshBtn_.Begin();
    }

    public void OnSearch()
    {
        // A name that fails the check sends nothing, and both the list and the typed words stay.
        if (Utill.CheckInputString(input_.Value, GuildRules.ShortestName, GuildRules.LongestName))
            Guild.instance.RequestUserFind(input_.Value, OnRefreshGuildMemberListUp);
    }

    protected override void Fill(uGuildMemberSlot slot, GuildUserRecord player, int index)
    {
        // Lists again what Guild.instance holds, without requesting new suggestions, so the
        // player's search results aren't replaced.
        slot.Represh = OnRefreshGuildMemberListUp;
        slot.Init(player, ViewType.InviteType);
    }

    /// <summary>
    /// Suggestions, searches and the slots' callback all end here.
    /// </summary>
    private void OnRefreshGuildMemberListUp()
    {
        List([.. Guild.instance.GuildUserList], keepsPlace: true);
        // Empties the field after suggestions as well as after a search.
        input_.Value = "";
        // The lines warn of invitations that can't be sent.
        Guild.instance.RequestGuildInvitationUserListCount(null);
    }
}
