using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>A package whose time is written anew every second.</summary>
public abstract class TimedPackageItem : uPackageItem_price
{
    protected TimeSpan Left => Shop.GetPeroid(cashShopTable_.Index);

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);
    protected override void OnDisabled() => ListenNoMore();

    protected virtual void OnSecond() => SetPeroid();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.IsSecond() && cashShopTable_.Index > 0) OnSecond();
    }
}

/// <summary>An offer that a victory has opened for some hours.</summary>
public class uPackageItem_checkCondition : TimedPackageItem
{
    private const int BoughtText = 11000828, ClearFirstText = 11000822, TimeLeftText = 11000821;
    private const string NoTime = "--:--:--";

    private int State =>
        !CanBuy ? BoughtText
        : Qel.Logics.CashShop.WaitsForDungeon(cashShopTable_) ? ClearFirstText
        : Left <= TimeSpan.Zero ? Texts.Ended
        : TimeLeftText;

    public override void OnBuy() => UIManager.OpenUI(eUIType.lobby_PackageDetail_Popup, cashShopTable_.Index);

    protected override void SetPeroid() =>
        period_.text = $"{State.zorSystemString()}  {(State == TimeLeftText ? Utill.DateTime(Left) : NoTime)}";

    protected override void OnSecond()
    {
        base.OnSecond();
        if (State == Texts.Ended) Refresh_CheckConditionPackageMenuList.TempInstance.BroadCast();
    }
}

public class uPackageItem_timeEvent : TimedPackageItem
{
    private const int BackInText = 11000488;

    protected override void SetPeroid()
    {
        bool isSevenDays = cashShopTable_.ePackageItemType == PackageItemType.After_7Days;
        period_.text = Left <= TimeSpan.Zero || isSevenDays && CanBuy ? ""
            : string.Format((isSevenDays ? BackInText : ShopLooks.LeftText).zorSystemString(), TimeHelper.GetRemainText(Left));
    }
}
