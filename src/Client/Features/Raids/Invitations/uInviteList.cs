/*
 * Lists friends and guild members who can be invited and lets the player choose several or invite
 * one at once. Init asks the raid logic for candidates; ShowCandidates turns the answer into
 * entries sorted by power and fills the scroll, whose slots draw them. The chosen ids live in one
 * list shared by the caller, this list and every slot, so a click is seen by all of them, and
 * Chosen announces it. A refused guest is removed through DeleteInviteRefresh, and Counted reports
 * after each refill whether anybody is left.
 */
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Who can be invited, the weakest first.</summary>
public class uInviteList : uFrameListBase<uInviteUserSlot>, ILook
{
    [Ui] private SceneObject raidDesc_, guildRaidDesc_, emptyDesc_;

    /// <summary>
    /// The caller's own list and not a copy: replacing it here would cut the caller off from the
    /// choices.
    /// </summary>
    private List<long> selectList_ = [];

    public List<InviteUserInfo> InviteList { get; } = [];

    /// <summary>Hears whether there is anybody to invite.</summary>
    public Action<bool>? Counted { get; set; }

    /// <summary>Hears that somebody was chosen, or no longer is.</summary>
    public Action? Chosen { get; set; }

    Box ILook.Look()
    {
        var list = ListOf(out scrollRectEx_).OrEmpty(out emptyDesc_, "empty", "flag");
        // The flag needs room above the words.
        list.Least = new(0, 230);
        return Column(Layers(Note("raid").Center().As(out raidDesc_), Note("guildRaid").Center().As(out guildRaidDesc_)), list);
    }

    /// <param name="callback">Follows when the candidates have come.</param>
    public void Init(List<long> selectList, Action? callback)
    {
        selectList_ = selectList;
        var content = Dungeon.instance.BattleDungeonType;
        raidDesc_.SetActive(content == DungeonType.Raid);
        guildRaidDesc_.SetActive(content == DungeonType.Guild_Raid);
        // A content without raid logic sends no request, and the callback then does not run.
        if (IRaidLogic.Of(content) is { } logic) logic.OnRequestPartyInviteUserList(() =>
        {
            // The answer may come after the list was destroyed, when its scroll can no longer be
            // used.
            if (this == null) return;
            ShowCandidates(logic);
            callback?.Invoke();
        });
    }

    public override void Hide()
    {
        scroll_.Clear();
        InviteList.Clear();
        base.Hide();
    }

    public void DeleteInviteRefresh(InviteUserInfo entry)
    {
        // An entry already gone, perhaps because the list was refilled meanwhile, changes nothing.
        if (!InviteList.Remove(entry)) return;
        // The choice goes along with the entry, or the caller would still count a guest no longer
        // listed. Chosen is called only if he had in fact been selected.
        if (selectList_.Remove(entry.UserId)) Chosen?.Invoke();
        RefreshScroll();
    }

    internal void ShowCandidates(IRaidLogic logic)
    {
        InviteList.Clear();
        // The sort is stable and friends are put first, so at equal power a friend stands above a
        // guild member.
        InviteList.AddRange(GetSortBattlePoint(MakeInviteList(logic)));
        RefreshScroll();
    }

    internal static InviteUserInfo Entry(Action<InviteUserInfo> fill)
    {
        var entry = new InviteUserInfo();
        fill(entry);
        return entry;
    }

    /// <summary>
    /// Candidates may arrive before the slots are made, so the list is drawn again once they are.
    /// </summary>
    protected override void OnMakeSlotComplete() => RefreshScroll();

    protected override void OnCallback_ScrollItemSetup(int index, uInviteUserSlot item)
    {
        if (index < InviteList.Count) item.Init(selectList_, InviteList[index], DeleteInviteRefresh, Chosen);
    }

