namespace Qel.Consts;

/// <summary>When event packages are offered, and where the shop's terms stand.</summary>
public static class CashShopConst
{
    private const int helpURLIndex_ = 10001;

    public static int EventPackageDelay => Global.Int(1989);
    public static int EventPackageShowNum => Global.Int(1990);
    public static int EventPackageShowPeriod => Global.Int(1991);
    public static string HelpURL => Helpers.ContentHelper.GetHelpURL(helpURLIndex_);

    /// <summary>The terms are a page of the guide.</summary>
    public static void OpenHelp()
    {
        if (HelpURL != "") UIManager.OpenUI(eUIType.lobby_Guide_Popup, helpURLIndex_);
    }
}
