using Qel.Shared;

public partial class uTooltipPopup_HeroDamageArmorTypeInfo : ISample
{
    void ISample.Fill() => ShowTooltip(Qel.Shared.DamageType.Pierce, false);
}