    private static IEnumerable<InviteUserInfo> MakeInviteList(IRaidLogic logic) =>
        logic
            .InviteFriendList.Select(static friend => Entry(entry => entry.SetFriend(friend)))
            .Concat(logic.InviteGuildUserList.Select(static member => Entry(entry => entry.SetGuildUser(member))));

    private static IEnumerable<InviteUserInfo> GetSortBattlePoint(IEnumerable<InviteUserInfo> entries) =>
        entries.OrderBy(static entry => entry.BattlePower);

    /// <summary>
    /// Slots are filled again from InviteList through OnCallback_ScrollItemSetup, so the list must
    /// be complete before this is called.
    /// </summary>
    private void RefreshScroll()
    {
        scroll_.Clear();
        scroll_.SetScrollSize(InviteList.Count, false);
        scroll_.SetScrollPosition(0);
        emptyDesc_.SetActive(InviteList.Count == 0);
        Counted?.Invoke(InviteList.Count > 0);
    }
}

[Template("uis/kor/lobby/raid_invite_slot")]
public partial class uInviteUserSlot : QelUIScenelet, ILook
{
    private const int FriendText = 4550;

    private const float PortraitWidth = 88, PortraitHeight = 70, Height = 82;

    [Ui] private QelText inviteTypeText_, userLevel_, userName_, guildName_, lastSeen_, battlePower_, enterCount_;
    [Ui] private PlayerPortrait icon_;
    [Ui] private SceneObject enterCountObj_, checkObj_, check_, light_;

    private InviteUserInfo inviteUserInfo_ = new();
    private List<long> selectList_ = [];
    /// <summary>
    /// Called when the guest refuses, to take him off the list; null where the line stands alone.
    /// </summary>
    private Action<InviteUserInfo>? DelRefresh;
    private Action? chosen;

    internal static Qel.Shared.Friend Sample =>
        new()
        {
            FriendId = 77,
            Name = "Juniper",
            Level = 42,
            Image = Qel.Logics.User.instance.Profile.Image,
            BattlePoint = 18_450,
        };

    private static bool IsGuildRaid => Dungeon.instance.BattleDungeonType == DungeonType.Guild_Raid;

    /// <summary>A click anywhere on the line chooses it; the small letter at its end invites at once.</summary>
    Box ILook.Look()
    {
        var line = Parchment.Line(
                PlayerPortrait.Look(out icon_, PortraitWidth, PortraitHeight),
                Column(Value(out userName_), Row(Note(out userLevel_), Note(out inviteTypeText_)).Left()).Flush().Left().Width(148),
                Column(Label(out guildName_), Note(out lastSeen_)).Flush().Left().Grow(),
                Row(Picture("horn", 24), Label(out enterCount_)).Tight().Hug().As(out enterCountObj_),
                Row(Picture("sword", 22), Label(out battlePower_)).Tight().Hug(),
                IconButton("search", OnDetail).Size(44),
                IconButton("mail", OnInvite).Size(44),
                Row(Picture("check", 32).As(out check_)).On("inset").Center().Size(38).Over(new Box("rim").On("frame").Size(40))
                    .As(out checkObj_))
            .Gap(8)
            .Pad(8, 6)
            .Height(Height)
            .WithOwnLight(out light_)
            .As(out Image ground)
            .As(out Button choice)
            .OnClick(OnClick);
        (ground.RaycastTarget, choice.Look) = (true, StateLook.None);
        return line;
    }

    /// <summary>
    /// Entries are limited only in a guild raid and known only of guild members, so a friend passes
    /// in any case. With a limit of 3, a member with a count of 2 could still be chosen and one
    /// with 3 could not.
    /// </summary>
    public static bool HasEntriesLeft(InviteUserInfo guest) =>
        !IsGuildRaid || guest.GuildUser is not { } member || member.RaidCount < ItemConst.GuildRaidTicketMax;

