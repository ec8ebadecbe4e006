/*
 * Shows the user's mails in four tabs and collects them. RefreshUI is the centre: it filters and
 * sorts the mails into numbers_, sets badges and buttons, and sizes the scroll list, which then
 * asks OnCallback_ScrollItemSetup for each slot by index. Opening, a change of tab and the refresh
 * events lead there. Once a shown mail has expired, the timer fetches the mails anew and redraws.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The mailbox. It only shows the mails that the user logic holds; slots and requests change them.</summary>
[Template("uis/kor/lobby/mail_box"), Window(eUIType.lobby_MailBox)]
public partial class uMailBox_New : UIBase, ILook
{
    /// <summary>
    /// GM has no tab of its own: TabOf puts such mails under System.
    /// </summary>
    public enum ePostType { System = 1, InApp, Community, GM, Temporary }

    private const int TitleText = 3500, OneByOneText = 1300263;
    private const float ExpiryInterval = 60, BelowTheBar = 570;

    /// <summary>
    /// The order is shared by index with the toggles, the badges and the tab names in Look, so a
    /// change here must be made there too.
    /// </summary>
    private static readonly ePostType[] tabs = [ePostType.System, ePostType.InApp, ePostType.Community, ePostType.Temporary];

    private static readonly EventScenes.Scene round = new("meadow_office", Host: 201, "greeting", "letters", "letterbox");

    [Ui] private FestivalHost postman_;
    [Ui] private SceneObject objectNoMail_, shore_;
    [Ui] private Button buttonReceiveAll_;
    [Ui] private List<Toggle> toggleList_;
    [Ui] private List<SceneObject> objectNewMail_;
    [Ui] private InfiniteScroll<uMailSlot> scroll_;

    private List<Mail> numbers_ = [];
    private ePostType eCurrentTab = ePostType.System;
    /// <summary>
    /// Sum of what the current run has brought; null until a run starts or a reward is added.
    /// </summary>
    private Rewards? rewards_;

    Box ILook.Look() => Popup(PopupSize.Full, Title(TitleText), OnClose,
        Row(Widget(out postman_).Width(FestivalHost.Width),
            Column(TabbedList(DottedTabs(out toggleList_, out objectNewMail_, OnTab, ["system", "shop", "community", "overflow"]),
                Layers(Column().Grow().Before("meadow_bottle", 1.3f, PictureKinds.LandmarkAtRight).As(out shore_),
                    ListOf(out scroll_).OrEmpty(out objectNoMail_, "empty", "mail"))),
                Buttons(Button(OnReceiveAll).Main().As(out buttonReceiveAll_)))).Loose()).Height(BelowTheBar)
        .BeforePlace(round.Place);

    public override IEnumerator OnCreateUI(object? param)
    {
        // Must be set before RefreshUI gives the list a size, since the slots are filled through
        // it.
        scroll_.Setup(OnCallback_ScrollItemSetup);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        postman_.Show(round);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Listen<RefreshMailUI>(_ => RefreshUI());
        Listen<RefreshMailInfo>(_ => RefreshMailData());
        ClickToggleCode(eCurrentTab);
        // Fills the list whether or not setting the toggle has already led to OnTab.
        RefreshUI();
        Qel.Logics.Promotion.PlacementShow("EnterPost");
    }

    public override void OnHideUI()
    {
        // Undoes the three Listen calls of OnShowUI; otherwise they would add up each time the
        // window is shown again.
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    public void OnClose() => UIManager.CloseUI(this);

    public void OnToggle(ePostType tab)
    {
        eCurrentTab = tab;
        RefreshUI();
    }

    /// <summary>The sum of a run that is still going is kept: it begins anew with the next run.</summary>
    public void RefreshUI()
    {
        // These PvP rewards are taken out before the badges are set, so they neither appear in a
        // tab nor light one.
        var listed = User.instance.Mails.FindAll(static mail =>
            (MailType)mail.Type is not (MailType.PVPRankReward or MailType.PVPGradeReward)
        );
        for (int i = 0; i < tabs.Length; i++) objectNewMail_[i].SetActive(listed.Exists(mail => TabOf(mail) == tabs[i]));
        numbers_ = InOrder(listed, eCurrentTab);
        objectNoMail_.SetActive(numbers_.Count == 0);
        shore_.SetActive(numbers_.Count == 0);
        // Mails of the shop and overflow tabs can't be collected together.
        buttonReceiveAll_.Interactable = numbers_.Count > 0 && eCurrentTab is not (ePostType.InApp or ePostType.Temporary);
        scroll_.Clear();
        scroll_.SetScrollSize(numbers_.Count, false);
        scroll_.SetScrollPosition(0);
    }

    public void RefreshMailData() => ClientCoroutine.Start(ProtocolLobby.RequestMail, (Action?)(() =>
    {
        // The answer comes later, when the window may be gone, so this is checked before its
        // widgets are touched.
        if (this != null) RefreshUI();
    }));

    /// <summary>Heroes and choices are left for the player to take one by one.</summary>
    public void OnReceiveAll()
    {
        // The new sum starts before the early return, so even a run with nothing to collect leaves
        // no old rewards behind.
        rewards_ = new();
        if (numbers_.Count == 0) return;
        // A mail without an attachment is left out. One whose item isn't in the table gives null,
        // which is neither subtype, and so stays in.
        var mails = numbers_.FindAll(static mail =>
            mail.Attachment is not null && ItemOf(mail)?.eSubType is not (ItemSubType.HeroLink or ItemSubType.SelectTicket_MailItem));
        if (mails.Count == 0) Dialog.Note(OneByOneText);
        else ClientCoroutine.Start(ProtocolLobby.RecieveMailRewardAll, mails, (Action?)null);
    }

    public void SetRewards(Rewards? rewards)
    {
        // Also works without a run: the first reward creates the sum.
        if (rewards is not null) (rewards_ ??= new()).Add(rewards);
    }

    public Rewards? GetRewards() => rewards_;

    /// <summary>The system tab has only items: choices first, then what ends soonest. The others have the oldest first.</summary>
    internal static List<Mail> InOrder(List<Mail> mails, ePostType tab)
    {
        var own = mails.Where(mail => TabOf(mail) == tab);
        // False sorts before true, so choice tickets, for which the comparison is false, come
        // first. Mails that show no remaining time count as ending at MaxValue: a choice without a
        // limit still precedes an item that ends in an hour, and an unlimited item comes last.
        return tab == ePostType.System
            ? [.. own.Where(static mail => ItemOf(mail) is not null)
                .OrderBy(static mail => ItemOf(mail)!.eSubType != ItemSubType.SelectTicket_MailItem)
                .ThenBy(static mail => uMailSlot.IsShowRemainTime(mail.Type) ? mail.ExpireTime : DateTime.MaxValue)]
            : [.. own.OrderBy(static mail => mail.PostTime).ThenBy(static mail => mail.Id)];
    }

    /// <summary>
    /// The pattern tests and names the group in one step: anything but GM is returned as it is.
    /// </summary>
    private static ePostType TabOf(Mail mail) =>
        (ePostType)ContentHelper.GetMailTableInfoOfType(mail.Type).GroupNum is not ePostType.GM and var group ? group : ePostType.System;

    private static ItemTable? ItemOf(Mail mail) => mail.Attachment is { Id: > 0 } reward ? ItemTable.table_.FindData(reward.Id) : null;

    private void OnTab(int index) => OnToggle(tabs[index]);

    /// <summary>
    /// The tab must be one of those in tabs; for another the index would be -1.
    /// </summary>
    private void ClickToggleCode(ePostType tab) => toggleList_[Array.IndexOf(tabs, tab)].IsOn = true;

    private void OnCallback_ScrollItemSetup(int index, uMailSlot slot)
    {
        // Skips a slot whose index lies beyond the current list.
        if (index < numbers_.Count) slot.SetMailInfo(numbers_[index]);
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // Ticks of other intervals pass by; the check runs on those of 60.
        if (tick.interval == ExpiryInterval) CheckMailTime();
    }

    private void CheckMailTime()
    {
        if (numbers_.Exists(uMailSlot.HasExpired)) RefreshMailData();
    }
}
