using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A material that a work takes beside what lies on the table, and how many the player has of how many.</summary>
public class MaterialSlip : QelUIScenelet, ILook
{
    private const float IconSize = 46;

    [Ui] private Image icon;
    [Ui] private QelText name, count;

    private int item_;

    public bool IsShort { get; private set; }

    Box ILook.Look() =>
        Row(Picture(out icon, size: IconSize), Column(Label(out name).Sized(Letters.Small), Value(out count)).Flush().Left().Grow())
            .On("inset")
            .Pad(12, 6)
            .Grow()
            .OnClick(OnTap);

    /// <param name="cost">Without one the slip isn't there.</param>
    public void Show(Cost cost)
    {
        (item_, IsShort) = (cost.Code, false);
        SceneObject.SetActive(cost.Code > 0);
        if (cost.Code <= 0) return;
        int held = (int)Math.Min(ItemRow.Owned(cost.Code), int.MaxValue);
        IsShort = held < cost.Count;
        this.ShowItem(cost.Code, icon);
        (name.text, count.text) = (ItemTable.GetData(cost.Code).ItemName.zorLevelString(), GrowthCards.OutOf(held, (int)cost.Count));
    }

    private void OnTap() => ItemHelper.OnItemTooltip(item_, false);
}
