/*
 * Allows automatic spirit skills only while both the continuous battle flag and its rule are on.
 */
namespace Qel.Logics;

public partial class ContinuousBattle
{
    public bool CheckAutoSpiritSkill() => Flag.IsOn(eFlag.continuousBattle) && Has(Rule.UseSpiritActiveSkill);
}
