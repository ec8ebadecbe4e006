/*
 * Opens the keypad on the total price with sample terms and no callback.
 */
using Qel.Shared;
using ExchangeItem = Qel.Objects.ExchangeItem;

public partial class uMarket_Sale_InputAmount : ISample
{
    object ISample.Parameter() =>
        new Param(new(ExchangeItem.Of(new Item { Id = 3104, Count = 12 }), 40, 3, 130), InputType.TotalPrice, null);
}
