using Host;
using Qel.Logics;
using Qel.Scene;

/// <summary>The window of a hall: a button for each content.</summary>
public abstract partial class uLobbyHub : UIBase
{
    [Ui] protected uTownContent[] townContents_;
    [Ui] protected SceneObject? objNotifyEvent_;

    private protected abstract Hall Hall { get; }

    protected uLobbyHub() => layer_ = eUILayer.layer1;

    public override void OnShowUI()
    {
        base.OnShowUI();
        OpenCheckContentsUI();
        SetActiveNotifyEvent();
    }

    public void OpenCheckContentsUI()
    {
        foreach (var (card, (content, picture)) in townContents_.Zip(Hall.Cards()))
        {
            card.Show(content, picture);
            card.CheckContentOpen();
        }
    }

    /// <summary>The mark is there while an event drops items.</summary>
    public void SetActiveNotifyEvent()
    {
        if (objNotifyEvent_ != null) objNotifyEvent_.SetActive(Event.instance.IsOnEventItem());
    }

    public void OnBackBtn() => SceneManager.instance!.ChangeView(eMainViewType.TownView);
}