    public void Init(List<long> selectList, InviteUserInfo entry, Action<InviteUserInfo>? remove, Action? chosen)
    {
        selectList_ = selectList;
        // Stored before the texts are filled, because Show reads the power from it and SetSelected
        // the id.
        inviteUserInfo_ = entry;
        DelRefresh = remove;
        this.chosen = chosen;
        if (entry.Friend is { } friend) SetFriendInfo(friend);
        else if (entry.GuildUser is { } member) SetGuildUserInfo(member);
        // The count is shown only where it limits somebody: for a guild member in a guild raid.
        enterCountObj_.SetActive(IsGuildRaid && entry.GuildUser is not null);
        enterCount_.text = $"{entry.GuildUser?.RaidCount ?? 0}/{ItemConst.GuildRaidTicketMax}";
        // A member without entries loses his checkbox, and OnClick ignores him by the same test.
        checkObj_.SetActive(HasEntriesLeft(entry));
        SetSelected();
    }

    public void OnClick()
    {
        if (!HasEntriesLeft(inviteUserInfo_)) return;
        // Remove tells whether he was chosen: if so he no longer is, and if not he is added. This
        // keeps an id from being entered twice by clicks.
        if (!selectList_.Remove(inviteUserInfo_.UserId)) selectList_.Add(inviteUserInfo_.UserId);
        SetSelected();
        chosen?.Invoke();
    }

    public void OnInvite()
    {
        // The guest is held apart from the field, since the scroll may give this line to another
        // before the answer comes. The popup supplies the content, so without it nothing is sent.
        var (popup, guest) = (UIManager.GetUI<uInvitePopup>(eUIType.lobby_InvitePopup), inviteUserInfo_);
        if (popup != null)
            IRaidLogic.Of(popup.DungeonType)?.OnRequestUserPartyInvite([guest.UserId], reached => InviteComplete(guest, reached > 0));
    }

    public void OnDetail() => UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(inviteUserInfo_.UserId, false, true));

    private void SetFriendInfo(Qel.Shared.Friend friend)
    {
        Show(FriendText, friend.Image, friend.Level, friend.Name);
        // An empty guild name means he has no guild, and a text says so in its place.
        guildName_.text = friend.GuildName.Length == 0 ? Texts.NoGuild.zorSystemString() : friend.GuildName.AsPlain();
        lastSeen_.text = uFriendSlot.LastSeen(friend);
    }

    private void SetGuildUserInfo(GuildUserRecord member)
    {
        Show(Texts.GuildMember, member.Image, member.Level, member.Name);
        // A guild member shares the player's guild, so the name is taken from the player's own
        // guild record and is blank without one.
        guildName_.text = (Qel.Logics.Guild.instance.MyGuildRecord?.Name ?? "").AsPlain();
        lastSeen_.text = uFriendSlot.LastSeen(member.IsOnline, member.LastLogoffTime);
    }

    private void Show(int kindText, int image, int level, string name)
    {
        icon_.Show(image);
        PartyCard.SetLevelString(userLevel_, level);
        inviteTypeText_.text = kindText.zorSystemString();
        userName_.text = name.AsPlain();
        // The power comes from the stored entry, which serves friends and guild members alike, and
        // is the value the list is sorted by.
        battlePower_.text = Utill.GetNumericString(inviteUserInfo_.BattlePower);
    }

    private void SetSelected()
    {
        // Read from the shared list each time, so a line reused while scrolling shows the right
        // mark for its new guest.
        bool isChosen = selectList_.Contains(inviteUserInfo_.UserId);
        check_.SetActive(isChosen);
        light_.SetActive(isChosen);
    }

    private void InviteComplete(InviteUserInfo guest, bool result)
    {
        // The invitation counts as sent if it reached at least one player.
        Dialog.Note(result ? uInvitePopup.SentText : uInvitePopup.RefusedText);
        // Success closes the whole popup. A refusal keeps it open and removes the guest, if this
        // line still exists to pass him on.
        if (result) UIManager.CloseUI(eUIType.lobby_InvitePopup);
        else if (this != null) DelRefresh?.Invoke(guest);
    }
}
