/*
 * Searches the battle array rows by line or by skill. A line without rows counts 0 skills.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class BattleArray
{
    public int GetSkillCount(BattleArrayLine type) => battleArrayTables_.GetValueOrDefault(type)?.Count ?? 0;

    /// <summary>
    /// Searches the rows of all lines; a skill found in none counts as Front.
    /// </summary>
    public BattleArrayLine GetBattleArrayLine(int skillIndex) =>
        battleArrayTables_.Values.SelectMany(static rows => rows).FirstOrDefault(row => row.Skill == skillIndex)?.eBattleArrayLine
        ?? BattleArrayLine.Front;
}
