/*
 * Writes the player's balances into the slots of the strip and shows gains and losses beside them.
 * UpdateResources remembers which set the bar asked for, and the message handlers redraw with that
 * same set. SetResourcesSlot decides for a single slot whether it is seen and how its amount
 * reads.
 */
using Host;
using Qel.Helpers;
using QelMessenger;
using QelNotify;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>The currencies and tickets of the bar. Gains and losses float up from them.</summary>
public partial class uUserBaseInfo_Resources : Component
{
    [Set] private eUILayer canvasUILayer_ = eUILayer.layer4;
    [Set] private List<uUserBaseInfo_ResourcesSlot> resourcesSlot_ = [];
    [Set] private Canvas canvas_ = null!;

    /// <summary>
    /// The set last asked for. It starts empty, so a refresh that comes before the first
    /// UpdateResources hides every slot.
    /// </summary>
    private eInfoType resourcesType;

    public Canvas Canvas => canvas_;

    protected override void OnCreated()
    {
        // Registered from creation to destruction, not just while enabled, and matched by
        // OnDestroyed.
        UserInforefresh.Regist(RefreshUI);
        DailyReset.Regist(OnDailyReset);
    }

    // Just below the windows that may cover it.
    protected override void OnStart() => canvas_.SortingOrder = UILayer.CalcSortingOrder(canvasUILayer_) - 1;

    protected override void OnDestroyed()
    {
        UserInforefresh.UnRegist(RefreshUI);
        DailyReset.UnRegist(OnDailyReset);
    }

    public void UpdateResources(eInfoType shown)
    {
        resourcesType = shown;
        foreach (var slot in resourcesSlot_)
        {
            // No balance becomes amount 0 and limit 0, which is shown as a plain zero without a
            // cap.
            var (amount, limit) = ItemHelper.GetBalance(slot.ResourcesType) ?? default;
            SetResourcesSlot(slot.InfoType, amount, limit);
        }
    }

    /// <param name="cap">Below 1 for none.</param>
    public void SetResourcesSlot(eInfoType type, long value, int cap)
    {
        const int OverCap = 981;
        if (resourcesSlot_.Find(s => s.InfoType == type) is not { } slot) return;
        bool shown = (resourcesType & slot.InfoType) != 0;
        slot.SceneObject.SetActive(shown);
        if (!shown) return;
        // With cap 0 only the amount is written. 30 of 100 reads "30/100", and so does a full 100
        // as "100/100"; only 120 of 100 takes the text for too much.
        if (cap < 1) slot.Amount.text = Utill.GetNumericString(value);
        else if (value > cap) slot.Amount.SetSystemString(OverCap, value, cap);
        else slot.Amount.text = $"{value}/{cap}";
    }

    /// <summary>Shows how much more or less there is now.</summary>
    public void OnResourceEvent(eResrouceType type, long count)
    {
        if (type == eResrouceType.None || count == 0) return;
        // Found by resource type, not by flag as in SetResourcesSlot. A negative number brings its
        // own sign, so only a gain gets one added: 50 becomes "+50", -30 stays "-30".
        if (resourcesSlot_.Find(s => s.ResourcesType == type) is { } slot)
            slot.CountAni.OnStart(count > 0 ? $"+{count}" : $"{count}", count > 0);
    }

    private void RefreshUI(IMessenger message)
    {
        // The new amount is written first, then the difference is shown.
        UpdateResources(resourcesType);
        if (message is UserInforefresh change) OnResourceEvent(change.type, change.value);
    }

    private void OnDailyReset(IMessenger message)
    {
        if (message is DailyReset) UpdateResources(resourcesType);
    }

    public void OnPlus()
    {
        // The chat is closed even if the note then refuses the way to the supplies.
        CloseCommonChatUI.TempInstance.BroadCast();
        if (uUserBaseInfo.IsGathering) Dialog.Note(Texts.PartyIsGathered);
        else ContentHelper.OnSupplies();
    }
}
