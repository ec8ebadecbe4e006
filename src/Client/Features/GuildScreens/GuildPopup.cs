/// <summary>A popup that its button and the back key close.</summary>
public abstract class GuildPopup : UIBase
{
    protected GuildPopup() => layer_ = eUILayer.layer_popup;

    public virtual void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
