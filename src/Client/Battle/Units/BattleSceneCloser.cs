using BattleSystem.Events;
using Host;

[Pending("closing a battle")]
public static class BattleSceneCloser
{
    public static bool isWin_;

    public static bool IsWin => isWin_;
    public static LoseReason LoseReason { get; set; }

    [Pending("closing a battle")]
    public static void BattleClose(bool isWin, LoseReason loseReason) => Pending.Note();

    [Pending("closing a battle")]
    public static void PVPBattleClose(bool isWin, LoseReason loseReason) => Pending.Note();

    [Pending("closing a battle")]
    public static void GrandArenaBattleClose(bool isWin, LoseReason loseReason) => Pending.Note();

    [Pending("closing a battle")]
    public static void WorldRaidBattleClose(LoseReason loseReason) => Pending.Note();
}
