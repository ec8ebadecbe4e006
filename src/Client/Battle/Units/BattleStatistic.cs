using Host;

/// <summary>What one hero did in a battle.</summary>
[Pending("battle statistics")]
public class BattleStatistic
{
    public enum Type { GivenDamage, Damaged, Heal }
}
