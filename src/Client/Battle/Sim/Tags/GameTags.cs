namespace BattleSystem.Tags.Game;

/// <summary>The flags of a battle's machine.</summary>
public static class IDs
{
    public const int Battle = 0;
    public const int BossSpawn = 1;
    public const int StopGroupFlow = 2;
    public const int WaitForRevival = 3;
    public const int AutoSkill = 4;
    public const int Count = 5;
}
