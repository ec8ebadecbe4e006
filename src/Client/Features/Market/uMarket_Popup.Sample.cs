/*
 * Shows a single generic item, which the popup enlarges.
 */
using Qel.Shared;

public partial class uMarket_Popup : ISample
{
    void ISample.Fill() => Show(1806, 4635, [new(eExchangeType.GenericItem, ItemCode.GreenDia, 950)]);
}
