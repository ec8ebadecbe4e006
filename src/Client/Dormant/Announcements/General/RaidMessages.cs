/*
 * Raid messages: one carries the game's token, the other only signals a boss.
 */
using QelMessenger;

namespace QelNotify;

public class RaidGameStart : Messenger<RaidGameStart>
{
    public string? gameToken;
}

public class SpawnMultiplayBossNotify : Messenger<SpawnMultiplayBossNotify>
{
    public static void OnSpawnBoss() => TempInstance.BroadCast();
}
