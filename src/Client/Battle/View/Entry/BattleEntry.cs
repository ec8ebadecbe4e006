/*
 * Prepares a battle of the type that Dungeon currently names. OnEnter copies type and index into
 * the static Content, loads the shared data, then runs the requests that the type needs one after
 * another. Only when all have answered does it open the entry window and pass it type and index; a
 * missing answer ends the method with no window opened. OnEntered, OnExit, EntryWindow and Origin
 * read Content later, so it has to keep its value until the view is left.
 */
using System.Collections;
using Host;
using Qel.Flags.Logic;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Rendering;

namespace Qel.View.Action;

/// <summary>The view before a battle: fetches what the content's entry window needs, opens it, and knows the way back.</summary>
public partial class BattleEntry : LobbyView
{
    private const int WarPairing = 1, WarBattle = 3;
    private const eDataType Needed = eDataType.BattleArray | eDataType.Mastery | eDataType.DungeonRecords;

    public record struct ContentInfo(DungeonType DungeonType, int DungeonIndex)
    {
        /// <summary>Contents with decks of their own leave the ordinary parties no battle to be set up for.</summary>
        public void CheckIndependentDeckContent(DungeonType dungeonType)
        {
            // For other types nothing is touched. The stored type is read after InitDungeonType,
            // so it is what that call leaves in Dungeon and not the argument.
            if (dungeonType is not (DungeonType.GrandArena or DungeonType.WorldRaid or DungeonType.GuildWar)) return;
            Dungeon.instance.InitDungeonType();
            DungeonType = Dungeon.instance.BattleDungeonType;
        }
    }

    /// <summary>What was entered last.</summary>
    public static ContentInfo Content;

    /// <summary>
    /// A static field outlives the view, so a world reset has to clear the last entry by hand.
    /// </summary>
    static BattleEntry() => World.OnReset(static () => Content = default);

    public BattleEntry(ViewSystem viewSystem, eMainViewType viewType = eMainViewType.BattleEntryView)
        : base(viewSystem, viewType, eUIType.lobby_BattleEntry) => renderType = ZoneType.Formation;

    public override bool IsActiveBG => true;

    /// <summary>
    /// Asks Dungeon, because Content may still hold the previous entry until OnEnter runs.
    /// </summary>
    public override bool IsBuilt => EntryPanels.Has(Dungeon.instance.BattleDungeonType);

    /// <summary>
    /// Worked out anew at each use: OnEnter opens this window and OnExit closes it, so a Content
    /// changed in between would close the wrong one.
    /// </summary>
    private static eUIType EntryWindow =>
        Content.DungeonType
            is DungeonType.Raid
                or DungeonType.DeathMatch
                or DungeonType.Guild_Raid
                or DungeonType.GrandArena
                or DungeonType.WorldRaid
            ? eUIType.lobby_BattlePartyEntry
            : eUIType.lobby_BattleEntry;

    public static void MakeContent()
    {
        // The struct is changed in place in the static field. GuildWar gets its type stored with
        // index 0, while Raid leaves Content at its default.
        Content = default;
        Content.CheckIndependentDeckContent(Dungeon.instance.BattleDungeonType);
    }

    /// <summary>The view to which the entry leads back.</summary>
    public static eMainViewType Origin => Content.DungeonType switch
    {
        DungeonType.Weekly => eMainViewType.WeeklyDungeonView,
        DungeonType.Hero => eMainViewType.LobbyChallengeView,
        DungeonType.PVP or DungeonType.DeathMatch or DungeonType.Competition or DungeonType.GrandArena =>
            eMainViewType.LobbyCompetitionView,
        DungeonType.Raid => eMainViewType.RaidView,
        DungeonType.Maze => eMainViewType.MazeView,
        DungeonType.BreakInTime => eMainViewType.BreakInTimeView,
        DungeonType.Guild_Raid => eMainViewType.GuildRaidView,
        DungeonType.Subjugation => eMainViewType.SubjugationView,
        DungeonType.WorldRaid => eMainViewType.WorldRaidView,
        DungeonType.Friendly => Friendly.instance.PrevViewType,
        DungeonType.GuildWar => eMainViewType.GuildWarFieldView,
        DungeonType.Infinity => eMainViewType.InfinityView,
        _ => eMainViewType.ChapterView,
    };

    public static void ChangePriviousView()
    {
        // Comes before the view changes, and only in state 3; in state 1 the matched enemy is
        // kept.
        if (Content.DungeonType == DungeonType.GuildWar && Logics.GuildWar.WarState == WarBattle) Logics.GuildWar.ResetMatchEnemy();
        SceneManager.instance!.ChangeView(Origin);
    }

    public override IEnumerator OnEnter(object? data)
    {
        // The locals keep type and index steady across the waits below, even if Content is set
        // again meanwhile.
        var (type, index) = Content = new(Dungeon.instance.BattleDungeonType, Dungeon.instance.BattleDungeonIndex);
        QelDebug.Log($"[[BattleEntry]] Set Dungeon Type <color=aqua>{type}</color>");
        // Whatever doesn't come leads to the town, and nothing more is asked for.
        yield return QelLogic.CoRequestLogicDatas(Needed);
        if (!ReceiveLogicData.IsReceived(Needed)) yield break;
        // Requests is a lazy iterator, so each request is built and sent only after the one before
        // it has arrived. The flag is declared inside the loop, which keeps a late answer from
        // counting for the next request.
        foreach (var (what, request) in Requests(type))
        {
            bool arrived = false;
            request(() => arrived = true);
            // The wait can end without an answer, hence the second look at the flag.
            yield return WaitOrLeave(what, () => arrived);
            if (!arrived) yield break;
        }

        UIBase? window = null;
        yield return OpenAndWait<UIBase>(EntryWindow, null, opened => window = opened);
        yield return null;
        // The class of the opened window decides which Init runs. If the callback left null,
        // neither test matches and nothing is set up.
        if (window is uBattleEntry_BattleEntry single) single.Init(type, index);
        else if (window is uBattleEntry_BattlePartyEntry several) several.Init(type, index);
        if (type == DungeonType.Friendly) Promotion.PlacementShow("EnterFriendlyMatch");
    }

