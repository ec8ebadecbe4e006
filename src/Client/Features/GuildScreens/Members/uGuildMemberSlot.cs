/*
 * Draws one line about a player and sends the requests of its buttons. Look builds each group of
 * the line once and keeps them in layouts_, in the order of the bits of ViewType. Init takes the
 * record and the view, and Refresh fills in the texts and shows just the groups whose bits are
 * set. Requests about the guild go through Guild and are given Represh, by which the owner of the
 * list learns of their success.
 */
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using static GuildLooks;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The line of a member, an applicant or somebody to invite.</summary>
[Template("uis/kor/lobby/guild_memberslot")]
public class uGuildMemberSlot : QelUIScenelet, ILook
{
    /// <summary>Each bit shows one group of the line.</summary>
    [Flags]
    public enum ViewType
    {
        /// <summary>
        /// The position of a bit is the index of its group in layouts_: Name is bit 0 and Admin is
        /// bit 9. A new value needs a group at the same place in Look.
        /// </summary>
        None = 0, Name = 1, Grade = 2, BattlePoint = 4, Status = 8, RequestDay = 16, InviteDay = 32, ApplyJoin = 64, Invite = 128,
        CancleInvite = 256, Admin = 512,
        DefaultType = Name | BattlePoint,
        MemberListType = DefaultType | Grade | Status,
        ApplyJoinType = DefaultType | Status | ApplyJoin,
        InviteType = DefaultType | Status | Invite,
        InviteListType = DefaultType | InviteDay | CancleInvite,
        /// <summary>
        /// Comes to 1 + 2 + 4 + 8 + 512 = 527, which shows the groups 0, 1, 2, 3 and 9.
        /// </summary>
        AdminType = MemberListType | Admin,
    }

    private const int ExpelQuestion = 4246, GuildFull = 4175, TooManyInvited = 4176, MemberAlready = 60130002;

    [Set] private List<SceneObject> layouts_ = [];
    [Ui] private QelText name_, level_, grade_, battlePoint_, status_, requestDay_, inviteDay_;
    [Ui] private LineFigure icon_;
    [Ui] private Image crown_, edge_;
    [Ui] private Button adminGradeBtn_, adminScornBtn_;
    [Ui] private SceneObject friendlyBtn_;
    [Ui] private LayoutElement buttons_;
    private ViewType viewType_ = ViewType.MemberListType;
    private GuildUserRecord? record_;

    /// <summary>Of the list, for when a request of this line has succeeded.</summary>
    public Action? Represh { get; set; }

    private static Guild Logic => Guild.instance;

    Box ILook.Look()
    {
        // The order is fixed by the bits of ViewType, and the slices below also count on it.
        Box[] groups =
        [
            Row(Heading(out name_).Hug(), Note(out level_)).Left(),
            Row(Picture(out crown_, "crown", 24), Label(out grade_)).Tight().Left(),
            Row(Picture("sword", 22), Value(out battlePoint_)).Tight().Left(),
            Label(out status_),
            Label(out requestDay_),
            Label(out inviteDay_),
            Row(Button(null, "refuse").OnClick(OnApplyJoin, false).Neutral(), Button(null, "accept").OnClick(OnApplyJoin, true).Main())
                .Hug(),
            Button(OnInvite, "uGuildMember.invite").Main(),
            Button(OnCancleInvite, "uGuildListSlot.OnCancleGuildJoin").Neutral(),
            Row(Named("crown", OnAdminGrade, "role").As(out adminGradeBtn_), Named("close", OnAdminScorn, "expel").As(out adminScornBtn_))
                .Hug(),
        ];
        adminScornBtn_.Transform.Find("icon")!.GetComponent<Image>()!.Color = HudLooks.Danger;
        layouts_ = [.. groups.Select(static group => group.Element)];
        // The duel button belongs to no group, so no bit governs it. It shares its row with the
        // last group, the buttons for role and expulsion.
        var buttons = Row(Named("sword", OnGoToFriendly, "duel").As(out friendlyBtn_), groups[^1]).Right().Width(194).As(out buttons_);
        // The first column takes name and grade; the second takes battle points, status, request
        // day and invite day. The groups 6 to 8, with the buttons to answer, invite and cancel,
        // follow on their own.
        var (who, standing) = (Column(groups.AsSpan(0, 2)).Tight().Left().Grow(), Column(groups.AsSpan(2, 4)).Tight().Left().Width(130));
        return Parchment
            .Line([who, standing, .. groups[6..^1], buttons])
            .WithOutcome(out edge_)
            .WithFigure(out icon_, 98)
            .OnClick(OnDetailBtn);

        static Box Named(string icon, Action click, Words words)
        {
            const float WordsHeight = 18;
            var button = IconButton(icon, click).Size(58);
            // The padding at the bottom moves the icon up and leaves room for the words laid over
            // the button.
            button.Element.GetComponent<LayoutGroup>()!.Padding = new(0, 0, 0, WordsHeight);
            return button.Over(Note(words).Tint(Theme.Cream).Center(), Alignment.LowerCenter, inset: 5);
        }
    }

    public void Init(GuildUserRecord record, ViewType viewType)
    {
        (record_, viewType_) = (record, viewType);
        Refresh();
    }

