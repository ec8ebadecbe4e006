/*
 * Lets a leader pick guests from a list and sends the invitations through the logic of the raid or
 * guild raid. Opening wires the list widget's callbacks, shows the list, listens for the end of
 * the refresh wait and then calls Init, which reads the battle's content type and loads the
 * candidates. The chosen ids live in one list that the widget is given and the buttons read. Both
 * invite buttons end in Invite, which picks the logic by content, reports the outcome and closes
 * the popup. The refresh wait is kept in Raid for both contents.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The leader invites friends and guild members to the raid or guild raid that is being prepared.</summary>
[Template("uis/kor/lobby/raid_invite_popup"), Window(eUIType.lobby_InvitePopup)]
public partial class uInvitePopup : UIBase, ILook
{
    internal const int SentText = 1300359, RefusedText = 1631;

    private const int RaidTitle = 1300354, GuildRaidTitle = 4244, NobodyChosenText = 1300358, NobodyText = 1300334, AllSentText = 1300335,
        InviteSomeText = 60198201;

    [Ui] private QelText title_, inviteLabel_;
    [Ui] private uInviteList uInviteList_;
    [Ui] private SceneObject refreshButton_;
    [Ui] private ToggleBG all_, chosen_;

    /// <summary>
    /// The widget is handed this very list at each refresh, so it is emptied in place and not
    /// replaced.
    /// </summary>
    private readonly List<long> selectUserIdList_ = [];

    public uInvitePopup() => layer_ = eUILayer.layer_popup;

    public DungeonType DungeonType { get; private set; } = DungeonType.None;

    Box ILook.Look() => Popup(PopupSize.Medium, Title(out title_), OnClose,
        Widget(out uInviteList_),
        Buttons(Button(OnRefreshList).Neutral().As(out refreshButton_),
            Button(OnInviteAll).Neutral().Dimmable(out all_),
            Button(OnInvite, out inviteLabel_).Main().Dimmable(out chosen_))).WithPopupScene(BossColours.Crown);

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Both callbacks are set before the list is shown and filled, so that no count or choice
        // goes unheard.
        uInviteList_.Counted = all_.OnToggle;
        uInviteList_.Chosen = ShowChosen;
        uInviteList_.Show();
        Listen<InviteRenewalButtonUpdate>(OnRefreshButtonUpdate);
        Init();
    }

    public override void OnHideUI()
    {
        uInviteList_.Hide();
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void Init()
    {
        DungeonType = Dungeon.instance.BattleDungeonType;
        // A content without a raid logic leaves the title empty, and the boss scene below is
        // skipped as well.
        title_.text = IRaidLogic.Of(DungeonType) is null
            ? ""
            : (DungeonType == DungeonType.Raid ? RaidTitle : GuildRaidTitle).zorSystemString();
        if (IRaidLogic.Of(DungeonType) is { SelectedTable: { } boss } logic)
            PopupScene.ShowBossHunt(this, Qel.Logics.User.instance.Profile.Image, "calling", RaidBoss.Of(boss, (int)logic.RaidDifficulty));
        SetRefreshButton();
        RefreshList(null);
    }

    public void OnClose() => UIManager.CloseUI(this);

    public void OnInvite()
    {
        if (selectUserIdList_.Count == 0) Dialog.Note(NobodyChosenText);
        else Invite(static _ => SentText.zorSystemString());
    }

    public void OnInviteAll()
    {
        // Guests picked by hand are dropped first: this button takes everyone in the list who has
        // entries left.
        selectUserIdList_.Clear();
        selectUserIdList_.AddRange(uInviteList_.InviteList.Where(uInviteUserSlot.HasEntriesLeft).Select(static guest => guest.UserId));
        if (selectUserIdList_.Count == 0) Dialog.Note(NobodyText);
        else Invite(static reached => string.Format(AllSentText.zorSystemString(), reached));
    }

    public void OnRefreshList()
    {
        var raid = Raid.instance;
        // During the wait only the time left is told, cut to whole seconds, so 7.9 shows as 7.
        if (raid.IsResetRenewal)
            Dialog.Note(string.Format(Texts.RefreshAgainIn.zorSystemString(), (int)raid.RenewalTimeLeft));
        else
            RefreshList(() =>
            {
                // The wait starts in the callback and not at the press. Init passes null instead,
                // so merely opening the popup starts no wait.
                raid.IsResetRenewal = true;
                SetRefreshButton();
            });
    }

    private void RefreshList(Action? callback)
    {
        selectUserIdList_.Clear();
        ShowChosen();
        uInviteList_.Init(selectUserIdList_, callback);
    }

    /// <summary>The button says how many will hear of it.</summary>
    private void ShowChosen()
    {
        int count = selectUserIdList_.Count;
        chosen_.OnToggle(count > 0);
        // With nobody chosen the label goes back to its caption key, since there is no number to
        // put into the text.
        if (count > 0) inviteLabel_.text = string.Format(InviteSomeText.zorSystemString(), count);
        else inviteLabel_.Caption = $"{nameof(uInvitePopup)}.{nameof(OnInvite)}";
    }

    private void SetRefreshButton() => refreshButton_.SetActive(!Raid.instance.IsResetRenewal);

    /// <summary>
    /// Without a logic for the content nothing happens. Otherwise the answer's count picks the
    /// text: above 0 the caller's own, at 0 the refusal.
    /// </summary>
    private void Invite(Func<int, string> sent) => IRaidLogic.Of(DungeonType)?.OnRequestUserPartyInvite(selectUserIdList_, reached =>
    {
        selectUserIdList_.Clear();
        Dialog.Note(reached > 0 ? sent(reached) : RefusedText.zorSystemString());
        // The answer comes later, when the popup may be gone already, so only the closing is
        // guarded; the note is shown either way.
        if (this != null) OnClose();
    });

    private void OnRefreshButtonUpdate(InviteRenewalButtonUpdate _) => SetRefreshButton();
}
