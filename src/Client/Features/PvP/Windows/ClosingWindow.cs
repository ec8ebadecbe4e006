/// <summary>A window in which Esc does what its close button does.</summary>
public abstract class ClosingWindow : UIBase
{
    public virtual void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