    public void Refresh()
    {
        // Before Init there is no record, and the line stays as it was built.
        if (record_ is not { } record) return;
        icon_.Show(record.Image);
        (name_.text, name_.Color) = (record.Name.AsPlain(), record.UserId == User.MyId ? Parchment.Golden : Parchment.Ink);
        level_.text = GuildWords.Level(record.Level);
        // Views without the grade pass 0 instead of the class, so the edge shows no role there.
        edge_.ShowRole(viewType_.HasFlag(ViewType.Grade) ? record.Class : 0);
        bool leads = (sbyte)record.Class is GuildType.Master or GuildType.ViceMaster;
        crown_.SceneObject.SetActive(leads);
        // Classes count from 1 and the icons from 0: class 1 takes icons[0], the crown, and class
        // 2 takes icons[1], the medal.
        if (leads) Looks.Show(crown_, Theme.Icon(uGuildPopup_ChangeClass.icons[record.Class - 1]));
        (grade_.text, grade_.Color) = (Logic.GetGradeText(record.Class), leads ? Parchment.Golden : Parchment.Ink);
        battlePoint_.text = Utill.GetNumericString(record.BattlePoint);
        status_.text = uFriendSlot.LastSeen(record.IsOnline, record.LastLogoffTime);
        status_.Color = record.IsOnline ? Parchment.Better : Parchment.Faded;
        // Both labels get the same date, as each belongs to a different bit and the view decides
        // which is seen. The false makes the text go by the date and not by whether the player is
        // online.
        requestDay_.text = inviteDay_.text = uFriendSlot.LastSeen(false, record.RegDate);
        // A smaller number is a higher class, so 2 may expel 3 and 4 but not another 2, nor
        // himself. If the player's own record is missing, the comparison with null is false and
        // the button stays locked.
        adminScornBtn_.Interactable = Logic.MyUserRecord?.Class < record.Class;
        // Below a manager there is only one class.
        adminGradeBtn_.Interactable = adminScornBtn_.Interactable && Logic.IsMaster;
        friendlyBtn_.SetActive(record.UserId != User.MyId);
        // Goes by Grade and not by Admin, so the lines of members keep the wide room even where
        // the role buttons are hidden. 58 is the width of the duel button alone.
        buttons_.MinWidth = buttons_.PreferredWidth = viewType_.HasFlag(ViewType.Grade) ? 194 : 58;
        // InviteListType is 1 + 4 + 32 + 256 = 293, so the bits 0, 2, 5 and 8 show name, battle
        // points, invite day and the cancel button. The exception below must come after this loop,
        // which would switch the role buttons on again.
        foreach (var (bit, group) in layouts_.Index()) group.SetActive(((int)viewType_ >> bit & 1) != 0);
        // Nobody changes his own role.
        if (record.UserId == User.MyId) layouts_[^1].SetActive(false);
    }

    /// <summary>
    /// Needs a record, so Init must have run before the line can be pressed.
    /// </summary>
    public void OnDetailBtn() => UIManager.OpenUI(eUIType.lobby_UserInformation, new uUserInfo.Param(record_!.UserId, true, true));

    public void OnAdminGrade() => UIManager.OpenUI(eUIType.lobby_GuildPopup_ChangeClass, record_);

    public void OnAdminScorn()
    {
        if (record_ is not { } member) return;
        uPopupCommon.OpenUI(PopupType.Confirm, string.Format(ExpelQuestion.zorSystemString(), member.Name.AsPlain()), OnAdminScornConfirm);

        // The line may show somebody else by then.
        void OnAdminScornConfirm(bool confirmed)
        {
            if (confirmed) Logic.RequestGuildKickOut(member, Represh);
        }
    }

    /// <summary>
    /// Accepting and refusing are one request, told apart by the flag that the two buttons pass.
    /// </summary>
    public void OnApplyJoin(bool isApply)
    {
        if (record_ is not null && Guild.TakeTurn()) Logic.RequestGuildAcceptJoin(record_, isApply, Represh);
    }

    public void OnInvite()
    {
        if (record_ is not { } guest || Guild.DoubleChekBlock) return;
        // The first obstacle that holds is the one told, and 0 means none. A list or record that
        // is missing counts as no obstacle, because its comparison gives null or false. Looking
        // here first means that a hopeless invitation neither takes a turn nor sends a request.
        int obstacle = Logic.MyGuildRecord?.UserList?.Exists(member => member.UserId == guest.UserId) == true ? MemberAlready
            : Logic.MyGuildRecord?.UserCnt >= GuildConst.GuildMemberMax ? GuildFull
            : Logic.InvitedUserCount >= GuildConst.GuildInviteListMax ? TooManyInvited
            : Logic.WaitingUserList?.Exists(invited => invited.UserId == guest.UserId) == true ? Texts.InvitedAlready : 0;
        if (obstacle > 0) Dialog.Note(obstacle);
        else if (Guild.TakeTurn()) Logic.RequestGuildInvitation(guest, Represh);
    }

    public void OnCancleInvite()
    {
        if (record_ is not null && Guild.TakeTurn()) Logic.RequestGuildInvitationCancel(record_, Represh);
    }

    /// <summary>
    /// The popup is opened by the callback of the request and not at the press. For the player's
    /// own line nothing happens.
    /// </summary>
    public void OnGoToFriendly()
    {
        if (record_ is null)
            QelDebug.Log("OnGoToFriendly record_ is null");
        else if (record_.UserId != User.MyId)
            Friendly.instance.RequestAsyncFriendlyPvPInfo(record_.UserId, static () => UIManager.OpenUI(eUIType.lobby_FriendlyEnterPopup));
    }
}
