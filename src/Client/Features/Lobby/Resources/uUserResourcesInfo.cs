using Host;

/// <summary>Everything that the player can pay or enter with. A touch tells more about it.</summary>
[Template("uis/kor/lobby/userresourceinfopopup", Frame.Popup, Width = 1000, Height = 560)]
public partial class uUserResourcesInfo : UIBase
{
    [Ui(Sheet = true)] private SceneObject sheet_;

    [Click] public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
