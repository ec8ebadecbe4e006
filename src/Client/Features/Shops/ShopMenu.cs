using Host;
using static Kit;

/// <summary>An entry of the column at the left of a shop: quiet words, so that only what can be bought looks like a button.</summary>
public abstract class ShopMenuSlot : QelUIScenelet, ILook
{
    private const float EntryHeight = 42, SignSize = 26;

    /// <summary>Below this many pixels for a unit, entries are higher, so that a thumb finds them.</summary>
    private const float SmallScreen = 0.9f, HeightOnSmall = 58;

    private const float SignShare = 0.58f, LargestSign = 60;

    [Ui] private ToggleBG toggle_;
    [Ui] private QelText chosenTitle_, title_;
    [Ui] private Image chosenSign_, sign_;
    [Ui] private uNotification notification_;

    private Action<int>? callback_;
    private float height_ = EntryHeight;

    public int Index { get; private set; } = -1;
    public uNotification Dot => notification_;

    Box ILook.Look() =>
        Either(
                out toggle_,
                Entry(Picture(out chosenSign_, size: SignSize), Label(out chosenTitle_).Tint(Theme.Gold))
                    .On("stripe-left")
                    .Tint(Theme.Gold with { A = 0.22f }),
                Entry(Picture(out sign_, size: SignSize), Label(out title_).Tint(Theme.Muted))
            )
            .Height(EntryHeight)
            .Over(Widget(out notification_), Alignment.MiddleRight, inset: 4);

    public void Init(int index, string title, Action<int> callback)
    {
        (Index, callback_) = (index, callback);
        chosenTitle_.text = title_.text = title;
        notification_.SetCheckData(eNotificationType.None);
        chosenSign_.SceneObject.SetActive(false);
        sign_.SceneObject.SetActive(false);
    }

    /// <summary>A drawing before the words, by which the entry is found again.</summary>
    public void Sign(string folder, string icon)
    {
        foreach (var sign in (Image[])[chosenSign_, sign_])
        {
            sign.SceneObject.SetActive(true);
            QelIcon?.GetIcon(folder, icon, sign);
        }
    }

    public void Sign(string drawing)
    {
        foreach (var sign in (Image[])[chosenSign_, sign_])
        {
            sign.SceneObject.SetActive(true);
            Looks.Show(sign, Theme.Icon(drawing));
        }
    }

    public void Sign(CashShopTable product) => Sign(product.IconFolder, product.Icon);

    public void SetOnToggle(bool isOn) => toggle_.OnToggle(isOn);

    public void OnToggle()
    {
        if (!toggle_.IsOn) callback_?.Invoke(Index);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BeHigh(Least);
    }

    /// <summary>The least height of an entry.</summary>
    public float Least => Canvas.PixelsPerUnit < SmallScreen ? HeightOnSmall : EntryHeight;

    /// <summary>A high entry has a large drawing.</summary>
    public void BeHigh(float height)
    {
        if (height == height_) return;
        foreach (var size in GetComponentsInChildren<LayoutElement>(includeInactive: true))
            if (size.PreferredHeight == height_) (size.MinHeight, size.PreferredHeight) = (height, height);
        height_ = height;
        float drawing = MathF.Max(SignSize, MathF.Min(height * SignShare, LargestSign));
        foreach (var sign in (Image[])[chosenSign_, sign_])
        {
            var size = sign.GetComponent<LayoutElement>()!;
            size.MinWidth = size.PreferredWidth = size.MinHeight = size.PreferredHeight = drawing;
        }
    }

    private Box Entry(Box sign, Box title)
    {
        title.Element.GetComponent<Text>()!.KeepsLine = true;
        return Row(sign, title.Grow()).Gap(8).Pad(8, 2).Height(EntryHeight).Named(nameof(OnToggle)).OnClick(OnToggle);
    }
}

public static class ShopMenu
{
    public const float Width = 216;
}

/// <summary>A column of which one entry is chosen. Entries are made when they are first needed, and kept.</summary>
public abstract class ShopMenu<TSlot> : QelUIScenelet, ILook where TSlot : ShopMenuSlot
{
    private const float FadeHeight = 56, HeadFadeHeight = 30;
    private const int LaidOut = 2;
    private const float Rim = 6, Highest = 112;
    private const float LeastForKeeper = 200, BelowEntries = 12;

