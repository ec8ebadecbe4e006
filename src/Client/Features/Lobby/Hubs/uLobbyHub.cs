using Host;
using Qel.Logics;
using Qel.Scene;

/// <summary>The window of a hall: a button for each content.</summary>
public abstract partial class uLobbyHub : UIBase
{
    [Ui] protected uTownContent[] townContents_;
    [Ui] protected SceneObject? objNotifyEvent_;
    [Set] private int[] contents_ = [];

    protected uLobbyHub() => layer_ = eUILayer.layer1;

    public override void OnShowUI()
    {
        base.OnShowUI();
        OpenCheckContentsUI();
        SetActiveNotifyEvent();
    }

    public void OpenCheckContentsUI()
    {
        // The first that can be entered now has the large card; the others keep their order.
        int first = contents_.FirstOrDefault(uTownContent.IsOpenNow, contents_[0]);
        foreach (var (card, content) in townContents_.Zip(contents_.Where(content => content != first).Prepend(first)))
        {
            card.Show(content);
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
