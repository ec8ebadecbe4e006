using Host;
using Qel.Helpers;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using static Kit;

/// <summary>A line below the button of a content: how long it stays open, or how long until it opens.</summary>
public partial class uContentTimeDisplay : QelScenelet, ILook
{
    /// <summary>The button that says which content is meant.</summary>
    [Set] public uTownContentSlot? contentSlot;
    [Set] public TownContents eTownContents_;
    [Ui] public QelText textTimeInform_;

    /// <summary>What the line stands on, seen only with words.</summary>
    [Set] public Image? ground_;

    /// <summary>There is something written on it.</summary>
    public bool IsShown => SceneObject.ActiveSelf && ground_ is { Enabled: true };

    private bool isOpen_;
    private TownContentsTable? townContentsTable_;

    public TownContentsTable? Table
    {
        get
        {
            if (eTownContents_ == TownContents.None) return null;
            if (townContentsTable_?.eTownContents != eTownContents_)
                townContentsTable_ = TownContentsTable.table_.Values.FirstOrDefault(row => row.eTownContents == eTownContents_);
            return townContentsTable_;
        }
    }

    public void Init()
    {
        if (contentSlot != null) eTownContents_ = contentSlot.ContentType;
        if (eTownContents_ == TownContents.None) return;
        bool hasTime = IsActive(eTownContents_) && Table is not { OpenFlag: false };
        if (hasTime) isOpen_ = IsOpen(eTownContents_);
        hasTime &= !isOpen_ || !IsAlwaysOpen(eTownContents_);
        if (ground_ != null)
        {
            ground_.Enabled = hasTime;
            textTimeInform_.SceneObject.SetActive(hasTime);
        }
        if (!hasTime)
        {
            textTimeInform_.text = "";
            return;
        }
        int text = !isOpen_ ? 1300137 : eTownContents_ == TownContents.HeroDungeon ? 1300139 : 1300138;
        textTimeInform_.SetSystemString(text, isOpen_ ? GetCurrentEndTime(eTownContents_) : GetNextOpenTime(eTownContents_));
    }

    protected override void OnEnabled()
    {
        TimeEvent.Regist(OnTime);
        Init();
    }

    protected override void OnDisabled() => TimeEvent.UnRegist(OnTime);

    private void OnTime(IMessenger message)
    {
        if (message is TimeEvent { interval: 1 }) Init();
        if (message is TimeEvent { interval: 60 } && IsOutdated(eTownContents_)) ContentHelper.RequestHeroDungeonInfo();
    }

    Box ILook.Look() => Note(out textTimeInform_);
}
