/*
 * Runs the guild war's main window, from which the player browses rankings, opens rewards and
 * history, and enters the battlefield. OnShowUI resets the ranking and the guild info, asks for
 * the reward info and starts listening. Tabs and arrows pass requests to rankingFrame, which owns
 * the tab and page; when its rows arrive it broadcasts GuildWarRankingChangeEvent and the page
 * number is rewritten. OnHideUI releases the info panel and ends the listening.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The war's own screen: the ranking of guilds, how the player's guild stands, and the way onto the field.</summary>
[Template("uis/kor/lobby/lobby_guildwar"), Window(eUIType.lobby_GuildWar, UILoadInfo.ParamFlag.main)]
public partial class uGuildWar : UIBase, ILook
{
    public enum TabType { None, CurrentSeason, PrevSeason }

    private const int maxPage = 10, HelpIndex = 5020;
    private const int NobodyText = 11462;
    private const float RankingWidth = 500;

    [Ui] private List<Toggle> toggleList_;
    [Ui] private uGuildWar_RankingList rankingFrame;
    [Ui] private uGuildwar_TotalInfo rightInfo;
    [Ui] private QelText rankPage_;

    public int CurrentPage => rankingFrame.CurrentPage;

    /// <summary>The valley of the war lies behind all of it.</summary>
    Box ILook.Look()
    {
        var page = OpenPage(Row(
            Column(Tabs(out toggleList_, OnToggleRanking, ["current", "previous"]), Widget(out rankingFrame).Grow(),
                Row(
                        IconButton("back", OnClickPrevRankpage),
                        Value(out rankPage_).Center().Width(60),
                        IconButton("next", OnClickNextRankPage)
                    )
                    .Center()).Tight().On("window").Pad(18).Width(RankingWidth),
            Column(Widget(out rightInfo).Grow(), Row(Button(OnClickShowReward).Neutral(), Button(OnClickShowSeasonHistory).Neutral(),
                Space(), Button(OnClickEnterBattleField).WithIcon("flag").Main().Width(280)).Height(60)).Grow()));
        var valley = Box.Backdrop("valley").AddComponent<CoverImage>();
        Looks.ShowPlace(valley, "warfield", Looks.Undimmed, PictureKinds.WarValley);
        Box.Backdrop("ground").AddComponent<Image>().Color = Theme.Ink;
        return page;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        rankingFrame.DyeSheet(WarLooks.Colour);
        Init();
        var war = GuildWar.instance;
        war.RequestGuildWarRewardInfo(true, null);
        // The flag lives on the shared war instance, not on the window, so reopening the window
        // doesn't repeat the notice while it stays set.
        if (GuildWar.HasNobodyToFight && !war.isNotMatchFlag)
        {
            war.isNotMatchFlag = true;
            Dialog.Tell(WarTexts.UnmatchedText);
        }
        Listen<GuildWarRankingChangeEvent>(_ => RefreshRanking());
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        rightInfo.Release();
        ListenNoMore();
    }

    public void Init()
    {
        rankingFrame.Init();
        // The list has already chosen CurrentSeason here, so if the toggle reports back, ChangeTab
        // sees the same tab and doesn't fetch a second time.
        toggleList_.ShowFirst();
        RefreshRanking();
        rightInfo.Init();
        PlayLog.Event("enter_gdj");
        SetBaseUI();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(WarTexts.TitleText, SortingOrder, true, OnClose, HelpIndex);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        // Only a dungeon type left at GuildWar is reset; another type is not touched.
        if (Dungeon.instance.BattleDungeonType == DungeonType.GuildWar) Dungeon.instance.InitDungeonType();
        WarWindows.Go(eMainViewType.GuildView);
    }

    public void OnToggleRanking(int tab)
    {
        // Tab 0 becomes CurrentSeason and tab 1 PrevSeason, as None takes the enum's zero. A
        // change of tab sets the page back to 1 at once, so the number can be rewritten before the
        // rows arrive.
        rankingFrame.ChangeTab(TabType.CurrentSeason + tab);
        RefreshRanking();
    }

    public void OnClickNextRankPage()
    {
        if (CurrentPage < maxPage) rankingFrame.GoNextPage();
    }

    public void OnClickPrevRankpage()
    {
        if (CurrentPage > 1) rankingFrame.GoPrevPage();
    }

    /// <summary>
    /// The popup opens from the callback, so it is built after the contribution ranking has been
    /// answered.
    /// </summary>
    public void OnClickShowReward() =>
        GuildWar.GetContributionRanking(static () =>
            WarWindows.Open<uGuildWar_RewardPopup>(eUIType.lobby_GuildWarRewardInfoPopup, static popup => popup.Init())
        );

    public void OnClickShowSeasonHistory() => UIManager.OpenUI(eUIType.lobby_GuildWarRecord);

    public void OnClickEnterBattleField()
    {
        // The first matching arm wins, so an unmatched guild is told about its match before the
        // later battle arm is tried. Null means that nothing stands in the way, as in states not
        // listed.
        int? obstacle = GuildWar.WarState switch
        {
            GuildWarStatusType.None => Texts.WarNotBegun,
            GuildWar.Battle when !GuildWar.IsMatched => GuildWar.HasNobodyToFight ? NobodyText : WarTexts.NotAtWarText,
            GuildWar.Battle when GuildWar.GetLeftTime(true).Seconds <= 0 => Texts.WarNotBegun,
            _ => null,
        };
        if (obstacle is { } text) Dialog.Note(text);
        else GuildWar.GetAllDefenceParties(static _ => Qel.Helpers.ContentHelper.OpenContentUI(eContentType.GuildWarField, null));
    }

    private void RefreshRanking() => rankPage_.text = $"{CurrentPage}";
}
