using Host;
using Qel.Shared;
using static Kit;

/// <summary>A screen that composes or takes apart a material, as often as a slider says.</summary>
public abstract class CraftScreen : UIBase
{
    protected const int ComposeText = Texts.Compose, DecomposeText = 3301, CountText = Texts.Times;

    [Ui] protected List<Toggle> toggleList_;
    [Ui] protected QelText textExcuteCount_, textInform_, textBtnTitle_;
    [Ui] protected Button btnMinus_, btnPlus_, btnExcute_;
    [Ui] protected Slider slider_;
    [Ui] protected PriceTag textTotalCost_;

    protected const float CardGap = 12, UsualShelf = 396;

    /// <summary>The height of a sign between things, above what lies below their stands.</summary>
    private const float SignFoot = ItemOnStand.Foot + 62;

    /// <summary>How large the work is designed, before it grows with its table, and what it leaves to who stands there.</summary>
    private const float WorkWidth = 650, PairWidth = 400, WorkHeight = 268, BesidePerson = 258, PersonAt = -26;

    /// <summary>How far from the upper edge of a usual screen the things stand, and the head of who works there is.</summary>
    private const float Stands = 412, PersonHead = 34, PersonSize = 470;

    /// <summary>The board below the table, and its right column with the rule and the button.</summary>
    private const float BoardHeight = 168, DeedWidth = 300, WideDeed = 420, DeedHeight = 56;

    protected abstract WorkScene.Trade Trade { get; }

    private bool isMovingSlider;

    /// <summary>How many crafts the player wants; at least one.</summary>
    protected int Count { get; private set; } = 1;

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnMinus() => SetCount(Count - 1);

    public void OnPlus() => SetCount(Count + 1);

    public void OnClose() => UIManager.CloseUI(this);

    public abstract void OnExcute();

    protected static int Held(int code) => Qel.Logics.Item.instance.GetItem(code)?.Count ?? 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        slider_.WholeNumbers = true;
        slider_.OnValueChanged.Add(OnChangeSlider);
    }

    /// <param name="shelfWidth">Of the stacks; a narrow shelf leaves its room to the table.</param>
    protected Box Screen(Action<int> onTab, Box materials, Box results, Box inventory, float shelfWidth = UsualShelf)
    {
        bool isLarge = shelfWidth < UsualShelf;
        WorkScene.Around(Trade, PageEdge, BesideSheet(shelfWidth), Stands, personFrom: 1, PersonAt, PersonSize, head: PersonHead);
        var go = Button(OnExcute, out textBtnTitle_, ComposeText)
            .WithPrice(out var amount, out var icon)
            .Main()
            .As(out btnExcute_)
            .As(out textTotalCost_)
            .Height(DeedHeight);
        textTotalCost_.Hold(amount, icon);
        var work = Row(materials, Between("next", 48), results).Aligned(Alignment.LowerCenter).Gap(CardGap);
        var howMany = Column(
                Pills(out toggleList_, onTab, [ComposeText, DecomposeText]),
                Space(),
                Row(
                    IconButton("minus", OnMinus).As(out btnMinus_),
                    Widget(out slider_).Grow(),
                    IconButton("plus", OnPlus).As(out btnPlus_),
                    Heading(out textExcuteCount_).Center().Width(64)
                )
            )
            .Tight();
        var deed = Column(Label(out textInform_).Center().Grow(), go).Tight().Width(isLarge ? WideDeed : DeedWidth);
        return SheetPage(
            shelfWidth,
            Column(Enlarged(work, isLarge ? WorkWidth : PairWidth).Grow(), Board(howMany.Grow(), deed).Height(BoardHeight)),
            inventory.Grow()
        );
    }

    /// <summary>As large as the table lets it be.</summary>
    private static Box Enlarged(Box work, float width)
    {
        var place = Place(work.At(Alignment.LowerCenter, 0, 0, width, WorkHeight)).Inside(BesidePerson, 8, 12, 6);
        place.As(out FitsInside fit);
        fit.HoldStanding(work.Element);
        return Layers(Place(place));
    }

    /// <summary>A sign level with the goods.</summary>
    internal static Box Between(string icon, float size) =>
        Column(Picture(icon, size), new Box("foot").Height(SignFoot)).Flush().Center().Hug();

    protected abstract void RefreshUI();

    protected void SetCount(int count)
    {
        Count = Math.Max(1, count);
        RefreshUI();
    }

    protected void ShowTab(int tab)
    {
        foreach (var (index, toggle) in toggleList_.Index()) toggle.SetSilently(index == tab);
    }

    protected void SetFrame(int title) =>
        uContentTopFrame.SetContent(title.zorSystemString(), SortingOrder, true, OnClose, 0, icon: Theme.Icon("hammer"));

    /// <summary>Brings <see cref="Count"/> within what the materials allow.</summary>
    protected void SetSlider(int most)
    {
        Count = Math.Clamp(Count, 1, Math.Max(1, most));
        isMovingSlider = true;
        slider_.Min = 0;
        slider_.Max = Math.Max(1, most - 1);
        slider_.Value = Count - 1;
        slider_.Interactable = most > 1;
        isMovingSlider = false;
        (btnMinus_.Interactable, btnPlus_.Interactable) = (Count > 1, Count < most);
    }

    protected void SetCost(UnitGrowthTable costRow, int crafts, bool isEnoughItems)
    {
        textTotalCost_.Show(ItemCode.Gold, CraftRules.Gold(costRow) * crafts);
        btnExcute_.Interactable = isEnoughItems && !textTotalCost_.IsShort;
    }

    private void OnChangeSlider(float value)
    {
        if (!isMovingSlider) SetCount((int)value + 1);
    }
}
