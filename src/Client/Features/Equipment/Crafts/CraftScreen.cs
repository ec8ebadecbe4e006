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

    protected const float CardGap = 12;

    /// <summary>Of a sign between things, above what lies below their stands.</summary>
    private const float SignFoot = StandingThing.Foot + 62;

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

    protected Box Screen(Action<int> onTab, Box materials, Box results, Box inventory)
    {
        var go = Button(OnExcute, out textBtnTitle_, ComposeText)
            .WithPrice(out var amount, out var icon)
            .Main()
            .As(out btnExcute_)
            .As(out textTotalCost_);
        textTotalCost_.Hold(amount, icon);
        return Page(Row(
            Column(
                Tabs(out toggleList_, onTab, [ComposeText, DecomposeText]),
                WorkScene.Behind(OnTable(Row(materials, Between("next", 48), results)), Trade, personFrom: 900).Grow(),
                Panel(Label(out textInform_).Center()),
                Panel(
                    Row(
                        IconButton("minus", OnMinus).As(out btnMinus_),
                        Widget(out slider_).Grow(),
                        IconButton("plus", OnPlus).As(out btnPlus_),
                        Heading(out textExcuteCount_).Center().Width(84)
                    )),
                go).Grow(),
            inventory.Width(512)).Loose());
    }

    private static Box OnTable(Box work) => Layers(work.Aligned(Alignment.LowerCenter).Gap(CardGap).Pad(0, 6));

    /// <summary>A sign level with the goods.</summary>
    protected static Box Between(string icon, float size) =>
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
