/*
 * Tells whether the machine is in the RoundMove action, and gives subclasses a death hook that
 * does nothing by default.
 */
using Step = BattleSystem.Actions.Game.IDs;

namespace BattleSystem;

public partial class BattleGame
{
    public bool IsNextRoundMoveAction => Machine.IsInAction(Step.RoundMove);
    public virtual void OnDeathEvent(BattleObjectEvent.OnDeadEvent evt) { }
}
