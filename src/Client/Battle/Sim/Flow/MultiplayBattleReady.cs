namespace BattleSystem.Actions.Game;

/// <summary>All members of a duel in a room have loaded it.</summary>
public class MultiplayBattleReady : PVPBattleReady
{
    protected override bool IsLoaded => true;

    protected override void Begin()
    {
        if (QelDebug.Tracing) QelDebug.Log("[[MultiplayBattleReady]] On Multiplay Battle Ready --");
        Info.groupEnemyCount = BattlePVPHeroManager.instance!.GetAliveBattleObjectCount();
        base.Begin();
    }
}
