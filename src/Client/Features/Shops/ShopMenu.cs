using Host;
using static Kit;

/// <summary>An entry of the column at the left of a shop: quiet words, so that only what can be bought looks like a button.</summary>
public abstract class ShopMenuSlot : QelUIScenelet, ILook
{
    private const float EntryHeight = 42;

    [Ui] private ToggleBG toggle_;
    [Ui] private QelText chosenTitle_, title_;
    [Ui] private uNotification notification_;

    private Action<int>? callback_;

    public int Index { get; private set; } = -1;
    public uNotification Dot => notification_;

    Box ILook.Look() =>
        Either(
                out toggle_,
                Entry(Label(out chosenTitle_).Tint(Theme.Gold)).On("stripe-left").Tint(Theme.Gold with { A = 0.22f }),
                Entry(Label(out title_).Tint(Theme.Muted))
            )
            .Height(EntryHeight)
            .Over(Widget(out notification_), Alignment.MiddleRight, inset: 4);

    public void Init(int index, string title, Action<int> callback)
    {
        (Index, callback_) = (index, callback);
        chosenTitle_.text = title_.text = title;
        notification_.SetCheckData(eNotificationType.None);
    }

    public void SetOnToggle(bool isOn) => toggle_.OnToggle(isOn);

    public void OnToggle()
    {
        if (!toggle_.IsOn) callback_?.Invoke(Index);
    }

    private Box Entry(Box title) => Row(title.Grow()).Padded(10).Height(EntryHeight).Named(nameof(OnToggle)).OnClick(OnToggle);
}

/// <summary>A column of which one entry is chosen. Entries are made when they are first needed, and kept.</summary>
public abstract class ShopMenu<TSlot> : QelUIScenelet, ILook where TSlot : ShopMenuSlot
{
    [Ui] private SceneObject column_;

    private readonly List<TSlot> slotList_ = [];
    private int shown_;
    private Action<int>? chosen_;

    Box ILook.Look() => Scroll(Column().Flush().On("glass").Padded(6).As(out column_)).Width(200);

    /// <summary>Empties the column.</summary>
    public void Begin(Action<int> chosen)
    {
        (chosen_, shown_) = (chosen, 0);
        foreach (var slot in slotList_) slot.SceneObject.SetActive(false);
        column_.SetActive(false);
    }

    public TSlot Add(int index, string title)
    {
        column_.SetActive(true);
        if (shown_ == slotList_.Count) slotList_.Add(UIManager.CreateUIObject<TSlot>(column_.Transform)!);
        var slot = slotList_[shown_++];
        slot.SceneObject.SetActive(true);
        slot.Init(index, title, Select);
        return slot;
    }

    /// <summary>Lays a finer choice below an entry; who made it shows and hides it.</summary>
    public void Unfold(int index, Transform choice)
    {
        choice.SetParent(column_.Transform, keepWorldPlace: false);
        choice.SetAsLastSibling();
        choice.SiblingIndex = slotList_.Find(slot => slot.Index == index)!.Transform.SiblingIndex + 1;
    }

    /// <summary>As if the player had chosen it, also when it is chosen already.</summary>
    public void Select(int index)
    {
        Mark(index);
        chosen_?.Invoke(index);
    }

    public void Mark(int index)
    {
        foreach (var slot in slotList_) slot.SetOnToggle(slot.Index == index);
    }
}
