using Host;
using Qel.Logics;
using Qel.Scene;

/// <summary>The window of a hall: a button for each content.</summary>
public abstract partial class uLobbyHub : UIBase
{
    [Ui] protected uTownContent[] townContents_;
    [Ui] protected SceneObject? objNotifyEvent_;

    protected uLobbyHub() => layer_ = eUILayer.layer1;

    public override void OnShowUI()
    {
        base.OnShowUI();
        OpenCheckContentsUI();
        SetActiveNotifyEvent();
    }

    public void OpenCheckContentsUI()
    {
        foreach (var content in townContents_) content.CheckContentOpen();
    }

    /// <summary>The mark is there while an event drops items.</summary>
    public void SetActiveNotifyEvent()
    {
        if (objNotifyEvent_ != null) objNotifyEvent_.SetActive(Event.instance.IsOnEventItem());
    }

    public void OnBackBtn() => SceneManager.instance!.ChangeView(eMainViewType.TownView);
}
