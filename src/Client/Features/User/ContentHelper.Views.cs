using Qel.View.Action;
using QelNotify.Lobby;

namespace Qel.Helpers;

/// <summary>Contents that have a view of their own.</summary>
public static partial class ContentHelper
{
    private const int NoSlot = -1, NoGear = -1;

    public static bool OnWeeklyDungeon() => IsOpen(1006) && Enter(eMainViewType.WeeklyDungeonView);
    public static bool OnRaid() => IsOpen(1012) && Enter(eMainViewType.RaidView);
    public static bool OnBreakInTime() => IsOpen(1016) && Enter(eMainViewType.BreakInTimeView);
    public static bool OnFriend() => IsOpen(1021) && Enter(eMainViewType.FriendView);
    public static bool OnLearningBook()
    {
        var page = uIllustratedBook.Param.Pop();
        page.type = uIllustratedBook.eIllustratedBookType.LearningBook;
        return OpenContentUI(eContentType.CollectionBook, page);
    }

    public static bool OnCollectionBook(object? param) => IsOpen(1022) && Enter(eMainViewType.IllustratedBookView, param);
    public static bool OnKnightAge() => IsOpen(1026) && Enter(eMainViewType.KnightView);
    public static bool OnSubjugation() => IsOpen(1037) && Enter(eMainViewType.SubjugationView);
    public static bool OnPub(int preSelectSlot) => IsOpen(1011) && Enter(eMainViewType.PubView, preSelectSlot);
    public static bool OnPVP() => Enter(eMainViewType.PVPView);

    public static bool OnLobbyCompetition() => Leave(eMainViewType.LobbyCompetitionView);
    public static bool OnLobbyChallenge() => Leave(eMainViewType.LobbyChallengeView);
    public static bool OnHeroList() => !IsOnTheWay && Leave(eMainViewType.HeroListView);

    /// <summary>Stays open as long as the server hasn't said otherwise.</summary>
    public static bool OnAdventure()
    {
        if (CheckContentState(Shared.TownContents.Adventure) != eContentState.NotOpen) return Leave(eMainViewType.ChapterView);
        ShowClosedByServer();
        return false;
    }

    public static bool OnHeroInfo() => IsOpen(1018) && OnHeroInfo(0);

    public static bool OnHeroInfo(long heroId) => EnterFromPopup(eMainViewType.HeroInfoView, new HeroInfo.HeroInfoProperty(heroId, NoGear));

    public static bool OnSpiritInfo() =>
        IsOpen(1033) && (Logics.Spirit.instance.SpiritList.Count > 0 ? OnSpiritInfo(0) : Refuse(true, Texts.NoSpiritYet));

    public static bool OnSpiritInfo(long spiritId) => EnterFromPopup(eMainViewType.SpiritInfoView, null);

    public static bool OnInven() => OpenInventory(1019, eMainViewType.InventoryView, !IsOnTheWay);
    public static bool OnExchange() => OpenInventory(1020, eMainViewType.MarketView, true);

    public static bool OnInfinity() =>
        IsOpen(1301) && (Logics.Dungeon.GetNextInfinity() >= 0 ? Enter(eMainViewType.InfinityView) : Refuse(true, 1678));

    public static bool OnMazeDungeon()
    {
        CloseChat();
        if (!IsOpen(1015)) return false;
        ClientCoroutine.Start(ProtocolLobby.OnMazeInfoReq, static (bool loaded) =>
        {
            if (loaded) Enter(eMainViewType.MazeView);
        });
        return true;
    }

    public static bool OnAchievement()
    {
        if (!SetOut() || !IsOpen(1014)) return false;
        ClientCoroutine.Start(ProtocolLobby.AchievementRecordReq, static () =>
        {
            if (!ProtocolLobby.isAchievementListCallback_ || !ProtocolLobby.isAchievementCompleteListCallback_) return;
            CloseNavigator();
            Enter(eMainViewType.AchievementView);
        });
        return true;
    }

    public static bool OnCostumeRoulette()
    {
        Logics.Event.instance.RequestEventProgress((short)Shared.EventData.Roulette_Costume, static () =>
        {
            if (Logics.Event.instance.GetEventInfo(Shared.EventData.Roulette_Costume, true) is not null)
                ChangeView(eMainViewType.CostumeRouletteView);
            else
                QelDebug.LogError("현재 코스튬 룰렛 이벤트가 EventAdminTable에서 Close되어 있습니다!");
        });
        return true;
    }

    public static bool OnTerritory() => OnDeveloping();
    public static bool OnGuildTerritory() => OnDeveloping();
    public static bool OnDeveloping() => Refuse(true, NotYetOpen);

    private static bool EnterFromPopup(eMainViewType view, object? data)
    {
        if (!SetOut()) return false;
        ClosePopups();
        return Enter(view, data);
    }

    private static bool OpenInventory(int townContents, eMainViewType view, bool free)
    {
        if (!free || !IsOpen(townContents)) return false;
        CloseChat();
        CloseNavigator();
        ClosePopups();
        return Enter(view);
    }
}
