using Qel.Shared;

public partial class uMarket_Sale : ISample
{
    /// <summary>The first hero that can be sold is chosen.</summary>
    void ISample.Fill() => SetTerms(new(numbers_[0], 160, 1, 190));
}
