namespace Telmo.OfferKit;

/// <summary>What the kit knows of the player. Nothing is kept for later while it isn't connected.</summary>
public class Cohort : IEntity
{
    private const int Cost = 1, LoginType = 2, Guild = 3, Push = 5;

    public void OnCreate() { }
    public void OnDestroy() { }

    public static void SetLoginType(string type) => Set(LoginType, type);
    public static void ProductBuy(string cost) => Set(Cost, cost);
    public static void SetGuild(bool join) => Set(Guild, join ? "Guild" : "UnGuild");
    public static void PushPolicy(bool agree) => Set(Push, agree ? "agree" : "disagree");

    public static void SetUserID(string id)
    {
        if (OfferKitSystem.IsConnected) OfferKitSystem.Kit.SetUserID(id);
    }

    public static void SetUserLevel(int level)
    {
        if (OfferKitSystem.IsConnected) OfferKitSystem.Kit.SetUserLevel(level);
    }

    private static void Set(int variable, string value)
    {
        if (OfferKitSystem.IsConnected) OfferKitSystem.Kit.SetUserCohortVariable(variable, value);
    }
}
