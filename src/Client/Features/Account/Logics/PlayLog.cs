using Qel.Helpers;
using Telmo.OfferKit;

namespace Qel.Logics;

/// <summary>Tells the outside services what the player does.</summary>
public class PlayLog : BaseLogic<PlayLog>
{
    private const string FirstStart = "first_start", Installs = "Installs";
    private const int ReviewStage = 10201, LinkStage = 10103;

    public override void OnInit()
    {
        if (QelPlayerPrefs.GetInt(FirstStart, 0) == 0)
        {
            QelPlayerPrefs.SetInt(FirstStart, 1);
            Event(FirstStart);
        }
        if (QelPlayerPrefs.GetInt(Installs, 0) == 0) QelPlayerPrefs.SetInt(Installs, 1);
    }

    public static void Event(string name, bool force = false)
    {
        Funnel.Event(name);
        AdjustHelper.Event(name);
    }

    public static void TrackPurchase(string productId, string currencyCode, double price, string? campaignId)
    {
        if (!OfferKitSystem.IsConnected) return;
        OfferKitSystem.Kit.TrackPurchase(productId, currencyCode, price, campaignId);
        AdjustHelper.Purchase(productId, price, currencyCode);
    }

    public static void DungeonStart(int index)
    {
        var row = DungeonTable.GetData(index);
        Funnel.DungeonStart(row);
        Placement.DungeonStart(row);
        AdjustHelper.DungeonStart(index);
    }

    public static void DungeonComplete(int index, bool success)
    {
        var row = DungeonTable.GetData(index);
        if (success) Funnel.DungeonComplete(row);
        Placement.DungeonComplete(row, success);
        if (success && index == ReviewStage)
        {
            iOS_Surpport.ReviewManager.RequestReview("2-1Clear");
            AOS_Surpport.ReviewManager.RequestReview("2-1Clear");
        }
        else if (success && index == LinkStage) ContentHelper.ShowOffer_AccountConnent();
        AdjustHelper.DungeonComplete(index, success);
    }

    public static void SetUserLevel(int level)
    {
        Cohort.SetUserLevel(level);
        AdjustHelper.Event($"levelup_{level}");
    }

    public static void SetGuild(bool join) => Cohort.SetGuild(join);
}
