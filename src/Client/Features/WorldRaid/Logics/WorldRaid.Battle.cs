/*
 * Guards the entry to a world raid battle, starts it and books its result. CheckBattlePossible
 * looks for obstacles on the client, using the decks that ResponseWorldRaidPartyList stored;
 * BattleStartRequest asks the server without repeating those checks. The answer goes on to
 * BattleEnter, which fills the shared Battle instance before the view changes. The end answer
 * updates the player's standing and is told on as BossFought, which opens the result window.
 */
using Qel.Events.WorldRaid;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

// The three decks, and a battle from the checks at its entry to its result.
public partial class WorldRaid
{
    public enum Mode { Normal, ChangePartyIndexMode }

    private const int SeasonOverText = 11236;

    private float stageClearTime_;

    public Objects.WorldRaidTeam MyWorldRaidTeam { get; } = new();
    public Mode CurrentMode { get; set; }
    public bool IsBattleStarted { get; set; }

    public void RequestWorldRaidPartyList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidPartyList, callback);

    public void ResponseWorldRaidPartyList(WorldRaidPartyListResp resp) => MyWorldRaidTeam.Set(resp);

    public void RequestWorldRaidPartyChange(byte from, byte to, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidPartyChange, from, to, callback);

    public void RequestWorldRaidGameLog(Action<WorldRaidGameLogResp>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidGameLog, callback);

    /// <summary>
    /// Without a table row for the world raid the answer is no, and nothing is shown even with
    /// notify. With checkContent only NotOpen blocks; NotSet, while the server hasn't told, passes.
    /// With checkDungeon the last word is left to IsOpenContents.
    /// </summary>
    public bool CheckContentEnable(bool checkContent, bool checkDungeon, bool notify)
    {
        if (TownContentsTable.table_.Values.FirstOrDefault(static row => row.eTownContents == TownContents.WorldRaid) is not { } content)
            return false;
        if (!checkContent || ContentHelper.CheckContentState(TownContents.WorldRaid) != eContentState.NotOpen)
            return !checkDungeon || ContentHelper.IsOpenContents(content.Index, notify);
        if (notify) ContentHelper.ShowClosedByServer();
        return false;
    }

    /// <summary>Tells the player what is in the way.</summary>
    public bool CheckBattlePossible() => CheckContentEnable(true, true, true)
        && Passes(!IsPossiblePlay() ? SeasonOverText
            : Dungeon.FullStorageText() ?? NoEntry() ?? (CheckMyParties() ? null : Texts.EveryTeamNeedsHero));

    /// <summary>
    /// An empty list of decks passes too, since TrueForAll finds nothing against it.
    /// </summary>
    public bool CheckMyParties() => MyWorldRaidTeam.Parties.TrueForAll(static deck => !deck.IsEmpty);

    public void BattleStartRequest() => ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidStart);

    public void ResponseWorldRaidStart(WorldRaidStartResp resp) => BattleEnter(resp);

    /// <summary>
    /// Takes any response; one that isn't a WorldRaidStartResp enters with an empty token.
    /// </summary>
    public void BattleEnter(Response response)
    {
        var battle = Battle.instance;
        battle.ClearPlayerData();
        battle.AddMyWorldRaidInfo();
        // Only the leader's client lets the boss act.
        (battle.LeaderID, battle.GameToken, IsBattleStarted) = (User.MyId, (response as WorldRaidStartResp)?.GameToken ?? "", true);
        ProtocolLobby.EnterBattle(eMainViewType.BattleWorldRaidView, false);
    }

    public float GetClearTime() => stageClearTime_;

    /// <summary>
    /// A remainder below zero counts as none, so the clear time doesn't pass the full time: of 180
    /// seconds, 30 left give 150, and -0.5 left gives 180.
    /// </summary>
    public void SetClearTime(float remainStageTime)
    {
        float full = BattleTimes.AgainstMonsters(DungeonType.WorldRaid),
            remain = MathF.Max(0, remainStageTime);
        stageClearTime_ = full - remain;
        QelDebug.Log(
            $"WorldRaid.<color=lime>SetClearTime</color> (DungeonFullTime: {full}, RemainStageTime: {remain}, ClearTime_: {stageClearTime_})"
        );
    }

    public void ResponseWorldRaidEnd(WorldRaidEndResp resp)
    {
        if (!resp.Result)
        {
            // No result comes whose button would lead off the field.
            ProtocolLobby.ToLobbyAfter(resp);
            return;
        }
        // The delta is added to the season's score, while WorldRaidScore replaces the high score.
        // Without season info nothing is booked.
        myInfo_?.UpdateInfo(resp.WorldRaidRank, resp.WorldRaidScoreDelta, resp.WorldRaidScore);
        var players = Battle.instance.GetMyTeamInfo();
        Battle.instance.ClearRewards();
        BossFought.Tell(players, resp.Rewards);
        ItemHelper.ProcessRewards(resp.Rewards, true);
    }

    private int? NoEntry() => RemainEnterCount < 1 ? Texts.NoEntriesToday : null;

    /// <summary>
    /// No obstacle means yes. The ?? chain in CheckBattlePossible stops at the first text, so the
    /// player is told of one obstacle at a time.
    /// </summary>
    private static bool Passes(int? obstacle)
    {
        if (obstacle is int text) Dialog.Note(text);
        return obstacle is null;
    }
}
