/// <summary>Shows the promotion's place beside the lobby and takes it away again.</summary>
public partial class PromotionFlow : QelScenelet
{
    private const string View = "promotion_view", Town = "lobbymap";
}
