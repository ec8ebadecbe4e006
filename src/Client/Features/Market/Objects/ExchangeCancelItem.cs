namespace Qel.Objects;

/// <summary>A sale that ended, with the serials of what comes back.</summary>
public class ExchangeCancelItem
{
    public ExchangeItem? exchangeItem;
    public long serialOld;
    public long serialNew;

    public void SetCancelItem(ExchangeItem? item, long serialOld, long serialNew)
    {
        exchangeItem = item;
        this.serialOld = serialOld;
        this.serialNew = serialNew;
    }
}
