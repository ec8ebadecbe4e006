/*
 * Gives lookups over a maze run: status values kept per enemy hero and per monster, and places in
 * the spot table and the PvP party list. AddEnemy and AddMonster enter the ids under which the
 * setters and the contains checks look.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class Maze
{
    /// <summary>
    /// Takes the upper 32 bits of the id: 0x0000000500000007 gives 5.
    /// </summary>
    public static int GetMonsterGuid(long monsterId) => (int)(monsterId >> 32);
    public void SetEnemyStatus(long heroId, float value, int statusType) => enemyHeroStatusList_[heroId][statusType] = value;
    public void SetMonsterStatus(long monsterId, float value, int statusType) => monsterStatusList_[monsterId][statusType] = value;
    public void AddEnemy(long heroId) => enemyHeroStatusList_.Add(heroId);
    public void AddMonster(long monsterId) => monsterStatusList_.Add(monsterId);
    public bool IsContainEnemy(long heroId) => enemyHeroStatusList_.Has(heroId);
    public bool IsContainsMonster(long monsterId) => monsterStatusList_.Has(monsterId);

    /// <summary>
    /// Returns the Index of the row with the highest SpotPosition, not the position itself; 0 when
    /// no row lies above position 0.
    /// </summary>
    public int LastSpotIndex =>
        MazeSpotTableList.Where(static row => row.SpotPosition > 0).MaxBy(static row => row.SpotPosition)?.Index ?? 0;

    public int GetBossSpotPositionID() => MazeSpotTableList.Find(static row => row.eSpotType == SpotType.Boss)?.SpotPosition ?? -1;
    /// <summary>
    /// -1 stands both for a missing party list and for no party whose type equals MazeSpotId.
    /// </summary>
    public int GetPvpSpotSelectIndex() => PvPPartyList?.FindIndex(party => party.PartyType == MazeSpotId) ?? -1;
}
