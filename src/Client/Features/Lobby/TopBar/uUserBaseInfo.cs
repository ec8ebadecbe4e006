/*
 * Keeps the bar in step with the player and with the screen below it. A screen passes a set of
 * flags through Change or SetInfoType; it is kept in showFlag, and ShowAll redraws every part from
 * it. Between such calls two messages keep the bar fresh: UserInforefresh redraws player,
 * achievement and resources, UserInfo_Change only the player. Shortcuts depend on the flags and
 * the current view alone, so only ShowAll touches them.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;

/// <summary>The bar above every screen of the lobby: the player, what he pays with, and short cuts. Each screen says which of it is
/// seen.</summary>
[Template("uis/kor/lobby/lobbyuserinfo"), Window(eUIType.lobby_Userinfo, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.resources)]
public partial class uUserBaseInfo : UIBase
{
    [Flags]
    public enum eInfoType
    {
        /// <summary>
        /// One bit for each thing, so that sets can be joined with | and tested with &amp;. Bits 0
        /// and 6 are free. The names from DefaultResources on are sets of the bits before them.
        /// </summary>
        None = 0, PlayerInfo = 1 << 1, ShortcutButton = 1 << 2, MoveCount = 1 << 3, Energy = 1 << 4, HeroCoin = 1 << 5, Gold = 1 << 7,
        Dia = 1 << 8, OccupyPvPTicket = 1 << 9, PvPCoin = 1 << 10, Mail = 1 << 11, Setting = 1 << 12, Home = 1 << 13, GreenDia = 1 << 14,
        FriendCoin = 1 << 15, ResourceInfo = 1 << 16, DeathMatchTicket = 1 << 17, CompetitionTicket = 1 << 18, GuildCoin = 1 << 19,
        GuildRaidTicket = 1 << 20, DeathMatchCoin = 1 << 21, Chat = 1 << 22, BlueDia = 1 << 23, RaidTicket = 1 << 24,
        GrandArenaTicket = 1 << 25, GrandArenaCoin = 1 << 26, WorldRaidTicket = 1 << 27, GuildWarTicket = 1 << 28, GuildWarCoin = 1 << 29,
        DefaultResources = Energy | Gold | Dia | BlueDia, DefaultShortcut = Mail | Home | ResourceInfo | Chat,
        Exchange = Energy | Gold | Dia | GreenDia, Exchange_JPN = DefaultResources, CashShop = Energy | Gold | BlueDia,
        RaidLobby = Gold | Dia | BlueDia | RaidTicket, WorldRaidLobby = Gold | Dia | BlueDia | WorldRaidTicket,
    }

    /// <summary>What most screens show, and what the town shows.</summary>
    public const eInfoType Usual = eInfoType.DefaultResources | eInfoType.DefaultShortcut, InTown = Usual | eInfoType.PlayerInfo;

    /// <summary>
    /// The strip appears only if the shown set has at least one of these; RaidLobby, for example,
    /// passes through Gold and Dia.
    /// </summary>
    private const eInfoType AnyResource = eInfoType.Energy | eInfoType.HeroCoin | eInfoType.Gold | eInfoType.Dia | eInfoType.FriendCoin;

    [Set] private SceneObject accountInfo = null!;
    [Set] private SceneObject guestOnLine = null!;
    [Set] private QelText nickName_ = null!;
    [Set] private QelText level_ = null!;
    [Set] private SceneObject? shortCutBtn_;
    [Set] private UIProgressbar expProgressBar_ = null!;
    [Set] private QelText expPercent_ = null!;
    [Set] private QelText levelUpAchievementText = null!;
    [Set] private SceneObject levelUpDot_ = null!;
    [Set] private SceneObject mailBtn_ = null!;
    [Set] private SceneObject settingBtn_ = null!;
    [Set] private SceneObject? homeBtn_;
    [Set] private SceneObject? resourceInfoBtn_;
    [Set] private ToggleBG lobbyToggleBg_ = null!;
    [Set] private RawImage? heroRawImage_;
    [Set] private uUserBaseInfo_Resources resources_popup_ = null!;
    [Set] private uNotification? naviNoti_;

    /// <summary>
    /// Written together with isAchievementComplete by ShowAchievement and read by ReceiveReward;
    /// null means there is nothing to claim.
    /// </summary>
    private AchievementTable? achievementTable_;
    private bool isAchievementComplete;
    /// <summary>
    /// Holds until a screen asks for something else. It has no bit of DefaultShortcut, which is
    /// what ShowShortcuts tests, so the round buttons stay hidden at first.
    /// </summary>
    private eInfoType showFlag = eInfoType.PlayerInfo | eInfoType.ShortcutButton | eInfoType.Energy | eInfoType.Gold | eInfoType.Dia;

    public eInfoType ShowFlag => showFlag;

    /// <summary>Where the resources lie among the windows; whoever must stay above them goes one higher.</summary>
    public int ResourcesSortingOrder
    {
        get => ResourcesCanvas is { } canvas ? canvas.SortingOrder : 0;
        set
        {
            if (ResourcesCanvas is { } canvas) canvas.SortingOrder = value;
        }
    }

    private Canvas? ResourcesCanvas => resources_popup_ == null ? null : resources_popup_.Canvas;

    /// <summary>Changes what the bar shows, if there is a bar.</summary>
    public static void Change(eInfoType shown)
    {
        var bar = UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo);
        if (bar != null) bar.SetInfoType(shown);
    }

    public void SetInfoType(eInfoType shown)
    {
        showFlag = shown;
        ShowAll();
    }

    public void SetInfoType(eInfoType shown, Alignment alignment) => SetInfoType(shown);

    public void SetInfoType(eInfoType shown, int sortingOrder)
    {
        // The caller passes its own order and the strip goes one above it: 40 gives 41.
        ResourcesSortingOrder = sortingOrder + 1;
        SetInfoType(shown);
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        // Both registrations are taken back in OnDestroyUI; a handler added here needs its
        // counterpart there.
        UserInforefresh.Regist(RefreshUI);
        UserInfo_Change.Regist(OnUserInfo_Change);
        yield return null;
    }

    public override void OnDestroyUI()
    {
        UserInforefresh.UnRegist(RefreshUI);
        UserInfo_Change.UnRegist(OnUserInfo_Change);
        base.OnDestroyUI();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowAll();
    }

    public override void SetBaseUI() { }

    private void RefreshUI(IMessenger message)
    {
        ShowPlayer();
        ShowAchievement();
        ShowResources();
    }

    private void OnUserInfo_Change(IMessenger message) => ShowPlayer();

    private void ShowAll()
    {
        ShowPlayer();
        ShowAchievement();
        ShowResources();
        ShowShortcuts();
        // True in the town, where options take the place of the home button.
        lobbyToggleBg_.OnToggle(TownWays.IsIn(eMainViewType.TownView));
    }

    private void ShowPlayer()
    {
        accountInfo.SetActive(Shows(eInfoType.PlayerInfo));
        // Nothing below is refreshed while the plate is hidden; the next ShowAll with PlayerInfo
        // catches up.
        if (!Shows(eInfoType.PlayerInfo)) return;
        guestOnLine.SetActive(Account.instance.IsGuest);
        var me = Qel.Logics.User.instance;
        nickName_.text = me.Nickname.AsPlain();
        level_.text = me.Level.ToString();
        // No row, or one without positive amounts, is treated as the highest level: a full bar and
        // the text for the maximum. This also keeps zero out of the division below.
        if (UserLevelTable.table_.FindData((short)me.Level) is not { NeedExp: > 0, AccumExp: > 0 } row)
        {
            expPercent_.SetSystemString(Texts.Max);
            expProgressBar_.Value = 1;
        }
        else
        {
            // AccumExp is the total at the end of the level, so AccumExp - NeedExp is where it
            // began. With AccumExp 1000, NeedExp 300 and Exp 850 the level began at 700: 150 /
            // 300, and the bar stands at 0.5.
            long inLevel = me.Exp - (row.AccumExp - row.NeedExp);
            expPercent_.text = $"{Utill.GetNumericString(inLevel)} / {Utill.GetNumericString(row.NeedExp)}";
            expProgressBar_.Value = (float)inLevel / row.NeedExp;
        }
        ShowPortrait(me.LeaderHeroId);
    }

    private void ShowPortrait(long heroId)
    {
        if (heroRawImage_ == null)
        {
            QelDebug.LogError("The bar has no place for the leader's portrait.");
            return;
        }
        // Hidden first, so that the former leader isn't seen while the new picture loads, or when
        // the hero or his skin isn't found.
        heroRawImage_.Enabled = false;
        if (Qel.Logics.Hero.instance.GetHero(heroId) is not { SkinTable: { } skin }) return;
        HeroPictures.LoadAny(skin, picture =>
        {
            // The picture may arrive after the bar is gone, so the field is tested again.
            if (heroRawImage_ == null || picture == null) return;
            heroRawImage_.Texture = picture.Name;
            heroRawImage_.Enabled = true;
        });
    }

    private void ShowResources()
    {
        bool any = (showFlag & AnyResource) != 0;
        resources_popup_.SceneObject.SetActive(any);
        if (!any) return;
        // The same test as in ShowShortcuts; the two must agree, or the strip would overlap the
        // round buttons or leave a hole where they were.
        PlaceResources((showFlag & eInfoType.DefaultShortcut) != 0);
        resources_popup_.UpdateResources(showFlag);
    }

    private void ShowShortcuts()
    {
        bool any = (showFlag & eInfoType.DefaultShortcut) != 0;
        if (shortCutBtn_ != null) shortCutBtn_.SetActive(any);
        if (!any) return;
        // Mail has no test of its own: it comes with the row, whichever shortcut bit brought that
        // up.
        mailBtn_.SetActive(true);
        if (resourceInfoBtn_ != null) resourceInfoBtn_.SetActive(Shows(eInfoType.ResourceInfo));
        if (homeBtn_ != null) homeBtn_.SetActive(Shows(eInfoType.Home));
        // Home and settings share one place, so exactly one of them is active.
        settingBtn_.SetActive(!Shows(eInfoType.Home));
    }

    /// <summary>
    /// For a set of several bits, one match is enough.
    /// </summary>
    private bool Shows(eInfoType bit) => (showFlag & bit) != 0;
}
