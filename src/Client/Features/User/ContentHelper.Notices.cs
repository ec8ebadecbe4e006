namespace Qel.Helpers;

/// <summary>What the player is told when something is lacking.</summary>
public static partial class ContentHelper
{
    /// <summary>The player can't pay: says so, and where there is more.</summary>
    public static void NeedMoreResources(eResrouceType type)
    {
        switch (type)
        {
            case eResrouceType.Gold: Lacking("NotEnoughGold", Texts.NoGold); break;
            case eResrouceType.Dia or eResrouceType.BlueDia: Lacking("NotEnoughDiamond", Texts.NoRubies); break;
            case eResrouceType.GreenDia: Lacking("NotEnoughDiamond", Texts.NoEmeralds); break;
            case eResrouceType.Energy:
                Logics.Promotion.PlacementShow("NotEnoughStamina");
                Dialog.Ask(Texts.OutOfEnergy, static () => OnSupplies());
                break;
        }

        static void Lacking(string placement, int text)
        {
            Logics.Promotion.PlacementShow(placement);
            Dialog.Note(text);
        }
    }

    /// <summary>A guest's game is lost with the device.</summary>
    public static void ShowNotice_GuestAccount()
    {
        if (Logics.Account.instance.IsGuest) Dialog.Tell(GuestWarning, title: Texts.GoodToKnow);
    }

    /// <summary>Warns a guest and offers him the way to an account.</summary>
    public static void ShowOffer_AccountConnent()
    {
        if (!Logics.Account.instance.IsGuest) return;
        Dialog.Ask(
            $"{GuestWarning}\n\n{1300015.zorSystemString()}",
            Logics.Account.instance.ShowAccountMenu,
            title: Texts.GoodToKnow
        );
    }

    private static string GuestWarning => $"{Texts.GuestWarning.zorSystemString()}\n\n{Texts.GuestAdvice.zorSystemString()}";
}
