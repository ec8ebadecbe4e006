/*
 * Forces an action by its id, through AskFor with the force flag set.
 */
namespace BattleSystem;

public partial class StageBattleGame
{
    public void Sequence_ForceAction(int id) => AskFor(id, force: true);
}
