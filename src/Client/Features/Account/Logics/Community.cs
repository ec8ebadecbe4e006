namespace Qel.Logics;

/// <summary>The community's pages and widgets, which this edition doesn't have.</summary>
public partial class Community : BaseLogic<Community>
{
    public void OnCommunityLobby() { }
    public void HideWidget() { }
}
