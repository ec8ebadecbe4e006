namespace BattleSystem.Actions.Game;

/// <summary>All members of a duel in a room have loaded it.</summary>
public class MultiplayBattleReady : BattleReady
{
    private const float SettleTime = 0.1f;

    private float accumTime;

    public override bool OnTransaction(int id, bool force) => id == IDs.BattleStart;

    public override bool OnEnter(object? data)
    {
        accumTime = 0;
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (QelDebug.Tracing) QelDebug.Log("[[MultiplayBattleReady]] On Multiplay Battle Ready --");
        if ((accumTime += QelTime.DeltaTime) <= SettleTime) return;
        PlayMusic();
        Info.groupEnemyCount = BattlePVPHeroManager.instance!.GetAliveBattleObjectCount();
        Game.Sequence_BattleGameStart();
    }
}
