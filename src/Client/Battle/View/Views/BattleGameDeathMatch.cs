using System.Collections;
using BattleSystem;

namespace Qel.View.Action;

/// <summary>The wait for the other players is spent on the field.</summary>
public class BattleGameDeathMatch(ViewSystem viewSystem) : RoomBattleView(viewSystem, eMainViewType.BattleDeathMatchView)
{
    public override IEnumerator OnEntered(object? data)
    {
        var game = Begin<DeathMatchBattleGame>(Logics.Battle.instance.IsLeader);
        while (game != null && !game.LoadingComplete && !game.IsAbandoned) yield return null;
    }
}
