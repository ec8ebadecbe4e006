using Qel.Shared;
using QelMessenger;

namespace QelNotify;

/// <summary>An item came back from the market under another serial.</summary>
public class Exchange_ItemSerialChanged : Messenger<Exchange_ItemSerialChanged>
{
    public eExchangeType itemType;
    public long serialOld = -1;
    public long serialNew = -1;

    protected override void OnReset()
    {
        itemType = eExchangeType.All;
        serialOld = serialNew = -1;
    }
}

public class Exchange_RefreshByPurchase : Messenger<Exchange_RefreshByPurchase>;

public class Exchange_RefreshBySearch : Messenger<Exchange_RefreshBySearch>
{
    public int page;

    protected override void OnReset() => page = 0;
}

public class Exchange_RefreshHistoryList : Messenger<Exchange_RefreshHistoryList>;
public class Exchange_RefreshSaleList : Messenger<Exchange_RefreshSaleList>;
public class Exchange_RefreshSaleUI : Messenger<Exchange_RefreshSaleUI>;

/// <summary>What the player wants to sell, and what others paid for it on average.</summary>
public class Exchange_SelectRegistItem : Messenger<Exchange_SelectRegistItem>
{
    public Qel.Objects.ExchangeItem? item;
    public int avgPrice;

    protected override void OnReset()
    {
        item = null;
        avgPrice = 0;
    }
}

public class Market_SearchExchangeList : Messenger<Market_SearchExchangeList>;

/// <summary>What can be bought in a category.</summary>
public class Market_SearchViewKind : Messenger<Market_SearchViewKind>
{
    public eExchangeType categoryType;
    public List<int> viewKinds = [];

    protected override void OnReset()
    {
        categoryType = eExchangeType.All;
        viewKinds.Clear();
    }
}
