/*
 * Gives each action the number by which the others refer to it. An action passes its own to the
 * base constructor, compares the one asking to take over in OnTransaction, and names its successor
 * in Post or HandOver. RoundStart, for example, yields only to Idle or RoundMove.
 */
namespace BattleSystem.Actions.Actor;

/// <summary>The keys of a unit's actions. Machines of bosses use some of the numbers for actions of their own.</summary>
public static class IDs
{
    /// <summary>
    /// These must stay const to work in patterns such as "id is IDs.Idle or IDs.RoundMove". The
    /// compiler copies const values into the assemblies that use them, so those need rebuilding
    /// after a change.
    /// </summary>
    public const int None = 0;
    public const int Spawn = 1;
    public const int Idle = 2;
    public const int RoundStart = 3;
    public const int RoundMove = 4;
    public const int RoundEnd = 5;
    public const int BattleLogic = 6;
    public const int BattleMove = 7;
    public const int BattleMoveSync = 8;
    public const int Attack = 9;
    public const int Dead = 10;
    public const int Revival = 11;
    public const int Flee = 12;
    public const int Result = 13;
    public const int AttackIdle = 14;
    public const int EventMove = 15;
    public const int FormationMove = 22;
    public const int TouchMove = 24;
    public const int DirectionMove = 25;
    public const int MoveSync = 26;
    public const int PassiveSkill = 31;
    public const int ActiveSkill = 32;
    public const int UltimateSkill = 33;
    public const int UltimateSkillEvent = 34;
    public const int SkillCasting = 37;
    public const int HitReaction = 51;
    public const int Stun = 52;
    public const int Sleep = 53;
    public const int Knockback = 54;
    public const int Pulling = 55;
    public const int Airborne = 56;
    public const int Down = 57;
    public const int Fear = 87;
    public const int SandBag = 101;
    public const int ComeBack = 102;
}
