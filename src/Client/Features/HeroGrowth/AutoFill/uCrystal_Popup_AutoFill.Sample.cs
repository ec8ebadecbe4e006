/*
 * Fills the popup with a sample need of seven blue crystals.
 */
using Qel.Shared;

public partial class uCrystal_Popup_AutoFill : ISample
{
    void ISample.Fill() => Init(ItemCode.BlueCrystal, 7);
}
