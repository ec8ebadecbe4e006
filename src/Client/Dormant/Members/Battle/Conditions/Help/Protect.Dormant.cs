/*
 * Takes the total of the entities as an int, without any fraction.
 */
namespace BattleSystem.Conditions.Actor;

public partial class Protect
{
    public int GetOriginProtectValue() => (int)Entities.Total();
}