    /// <summary>The light on somebody among lanterns, who is less bright than they.</summary>
    private static readonly Color evening = Color.Hex("E4D4E8");

    [Ui] private SceneObject column_;
    [Ui] private ScrollRectEx view_;
    [Ui] private Image more_, earlier_;

    [Set] private SceneObject? keeper_;

    private readonly List<TSlot> slotList_ = [];
    private int shown_, framesToReveal_;
    private TSlot? chosenSlot_;
    private Action<int>? chosen_;

    /// <summary>Somebody who stands at his place below the entries while they leave him room; nobody where the shop has its own.</summary>
    protected virtual (string Place, string Who)? Keeper => null;

    /// <summary>Whether few entries are so large that they fill the column.</summary>
    protected virtual bool FillsColumn => false;

    Box ILook.Look()
    {
        var menu = Scroll(out view_, Column().Flush().On("glass").Padded(Rim).As(out column_)).Width(ShopMenu.Width)
            .Covered(
                Place(
                    new Box("more").As(out more_).AtFoot(FadeHeight, 0, 0),
                    new Box("earlier").As(out earlier_).Across(0, HeadFadeHeight),
                    Keeper is { } keeper ? Standing(keeper).AtFoot(LeastForKeeper, 0, 0).As(out keeper_).Hidden() : null
                )
            );
        (earlier_.Color, earlier_.LowerColor, earlier_.RaycastTarget) = (Theme.Ink with { A = 0.95f }, Theme.Ink with { A = 0 }, false);
        (more_.Color, more_.LowerColor, more_.RaycastTarget) = (Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.95f }, false);
        return menu;
    }

    private static Box Standing((string Place, string Who) keeper)
    {
        var figure = new Box("figure").Inside(4, 14, 4, 8).As(out Image image);
        Looks.Show(image, PictureKinds.Standing.Of(keeper.Who));
        image.Color = evening;
        return Place(ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 8, 130, 28), figure)
            .Clipped()
            .On("well")
            .Before(keeper.Place, Looks.Undimmed, PictureKinds.TallLandmark);
    }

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

    /// <summary>What is chosen can be seen, and entries beyond an edge announce themselves by a soft end.</summary>
    protected override void OnLateFrame()
    {
        if (view_.Content is not { } content) return;
        if (framesToReveal_ > 0 && --framesToReveal_ == 0 && chosenSlot_ != null)
        {
            var (seen, entry) = (view_.Viewport.Rect, chosenSlot_.SceneObject.Rect.AreaIn(view_.Viewport));
            float below = seen.Y + FadeHeight - entry.Y, above = entry.Y + entry.Height - (seen.Y + seen.Height);
            if (below > 0 || above > 0) content.AnchoredPosition += new System.Numerics.Vector2(0, below > 0 ? below : -above);
        }
        if (FillsColumn && shown_ > 0)
        {
            float room = (view_.Viewport.Height - 2 * (Looks.AroundPanels + Rim)) / shown_;
            foreach (var slot in slotList_) slot.BeHigh(Math.Clamp(room, slot.Least, MathF.Max(slot.Least, Highest)));
        }
        if (keeper_ != null)
        {
            float room = view_.Viewport.Height - content.Height - BelowEntries;
            keeper_.SetActive(room >= LeastForKeeper);
            keeper_.Rect.OffsetMax = new(0, room);
        }
        bool isLonger = content.Height > view_.Viewport.Height + 1;
        more_.Enabled = isLonger && view_.VerticalPosition > 0.02f;
        earlier_.Enabled = isLonger && view_.VerticalPosition < 0.98f;
    }

    /// <summary>Chooses an entry as the player would, even when it is chosen already.</summary>
    public void Select(int index)
    {
        Mark(index);
        chosen_?.Invoke(index);
    }

    public void Mark(int index)
    {
        foreach (var slot in slotList_) slot.SetOnToggle(slot.Index == index);
        (chosenSlot_, framesToReveal_) = (slotList_.Find(slot => slot.Index == index), LaidOut);
    }
}
