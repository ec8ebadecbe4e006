using BattleSystem;
using Host;

/// <summary>How a model gets from one round to the next; <see cref="eAniPrefix.Max"/> leaves a movement out.</summary>
public class RoundMoveData : QelScenelet
{
    public enum Status { Start, Move, End }

    [Set] public eAniPrefix startAniPrefix_ = eAniPrefix.Max, moveAniPrefix_ = eAniPrefix.run, endAniPrefix_ = eAniPrefix.Max;
    [Set] public float speed_ = 5;

    /// <summary>Seconds before it sets off.</summary>
    [Set] public float delay_;

    /// <summary>The side that it is on while it moves.</summary>
    [Set] public BattleActor.Team fleeTeam_ = BattleActor.Team.All;
    [Set] public bool onShadow_ = true;
}
