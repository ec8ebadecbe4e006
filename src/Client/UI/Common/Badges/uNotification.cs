/*
 * Keeps a list of notification kinds with optional data keys, and shows or hides new_ by asking
 * Notification about them. The kinds come from SetCheckData, from AutoRegist by way of the table
 * of kinds, or are already in checkList_ when the dot is enabled. Init does the asking, and while
 * the dot is enabled each NotificationUpdate for a watched kind can change it again.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using static Kit;

/// <summary>The red dot of a button or slot: seen while one of the things that it watches is new or waits.</summary>
[Template("uis/kor/lobby/reddot")]
public partial class uNotification : QelScenelet, ILook
{
    /// <summary>The dot itself.</summary>
    [Set] public SceneObject? new_;
    [Set] public List<eNotificationType> checkList_ = [];
    [Set] public RegistAllCheckListType registType_;

    /// <summary>
    /// These keys go along with each kind that is checked; the list is empty when a kind is watched
    /// as a whole.
    /// </summary>
    private readonly List<long> checkData_ = [];

    // Who was told what to watch isn't looked at again when he appears.
    private bool isCheckData_;

    public void Init()
    {
        // Stops at the first active kind, since the next inactive one would put the dot out again.
        // With an empty list, or only None in it, the dot keeps its state, which is why callers
        // put it out first.
        foreach (var kind in checkList_)
        {
            CheckNewMark(kind);
            if (GetNewMarkState()) return;
        }
    }

    public void CheckNewMark(eNotificationType kind)
    {
        if (kind != eNotificationType.None) SetNewMark(Notification.instance.CheckNotificationActive(kind, checkData_));
    }

    public void SetNewMark(bool isOn)
    {
        if (new_ != null && new_.ActiveSelf != isOn) new_.SetActive(isOn);
    }

    public bool GetNewMarkState() => new_ != null && new_.ActiveSelf;

    public void SetOffNewMark() => SetNewMark(false);

    public void SetCheckData(eNotificationType kind) => Watch([kind], []);
    
    /// <summary>For the slots of lists: it allocates nothing.</summary>
    public void SetCheckData(eNotificationType kind, long data)
    {
        isCheckData_ = true;
        SetOffNewMark();
        ClearCheckData();
        checkList_.Add(kind);
        checkData_.Add(data);
        Init();
    }

    public void SetCheckData(eNotificationType kind, List<long> data) => Watch([kind], data);
    public void SetCheckData(List<eNotificationType> kinds) => Watch(kinds, []);
    public void SetCheckData(List<eNotificationType> kinds, long data) => Watch(kinds, [data]);

    /// <summary>Without data the dot stays out and keeps what it knew.</summary>
    public void SetCheckData(List<eNotificationType> kinds, List<long> data) => Watch(kinds, data.Count > 0 ? data : null);

    public void ClearCheckData()
    {
        checkList_.Clear();
        checkData_.Clear();
    }

    private void Watch(List<eNotificationType> kinds, List<long>? data)
    {
        isCheckData_ = true;
        SetOffNewMark();
        // Callers may hand over these very lists.
        eNotificationType[] all = [.. kinds.Distinct()];
        checkList_.Clear();
        checkList_.AddRange(all);
        // The new kinds are then paired with the old keys, and nothing is checked until a message
        // for one of them arrives.
        if (data is null) return;
        long[] keys = [.. data];
        checkData_.Clear();
        checkData_.AddRange(keys);
        Init();
    }

    /// <summary>Watches what belongs to a content of the town.</summary>
    public void AutoRegist(TownContents content) => AutoRegist(content, new_);

    public void AutoRegist(TownContents content, SceneObject? mark)
    {
        AutoRegistCheckList(GetRegistAllCheckListType(content));
        // The mark is swapped before the dot is put out, so the new mark is reset and the former
        // one stays as it was.
        new_ = mark;
        SetOffNewMark();
        Init();
    }

    public void AutoRegistCheckList(RegistAllCheckListType type)
    {
        registType_ = type;
        AutoRegistCheckList();
    }

    public void AutoRegistCheckList()
    {
        if (registType_ == RegistAllCheckListType.None)
        {
            QelDebug.Log("uNotification.AutoRegistCheckList() - None Type is not Regist!");
            return;
        }
        checkList_.Clear();
        checkList_.AddRange(KindsOf(registType_));
    }

    protected override void OnEnabled()
    {
        NotificationUpdate.Regist(OnNotifictaionUpdate);
        // A dot set up by SetCheckData skips this check, so messages sent while it was disabled
        // don't show on it.
        if (isCheckData_) return;
        SetOffNewMark();
        Init();
    }

    Box ILook.Look() => Place(Place().On("badge").As(out new_).Hidden()).Size(24);

    protected override void OnDisabled() => NotificationUpdate.UnRegist(OnNotifictaionUpdate);

    public void OnNotifictaionUpdate(IMessenger message)
    {
        if (message is not NotificationUpdate update || !checkList_.Contains(update.notiType)) return;
        // An unforced message has all kinds checked anew, as another may still be active. A forced
        // one skips that check and can only light the dot: it is ignored while the dot is lit or
        // the content is closed.
        if (!update.isForce) Init();
        else if (Notification.instance.CheckContentsOpen(update.notiType) && !GetNewMarkState()) SetNewMark(update.isShow);
    }
}
