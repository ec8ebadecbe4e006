/*
 * Gives leaders to the castles by pairing a member from one list with a post from the other. A
 * first click is kept in currMode and the select fields, a click of the other kind completes the
 * pair, and the same click again drops it. Clicks arrive as GuildWarOrganizationSelect messages;
 * each change of castle or pick goes out as a GuidlWarOrganizationModeChange, from which both
 * lists redraw. Place decides whether to ask first, Change sends the request, and Report clears
 * the marks once the answer is there.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The commander gives each castle its leaders: he picks a member and a post, in either order.</summary>
[Template("uis/kor/lobby/lobby_guildwarorganizationsettingpopup"), Window(eUIType.lobby_guildWarOrganizationSettingPopup)]
public partial class uGuildWar_OrganizationSettingPopup : WarPopup, ILook
{
    /// <summary>
    /// The mode travels in the message as an int and is cast back by the entry lists.
    /// </summary>
    public enum Mode { None, MemberSelectedMode, LeaderSelectedMode }

    private const int MoveText = 11349, PlacedText = 11344, ReleasedText = 11345, FilledText = 11251, IncompleteText = 11498;
    private const int WithdrawnText = 11499;
    /// <summary>
    /// The castles' names have consecutive numbers, so tab i shows text 7510101 + i.
    /// </summary>
    private const int FirstCastleName = 7510101;
    private const float PostHeight = 112;
    private static readonly string[] flags = ["flag", "shield", "crown"];

    [Ui] private List<Toggle> tab_;
    [Ui] private uGuildWar_OrganizationSettingEntryList entryList_, leadersEntryList_;
    [Ui] private Transform emblemTrans_;
    [Ui] private Image castle_;
    [Ui] private QelText castleName_;

    /// <summary>The leaders on the tabs of the castles.</summary>
    [Ui] private List<Image> holders_;

    /// <summary>The flags of the outer castles, the inner one and the highest.</summary>
    [Ui] private List<SceneObject> flagpoleList;
    private uGuildEmblem? emblem_;
    private CastleType castleType;
    /// <summary>
    /// While this is None, selectPosition and selectUid mean nothing; ClearMarks leaves their old
    /// values in place.
    /// </summary>
    private Mode currMode;
    private int selectPosition;
    private long selectUid;

    Box ILook.Look() => Popup("", PopupSize.Full, Title("title"), OnClose,
        Castles(),
        Row(
                Panel(
                        Column(
                                Space(),
                                Row([
                                        GuildLooks.Emblem(out emblemTrans_, 52),
                                        Heading(out castleName_).Tint(Theme.Gold).Grow(),
                                        .. Several(out flagpoleList, flags.Length, Crest),
                                    ])
                                    .On("tooltip")
                                    .Pad(14, 5)
                            )
                            .Pad(10)
                            .Before(out castle_)
                            .Grow(),
                        Widget(out leadersEntryList_).Height(PostHeight),
                        Paragraph("about").Tint(Theme.Muted),
                        Button(OnClickAutoSetup).WithIcon("star")
                    )
                    .Width(500),
                Widget(out entryList_).Grow()
            )
            .Grow());

    private static Box Crest(out SceneObject flag, int i) => Picture(flags[i], 40).As(out flag);

    private Box Castles()
    {
        const float Face = 38, Inset = 10;
        var names = Enumerable.Range(FirstCastleName, (int)CastleType.Count).Select(static name => Words.Of(eZorStringType.Level, name));
        var tabs = Tabs(out tab_, OnChangeTab, [.. names]);
        // Gets one picture per tab in tab order, so that entry i belongs to castle Acropolis + i;
        // ShowHolders counts on that.
        holders_ = [];
        foreach (var tab in tab_)
        {
            // Moves the name 48 to the right, 10 of inset and 38 of face, to make room for the
            // holder's picture.
            foreach (var name in tab.SceneObject.GetComponentsInChildren<Text>(includeInactive: true))
                name.Rect.OffsetMin = name.Rect.OffsetMin with { X = Inset + Face };
            var holder = new SceneObject("holder", tab.SceneObject, ui: true);
            holder.Rect.Hold(Alignment.MiddleLeft, Inset, 0, Face, Face);
            holders_.Add(holder.AddComponent<Image>());
            // The picture lies on the tab and must not catch the clicks meant for it.
            holders_[^1].RaycastTarget = false;
        }
        return tabs;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
        Listen<GuildWarOrganizationSelect>(OnSelectUser);
    }

    public void Init()
    {
        // Both lists have to listen before OnChangeTab sends its message, which gives them their
        // first rows.
        entryList_.Init(isLeader: false);
        leadersEntryList_.Init(isLeader: true);
        // Otherwise a popup shown again on the first castle would leave OnChangeTab at its first
        // check and refresh nothing.
        castleType = CastleType.None;
        OnChangeTab(0);
        tab_.ShowFirst();
        uGuildEmblem.Show(ref emblem_, emblemTrans_, Guild.instance.MyGuildRecord?.Image ?? 0);
    }

    public void OnChangeTab(int idx)
    {
        if (CastleType.Acropolis + idx == castleType) return;
        (castleType, currMode) = (CastleType.Acropolis + idx, Mode.None);
        // Castle number 1 gives index 2, the crown; 2 gives the shield; 3 and above all end at
        // index 0, the flag.
        foreach (var (i, flag) in flagpoleList.Index()) flag.SetActive(i == Math.Max(0, flags.Length - (int)castleType));
        Looks.ShowPlace(castle_, $"warfield/{(int)castleType}", Looks.Undimmed, PictureKinds.Castle);
        castleName_.text = GuildWar.CastleName((byte)castleType);
        ShowHolders();
        GuidlWarOrganizationModeChange.OnChangeTab(castleType);
    }

    public void OnClickAutoSetup() => GuildWar.SetAutoLeader(castleType, false, placed => Report(placed, FilledText));

    public override void OnClose()
    {
        // A guild that is registered for a match but lacks leaders can't simply leave: the player
        // is asked, and on his consent the registration is toggled. The popup then closes whatever
        // the result, but the note appears only on success.
        ClearMarks();
        if (!GuildWar.IsRegistMatch || !GuildWar.LacksLeaders) Close();
        else Dialog.Ask(IncompleteText, () => GuildWar.ToggleRegistMatching(result =>
        {
            Close();
            if (result == (int)GuildWar.ErrorType.Success) Dialog.Note(WithdrawnText);
        }));
    }

    private void Close()
    {
        base.OnClose();
        // Tells the listeners, after the window has closed, that the leaders may have changed.
        GuildWarStateUpdate.TempInstance.BroadCast();
    }

    /// <summary>
    /// Member 7 and then post 2 ends in Place(7, 2), and so does post 2 and then member 7. A second
    /// click of the same kind on another row changes nothing; the first pick stays. A release is
    /// carried out at once, whatever is picked.
    /// </summary>
    private void OnSelectUser(GuildWarOrganizationSelect click)
    {
        var (clicked, uid, position) = (click.isLeader ? Mode.LeaderSelectedMode : Mode.MemberSelectedMode, click.uID, click.position);
        if (click.isRelease) Change(uid, CastleType.None, 0, ReleasedText);
        else if (currMode == Mode.None)
        {
            (currMode, selectPosition, selectUid) = (clicked, position, click.isLeader ? 0 : uid);
            GuidlWarOrganizationModeChange.OnSelectMode(true, (int)currMode, castleType, selectPosition, selectUid);
        }
        else if (currMode != clicked) Place(click.isLeader ? selectUid : uid, click.isLeader ? position : selectPosition);
        else if (click.isLeader ? position == selectPosition : uid == selectUid) ClearMarks();
    }

    private void Place(long uid, int position)
    {
        // The pick can go now, since uid and position were handed over as values.
        ClearMarks();
        var (member, occupant) = (GuildWar.FindMember(true, uid), GuildWar.HolderOf(castleType, position));
        // Nothing is left to do for an unknown member, or for one who already holds this very
        // post.
        if (member is null || member == occupant) return;
        // Only a free member on a vacant post goes through without a question. The question names
        // the occupant's castle, or the member's present one if the post is vacant.
        if (occupant is null && member.castle == 0) Request();
        else Dialog.Ask(ResultTexts.Format(MoveText, GuildWar.CastleName((occupant ?? member).castle)), Request);

        void Request() => Change(uid, castleType, position, PlacedText);
    }

    /// <summary>
    /// Serves placing and releasing alike; a release passes CastleType.None and position 0.
    /// </summary>
    private void Change(long uid, CastleType castle, int position, int doneText) =>
        GuildWar.ChangeLeader(uid, castle, (byte)position, result => Report(result == (int)GuildWar.ErrorType.Success, doneText));

    /// <summary>
    /// A failure gives no note here, but the marks are cleared and the holders read anew either
    /// way.
    /// </summary>
    private void Report(bool done, int text)
    {
        if (done) Dialog.Note(text);
        ClearMarks();
    }

    private void ClearMarks()
    {
        currMode = Mode.None;
        ShowHolders();
        // The message also makes both lists rebuild their rows, which is how they come to show a
        // finished change.
        GuidlWarOrganizationModeChange.AllChangeSelectMode(false, castleType);
    }

    /// <summary>Who leads each castle, or that it still waits for somebody.</summary>
    private void ShowHolders()
    {
        foreach (var (i, face) in holders_.Index())
        {
            var castle = CastleType.Acropolis + i;
            // Takes the holder of the first post, even if that is null: a castle whose first post
            // is vacant shows the help icon though a later post may be filled.
            var leader = WarRules.LeaderPosts(castle).Select(post => GuildWar.HolderOf(castle, post.AutoDispose)).FirstOrDefault();
            Looks.Show(face, leader is not null ? IconAtlases.Face($"{leader.image}") : Theme.Icon("help"));
        }
    }
}
