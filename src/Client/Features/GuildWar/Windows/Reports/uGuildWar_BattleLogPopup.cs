/*
 * Shows who attacked whom in the guild war, one tab for each side's attacks. Init shows logs that
 * the caller already has, while a change of tab or a refresh goes through Reload, which fetches
 * the logs of that side's guild. Both end in the list's Init, which notes the tab and then shows
 * the rows. Each slot takes the tab as the side of the attacker, and from that come the rosters it
 * searches and whether an outcome is good or bad for the player.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The attacks of this round, of the player's guild or of the other.</summary>
[Template("uis/kor/lobby/lobby_guildlwarbattlelogpopup"), Window(eUIType.lobby_guildlWarBattleLogPopup)]
public partial class uGuildWar_BattleLogPopup : RenewedWarPopup<GuildWarBattleLogPopupRenewalUpdate>, ILook
{
    /// <summary>
    /// The order must match the labels given to Tabs, as OnChangeTab casts the tab's index to this
    /// type.
    /// </summary>
    public enum TabType { our, enemy, MAX }

    [Ui] private List<Toggle> tabs_;
    [Ui] private uGuildWar_BattleLogList list_;
    private TabType currentTab;

    protected override GuildWar.Renewal Renewal => GuildWar.instance.BattleLogPopup;

    Box ILook.Look() =>
        Popup(
            WarLooks.Attackers,
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Row(Tabs(out tabs_, OnChangeTab, ["our", "enemy"]), RefreshButton()),
            Widget(out list_).Grow()
        );

    public void Init(List<GuildWarBattleLog> logList)
    {
        // Set before ShowFirst: if that switches the toggle, OnChangeTab finds the tab unchanged
        // and doesn't fetch over the logs given here.
        currentTab = TabType.our;
        tabs_.ShowFirst();
        list_.Init(logList, currentTab);
    }

    public void OnChangeTab(int tab)
    {
        if ((TabType)tab == currentTab) return;
        currentTab = (TabType)tab;
        // Nothing to do afterwards, so a change of tab doesn't start the wait that a refresh
        // starts.
        Reload(static () => { });
    }

    protected override void Reload(Action done)
    {
        // Kept in a local so that the answer is shown with the side it was asked for, even if
        // currentTab has moved on by then.
        var tab = currentTab;
        // Without an opponent there is nobody to ask about, so the list is emptied at once and
        // done isn't run.
        if (tab == TabType.enemy && GuildWar.OppGuildInfo is null) list_.Init([], tab);
        else GuildWar.GetGuildWarTargetAttackBattleLog(0, tab == TabType.our ? GuildWar.MyGuildId : GuildWar.OppGuildId, (came, logs) =>
        {
            // The answer may come after the window is gone, or without logs; then the list stays
            // as it is, but done still runs.
            if (came && this != null) list_.Init(logs, tab);
            done();
        });
    }
}

public class uGuildWar_BattleLogList : WarList<uGuildWar_BattleLogSlot, GuildWarBattleLog>
{
    private uGuildWar_BattleLogPopup.TabType currTab_;

    public uGuildWar_BattleLogList() => scroll_.FirstIsHigher = uGuildWar_BattleLogSlot.FirstIsHigher;

    protected override Words WhenEmpty => "War.noBattles";

    public void Init(List<GuildWarBattleLog> logs, uGuildWar_BattleLogPopup.TabType tabType)
    {
        // Must come before Show, which can fill slots right away, and Fill reads the tab.
        currTab_ = tabType;
        Show(logs);
    }

    /// <summary>
    /// Row 0 counts as the newest, so the logs have to come newest first; nothing here sorts them.
    /// </summary>
    protected override void Fill(uGuildWar_BattleLogSlot slot, GuildWarBattleLog row, int index) =>
        slot.Init(row, currTab_ == uGuildWar_BattleLogPopup.TabType.our, isNewest: index == 0);
}

/// <summary>The attacker at the left, the defender at the right.</summary>
[Template("uis/kor/lobby/guildwar_battlelogslot")]
public class uGuildWar_BattleLogSlot : QelUIScenelet, ILook
{
    /// <summary>Of the newest: how much higher its line is, and how much larger its fighters.</summary>
    public const float FirstIsHigher = 30;
    /// <summary>
    /// The card is 74 wide, so the newest is drawn at about 100, the width kept for it in Side.
    /// </summary>
    private const float FirstFace = 1.36f;

    [Ui] private Side our, enemy;
    [Ui] private QelText result_;
    [Ui] private WaxSeal seal_;
    [Ui] private Image edge_;

    Box ILook.Look() =>
        Parchment.Line(
                Widget(out our).Grow(),
                Row(Widget(out seal_), Heading(out result_)).Center().Width(190),
                Widget(out enemy).Grow()
            )
            .Pad(20, 5)
            .Height(88)
            .WithOutcome(out edge_);

    /// <summary>
    /// isAlly says whether the attacker is of the player's guild. The word tells how the attacker
    /// fared, but colour, seal and edge tell how the player's side did: an enemy attack that failed
    /// has won false and isAlly false, so it reads as lost and yet gets the better colour.
    /// </summary>
    public void Init(GuildWarBattleLog log, bool isAlly, bool isNewest)
    {
        our.Init(log.User1 ?? new(), isAlly, isNewest);
        enemy.Init(log.User2 ?? new(), !isAlly, isNewest);
        bool won = log.WinTeam == WarRules.AttackerWins;
        result_.text = (won ? Texts.Won : Texts.Lost).zorSystemString();
        result_.Color = won == isAlly ? Parchment.Better : Parchment.Worse;
        seal_.Show(won == isAlly, isAlly ? "sword" : "shield");
        edge_.ShowOutcome(won == isAlly);
    }

    public class Side : QelUIScenelet, ILook
    {
        [Ui] private Transform portrait;
        [Ui] private QelText lv_, name_, militaryType_, battleField_;
        private uHeroIcon? hero_;

        Box ILook.Look() => Row(Row(Card(out portrait, 74)).Center().Width(100),
            Column(Row(Note(out lv_), Value(out name_)).Tight(), Row(Label(out militaryType_), Note(out battleField_)))
                .Tight()
                .Left()).Width(316);

        /// <summary>
        /// isAlly picks the roster that is searched for the player. One who isn't found there keeps
        /// name and level, but shows neither title nor castle.
        /// </summary>
        public void Init(UserProfile player, bool isAlly, bool isNewest)
        {
            (lv_.text, name_.text) = (DuelTexts.Level(player.Level), player.Nickname.AsPlain());
            (militaryType_.text, battleField_.text) = GuildWar.FindMember(isAlly, player.Id) is { } member
                ? (WarTexts.Title(member), GuildWar.CastleName(member.castle))
                : ("", "");
            // Set for the other rows too, because a recycled slot may have shown the newest
            // before.
            portrait.LocalScale = new(isNewest ? FirstFace : 1);
            WarLooks.ShowFace(ref hero_, portrait, player.Image);
        }
    }
}
