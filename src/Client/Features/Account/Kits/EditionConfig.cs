namespace DesignConfig;

/// <summary>What each edition of the game gets from its publisher: keys of kits and addresses for its players.</summary>
public sealed class EditionConfig : ConfigAsset<EditionConfig>
{
    /// <summary>"live", "stage" or "dev", and the region.</summary>
    public string edition = "live_kor";
    public string offerKit_and_SDKKey = "";
    public string offerKit_ios_SDKKey = "";
    public string supportMail = "";

    // Where players can review the game.
    public string review_url = "";
    public string review_url_tw = "";
    public string review_url_jp = "";
}
