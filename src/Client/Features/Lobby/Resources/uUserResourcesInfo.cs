using Host;
using static Kit;

/// <summary>Everything that the player can pay or enter with. A touch tells more about it.</summary>
[Template("uis/kor/lobby/userresourceinfopopup"), Window(eUIType.lobby_UserResourceInfo)]
public partial class uUserResourcesInfo : UIBase
{
    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
