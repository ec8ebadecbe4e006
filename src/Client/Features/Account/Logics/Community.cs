namespace Qel.Logics;

/// <summary>The community's pages and widgets, which this edition doesn't have.</summary>
public class Community : BaseLogic<Community>
{
    public bool IsKor => false;

    public void OnCommunityButton() { }
    public void OnCommunityLobby() { }
    public void HideWidget() { }
    public void OnScreenShot() { }
    public void SetCountryCode() { }
}
