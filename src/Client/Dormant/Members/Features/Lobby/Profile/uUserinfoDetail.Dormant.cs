public partial class uUserinfoDetail
{
    /// <summary>
    /// Opens the lobby badge view; the methods below have empty bodies.
    /// </summary>
    public void ShowBadgeUI() => UIManager.OpenUI(eUIType.lobby_Badge);
    public void ShowMasteryUI() { }
    public void OnGoogleAuth() { }
    public void OnGameCenterAuth() { }
}
