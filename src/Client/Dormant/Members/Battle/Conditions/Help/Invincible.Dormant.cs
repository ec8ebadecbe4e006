/*
 * Hands out the negative condition ids through a read-only interface.
 */
namespace BattleSystem.Conditions.Actor;

public partial class Invincible
{
    public static IReadOnlyList<int> GetNegativeConditionIDs() => negativeConditionIDs;
}
