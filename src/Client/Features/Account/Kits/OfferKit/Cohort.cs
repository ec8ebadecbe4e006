namespace Telmo.OfferKit;

/// <summary>What the kit knows of the player. Nothing is kept for later while it isn't connected.</summary>
public partial class Cohort : IEntity
{
    private const int Cost = 1, Guild = 3, Push = 5;

    public void OnCreate() { }
    public void OnDestroy() { }

    public static void SetGuild(bool join) => Set(Guild, join ? "Guild" : "UnGuild");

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
