/*
 * Shows a winner or a loser once the fight is decided. OnEnter picks the result, plays groggy for
 * a loser and hides the grid ring. A winner's part runs in OnUpdate, where resultType_ goes from
 * win through end to none, while a loser stays at fail and keeps its pose.
 */
using BattleSystem.Events;
using QelNotify.Battle;

namespace BattleSystem.Actions.Actor;

/// <summary>The pose at the end of a battle.</summary>
public sealed class Result() : Base(IDs.Result)
{
    public enum eResultType { none, win, fail, winmove, end }

    private eResultType resultType_;

    public override bool CanExecute() => IsAlive;

    public override bool OnEnter(object? data)
    {
        // Data of another type, or none, counts as a defeat.
        resultType_ = data is BattleActorResult { win: true } ? eResultType.win : eResultType.fail;
        if (resultType_ == eResultType.fail) Play(eAniPrefix.groggy);
        var ring = BattleHeroGridringShow.TempInstance;
        (ring.add, ring.status, ring.guid) = (true, BattleHero.eGridRingStatus.Hide, Owner.Guid);
        ring.BroadCast();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Animation.UpdateAnimationSpeed();
        if (resultType_ == eResultType.win)
        {
            var level = Setting.GetLevelEventData();
            if (level != null && level.BattleFormation != null) Unit.Transform.Rotation = level.BattleFormation.GetWinRotation();
            // Moving on to end makes the turn and the win clip happen once; the clip's end is
            // first checked in the next update.
            resultType_ = eResultType.end;
            Play(eAniPrefix.win);
        }
        else if (resultType_ == eResultType.end && Animation.IsAnimationEnd)
        {
            resultType_ = eResultType.none;
            Play(eAniPrefix.idle2);
        }
    }

    public override void OnLeave() => resultType_ = eResultType.none;
}
