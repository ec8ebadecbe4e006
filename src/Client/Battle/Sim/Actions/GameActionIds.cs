namespace BattleSystem.Actions.Game;

/// <summary>The states of a battle.</summary>
public static class IDs
{
    public const int None = 0;
    public const int Idle = 1;
    public const int BattleSetUp = 2;
    public const int BattleReady = 3;
    public const int BattleStart = 4;
    public const int RoundMove = 5;
    public const int RoundReady = 6;
    public const int RoundStart = 7;
    public const int GroupStart = 8;
    public const int GroupEnd = 9;
    public const int RoundEnd = 10;
    public const int NextRoundSetUp = 11;
    public const int Result = 12;
    public const int Revival = 13;
    public const int BattleStartReady = 14;
    public const int Count = 15;
}