    public override IEnumerator OnEntered(object? data)
    {
        if (Content.DungeonType == DungeonType.GuildWar) BGMClipPlayer.Play(DesignConfig.AudioConfig.Config.GuildwarField_BGM.soundName_);
        else PlayLobbyMusic();
        if (Content.DungeonType is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.Competition or DungeonType.GuildWar)
            FollowRoom();
        bool plays = false;
        // The tutorial is checked only with an empty view stack. When CheckTutorial returns true,
        // the coroutine stays alive until the callback sets the flag.
        if (!viewSystem.IsEmptyViewStack() || !Tutorial.instance.CheckTutorial(() => plays = true)) yield break;
        while (!plays) yield return null;
    }

    public override void OnExit()
    {
        // Undoes FollowRoom from OnEntered, and is called for every type, also those that never
        // followed a room.
        FollowRoomNoMore();
        // The party preset is put back only when a friendly match is really left: not on the way
        // to a view that still prepares it, nor into the battle scene. Without a SceneManager it
        // is skipped.
        if (Content.DungeonType == DungeonType.Friendly && !Friendly.IsPreparing(viewSystem.reserved)
            && SceneManager.instance != null && SceneManager.instance.reserved != eScene.battle)
            Friendly.instance.RecoveryPartyPresetIndex(DungeonType.Friendly);
        UIManager.CloseUI(EntryWindow);
    }

    /// <summary>
    /// Yields a label and a starter for each request. A starter has to lead to done, the only sign
    /// OnEnter waits for. GuildWar without a monster catalogue gives two, catalogue first; Raid
    /// with the catalogue present gives none.
    /// </summary>
    private static IEnumerable<(string What, Action<System.Action> Request)> Requests(DungeonType type)
    {
        if (!Logics.Hero.instance.IsMonsterCatalogInit)
            yield return ("The monster catalogue", static done => ClientCoroutine.Start(ProtocolLobby.RequestMonsterCatalog, done));
        // The callback ignores its bool, so either result counts as arrived.
        if (type == DungeonType.DeathMatch)
            yield return (
                "The duel record",
                static done => ClientCoroutine.Start(ProtocolLobby.RequestDeathMatchRecord, (Action<bool>)(_ => done()))
            );
        // The season is asked for inside the party list's callback, and the team is read inside
        // the season's, so the check sees the team after both answers.
        if (type == DungeonType.GrandArena)
            yield return ("The arena's decks", done => Arena.instance.RequestGrandArenaPartyList(() =>
                Arena.instance.RequestGrandArenaSeason(true, true, false, _ => SaveIfMended(Arena.instance.MyArenaTeam, type, done))));
        if (type == DungeonType.WorldRaid)
            yield return (
                "The world raid's decks",
                done =>
                    Logics.WorldRaid.instance.RequestWorldRaidPartyList(() =>
                        Logics.WorldRaid.instance.RequestWorldRaidSeason(
                            true,
                            true,
                            false,
                            _ => SaveIfMended(Logics.WorldRaid.instance.MyWorldRaidTeam, type, done),
                            false
                        )
                    )
            );
        if (type == DungeonType.GuildWar) yield return ("The guild war's decks", FetchWarParties);
    }

    /// <summary>
    /// A team that passes CheckParty finishes at once. Otherwise the parties are saved first and
    /// done goes along, which holds the entry until the save reports back.
    /// </summary>
    private static void SaveIfMended(Objects.GroupParty team, DungeonType type, System.Action done)
    {
        if (team.CheckParty()) done();
        else CoroutineSystem.Play(Party.instance.SaveParties(type, done));
    }

    /// <summary>
    /// In state 1 the defence parties are fetched, with guild 0 if there is no guild record. In
    /// state 3 the own parties are saved before the attack list is requested. Any other state calls
    /// done directly, or the entry would wait for nothing.
    /// </summary>
    private static void FetchWarParties(System.Action done)
    {
        long me = Logics.User.MyId, guild = Logics.Guild.instance.MyGuildRecord?.GuildId ?? 0;
        if (Logics.GuildWar.WarState == WarPairing)
            Logics.GuildWar.GetDefencePartyList(done, me, guild);
        else if (Logics.GuildWar.WarState == WarBattle)
            CoroutineSystem.Play(Logics.GuildWar.SaveMyParties(() => Logics.GuildWar.GetAttackPartyList(done)));
        else
            done();
    }
}

// These only give the entry of a content a view of its own kind.
public class BattleEntry_HeroDungeon(ViewSystem viewSystem) : BattleEntry(viewSystem, eMainViewType.BattleEntryView_HeroDungeon);

public class BattleEntry_CompetitionPvP(ViewSystem viewSystem) : BattleEntry(viewSystem, eMainViewType.BattleEntryView_CompetitionPvP);

public class BattleEntry_OccupyPvP(ViewSystem viewSystem) : BattleEntry(viewSystem, eMainViewType.BattleEntryView_OccupyPvP);

public class BattleEntry_GrandArena(ViewSystem viewSystem) : BattleEntry(viewSystem, eMainViewType.BattleEntryView_GrandArena);
