using System.Numerics;

namespace Qel.Helpers;

/// <summary>What the player is told when something is lacking.</summary>
public static partial class ContentHelper
{
    private static readonly Vector2 guestNoticeSize = new(1000, 100);

    /// <summary>The player can't pay: says so, and where there is more.</summary>
    public static void NeedMoreResources(eResrouceType type, bool notEnough)
    {
        switch (type)
        {
            case eResrouceType.Gold: Lacking("NotEnoughGold", 1049); break;
            case eResrouceType.Dia or eResrouceType.BlueDia: Lacking("NotEnoughDiamond", 3011); break;
            case eResrouceType.GreenDia: Lacking("NotEnoughDiamond", 4423); break;
            case eResrouceType.Energy:
                Logics.Promotion.PlacementShow("NotEnoughStamina");
                uPopupCommon.OpenUI(
                    PopupType.TitleConfirmMulti,
                    $"{1204.zorSystemString()}\n{3202.zorSystemString()}",
                    1132.zorSystemString(),
                    static buy =>
                    {
                        if (buy)
                            OnCashShop();
                    }
                );
                break;
        }

        static void Lacking(string placement, int text)
        {
            Logics.Promotion.PlacementShow(placement);
            uPopupSimple.ShowSimplePopup(text);
        }
    }

    /// <summary>A guest's game is lost with the device.</summary>
    public static void ShowNotice_GuestAccount() => WarnGuest(PopupType.TitleMulti, 1300008, null);

    /// <summary>The same with the way to an account.</summary>
    public static void ShowOffer_AccountConnent() => WarnGuest(PopupType.TitleConfirmMulti, 1300015, static link =>
    {
        if (link) Logics.Account.instance.ShowAccountMenu();
    });

    private static void WarnGuest(PopupType type, int lastText, Action<bool>? callback)
    {
        if (!Logics.Account.instance.IsGuest) return;
        string text = $"{1300005.zorSystemString()}\n\n{1300006.zorSystemString()}\n\n{lastText.zorSystemString()}\n";
        uPopupCommon.OpenUI(type, guestNoticeSize, Texts.GoodToKnow.zorSystemString(), text, Texts.Ok, callback);
    }

    public static void OnPackagePopup(int index) => uPopupSimple.ShowSimplePopup(20000150);
    public static void OnPackagePopup(Shared.PackageItemType packageItemType) => uPopupSimple.ShowSimplePopup(20000150);
}
