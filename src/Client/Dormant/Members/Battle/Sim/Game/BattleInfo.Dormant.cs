/*
 * Counts the battle as cleared when IsClearRound says so; SetRoundInfo ignores its argument.
 */
namespace BattleSystem;

public partial class BattleInfo
{
    public void SetRoundInfo(int roundIndex) { }
    public bool IsClearBattle() => IsClearRound();
}
