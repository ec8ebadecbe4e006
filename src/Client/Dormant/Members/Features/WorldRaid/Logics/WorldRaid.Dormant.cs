/*
 * Adds entry checks, control of decks in battle, table lookups and season times to the world raid.
 * The time members compare SeasonEndTime with Now on each call, so their answers change as time
 * passes.
 */
using BattleSystem;
using Qel.Shared;
using Team = BattleSystem.BattleActor.Team;

namespace Qel.Logics;

public partial class WorldRaid
{
    /// <summary>
    /// Setting this alone moves no actor; SetControlTeam changes the teams first and then stores
    /// the index.
    /// </summary>
    public byte ControlPartyIndex { get; set; }

    /// <summary>
    /// FullStorageText is asked only when NoEntry gives null, so a missing entry is reported before
    /// full storage.
    /// </summary>
    public static bool IsValidWorldRaidContents(bool showSimplePopup, Action? callback) =>
        instance.CheckContentEnable(true, false, true) && Passes(instance.NoEntry() ?? Dungeon.FullStorageText());

    /// <summary>Leaves no entry for today.</summary>
    public void ClearMyBattleCount() => MyBattleCount = Consts.ItemConst.WorldRaidTicketMax;

    /// <summary>From now on the pad moves that deck.</summary>
    public void SetControlTeam(byte controlpartyIndex)
    {
        // Outside a running world raid battle, or for an index without a deck, nothing changes,
        // ControlPartyIndex included.
        if (Dungeon.instance.BattleDungeonType != DungeonType.WorldRaid || BattleGame.Instance == null) return;
        if (MyWorldRaidTeam.GetParty(controlpartyIndex) is not { } deck) return;
        // Each of the player's actors gets a team, so those of the deck controlled before fall
        // back to SubHero.
        foreach (var actor in BattleGame.Instance.BattleActorAgent.Actors.Values.Where(static actor => actor.IsTeam(Team.My)))
            actor.Param.SetTeam(deck.IsExistMember(actor.Agent.HeroId) ? Team.Hero : Team.SubHero);
        ControlPartyIndex = controlpartyIndex;
    }

    public BossRaidTable? GetBossRaidTable(int dungeonIndex) => BossRaidTableList.Find(row => row.DungeonIndex01 == dungeonIndex);

    /// <summary>
    /// The index counts from 0 among the Ratio rows of that grade, in the order of RowsOf; outside
    /// that range the result is null.
    /// </summary>
    public PvPPrizeTable? GetPvPPrizeTable(int grade, int index) =>
        PrizeRules
            .RowsOf(PvPContentsType.WorldRaid)
            .Where(row => row.eRewardType == SeasonRewardType.Ratio && row.Grade == grade)
            .ElementAtOrDefault(index);

    /// <summary>
    /// At exactly SeasonEndTime this can already be true, while CheckAdjustTime is still false.
    /// </summary>
    public bool IsCalculateTime() => SeasonEndTime <= Now && !IsEndCalculateTime();
    public bool CheckAdjustTime() => SeasonEndTime < Now;
    /// <summary>
    /// Turns negative once the season is over.
    /// </summary>
    public TimeSpan GetRemainSeasonEndTime() => SeasonEndTime - Now;
}
