using Host;

namespace BattleSystem;

/// <summary>The running battle.</summary>
[Pending("the running battle")]
public abstract class BattleGame : Component
{
    public static BattleGame? Instance { get; protected set; }

    public BattleInfo? BattleInfo { get; protected set; }
    public FSMachine.Machine? Machine { get; protected set; }

    public bool IsBattleProcessAction => Machine?.IsInAction(Actions.Game.IDs.GroupStart) == true;
    public bool IsBattleResultAction => Machine?.IsInAction(Actions.Game.IDs.Result) == true;
    public bool IsNextRoundMoveAction => Machine?.IsInAction(Actions.Game.IDs.RoundMove) == true;

    [Pending("the running battle")]
    public virtual void Restart() => Pending.Note();

    [Pending("the running battle")]
    public virtual void OnPauseGame() => Pending.Note();

    [Pending("the running battle")]
    public virtual void OnResumeGame() => Pending.Note();

    [Pending("the running battle")]
    public virtual void OnGiveUpGame() => Pending.Note();

    [Pending("the running battle")]
    public virtual void OnRevivalGame() => Pending.Note();

    [Pending("the running battle")]
    public virtual void OnBattleTimeOver() => Pending.Note();
}
