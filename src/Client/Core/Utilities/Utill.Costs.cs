/*
 * Compares prices with the player's balances and writes them in a colour that shows the result.
 * AmountOf maps a resource type to a balance, CheckHaveAtResource compares it with the cost, and
 * Payable turns the answer into a colour that Price wraps around the number. Summons have their
 * own check, because bought dia may be pooled there.
 */
using DesignConfig;
using Host;
using Qel.Logics;

/// <remarks>What the player can pay, and prices in a colour that says so.</remarks>
public static partial class Utill
{
    private static GlobalPropertiesConfig.CoinColor CoinColors => GlobalPropertiesConfig.Config.coinColor;

    /// <summary>
    /// A type without a balance in AmountOf gives null and so can't be paid with, even at a cost of
    /// 0.
    /// </summary>
    public static bool CheckHaveAtResource(eResrouceType type, int cost) => AmountOf(type) is { } owned && owned >= cost;

    /// <summary>What summons can be paid with: in one edition both kinds of bought dia.</summary>
    public static long BlueDiaForGacha =>
        User.instance.BlueDia
        + (GlobalDataConfig.Config.resourceLocalizeType_ == eResourceLocalizeType.kor ? (long)User.instance.GreenDia : 0);

    /// <summary>
    /// Only these three types pay for summons; others give false however much is owned. With 200
    /// BlueDia and 150 GreenDia, a cost of 300 can be paid in the kor edition, where 350 count, but
    /// not elsewhere.
    /// </summary>
    public static bool CheckHaveAtResourceForGacha(eResrouceType type, int cost) => type switch
    {
        eResrouceType.BlueDia => BlueDiaForGacha >= cost,
        eResrouceType.Dia or eResrouceType.Gold => CheckHaveAtResource(type, cost),
        _ => false,
    };

    /// <summary>
    /// HeroCoin, PVPCoin and GreenDia show white when affordable; the remaining types take their
    /// colour from OwnColor.
    /// </summary>
    public static string ColorCheckAtResource(eResrouceType type, int cost) => Price(cost, type switch
    {
        eResrouceType.HeroCoin or eResrouceType.PVPCoin or eResrouceType.GreenDia => Payable(type, cost, Color.White),
        _ => OwnColor(type, cost),
    });

    /// <summary>
    /// Here the type doesn't choose the colour, only the background does, and the balance is
    /// checked for whichever type is given.
    /// </summary>
    public static string ColorCheckAtResource(eResrouceType type, int cost, bool isLightColor) =>
        Price(cost, Payable(type, cost, LightOrDark(isLightColor)));

    /// <summary>
    /// Only Gold and Dia are checked against the balance; the other types that come here get the
    /// cash colour whatever the player owns.
    /// </summary>
    private static Color OwnColor(eResrouceType type, int cost) => type switch
    {
        eResrouceType.Gold => Payable(type, cost, CoinColors.gold),
        eResrouceType.Dia => Payable(type, cost, CoinColors.dia),
        _ => CoinColors.cash,
    };

    private static Color Payable(eResrouceType type, int cost, Color color) =>
        CheckHaveAtResource(type, cost) ? color : QelColor.notEnoughTextColor;

    private static Color LightOrDark(bool light) => light ? CoinColors.light : CoinColors.dark;

    /// <summary>
    /// The colour supplies a format string, and the number, already written as text, goes into its
    /// placeholder.
    /// </summary>
    private static string Price(int cost, Color color) => string.Format(color.ToHtmlStringFormat(), GetNumericString(cost));

    private static long? AmountOf(eResrouceType type) => type switch
    {
        eResrouceType.Gold => User.instance.Gold,
        eResrouceType.Dia => User.instance.Dia,
        eResrouceType.Energy => User.instance.Energy,
        eResrouceType.HeroCoin => User.instance.HeroCoin,
        eResrouceType.PVPCoin => User.instance.PvPCoin,
        eResrouceType.GreenDia => User.instance.GreenDia,
        eResrouceType.FriendCoin => User.instance.FriendCoin,
        eResrouceType.GuildCoin => User.instance.GuildCoin,
        eResrouceType.DeathMatchCoin => User.instance.DeathMatchCoin,
        eResrouceType.GuildDonateGold => User.instance.GuildDonateGold,
        eResrouceType.GuildDonateItem => User.instance.GuildDonateItem,
        eResrouceType.BlueDia => User.instance.BlueDia,
        eResrouceType.GrandArenaCoin => User.instance.GrandArenaCoin,
        eResrouceType.GuildWarCoin => User.instance.GuildWarCoin,
        _ => null,
    };
}
