/*
 * Records single values by passing a numbered slot and a text to Set; PushPolicy turns its flag
 * into one of two words first.
 */
namespace Telmo.OfferKit;

public partial class Cohort
{
    private const int LoginType = 2;
    public static void SetLoginType(string type) => Set(LoginType, type);
    public static void ProductBuy(string cost) => Set(Cost, cost);
    public static void PushPolicy(bool agree) => Set(Push, agree ? "agree" : "disagree");
}
