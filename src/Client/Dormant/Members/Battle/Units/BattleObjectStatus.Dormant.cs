/*
 * Holds the critical and buster marks of an attack and rolls for the latter.
 */
using Host;

public partial class BattleObjectStatus
{
    private const int BusterChanceKey = 1361;
    public bool IsBusterAttack { get; set; }
    public void SetCritical(bool isCritical) => IsCritical = isCritical;
    /// <summary>
    /// The value acts as a percentage: 25 succeeds on rolls below 25, and 0 can't succeed.
    /// </summary>
    public void SetBusterAttack() => IsBusterAttack = Global.Value(BusterChanceKey) > Dice.Rules.Range(0f, 100f);
}
