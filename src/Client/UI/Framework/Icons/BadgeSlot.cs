using Host;
using static Kit;

/// <summary>A row of the board.</summary>
public class BadgeSlot : QelScenelet, ILook
{
    public const int itemCount = 5;

    [Ui] public Image titleIcon;
    [Ui] public QelText titleName;
    [Ui] public BadgeSlotItem[] items;
    [Set] public Sprite? disableBg = new("panel/neutral-off");
    [Set] public Sprite? enableBg = new("panel/amber");
    [Set] public Color disableTextColor = Theme.Muted;
    [Set] public Color enableTextColor = Theme.Brown;

    public int slotIndex { get; private set; }

    public void SetUp(int slotIdx, int level)
    {
        slotIndex = slotIdx;
        for (int i = 0; i < items.Length; i++)
        {
            int needed = itemCount * slotIdx + i + 1;
            if (level >= needed) items[i].SetUp(needed, enableBg, enableTextColor);
            else items[i].SetUp(needed, disableBg, disableTextColor);
        }
    }

    Box ILook.Look() =>
        Row([Picture(out titleIcon, "star", 44), Label(out titleName).Grow(), .. Several(out items, itemCount)])
            .On("inset")
            .Pad(12, 8)
            .Height(68);
}
