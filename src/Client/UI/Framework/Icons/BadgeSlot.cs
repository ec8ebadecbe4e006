using Host;

/// <summary>A row of the board.</summary>
public class BadgeSlot : QelScenelet, IDesigned
{
    public const int itemCount = 5;

    [Ui] public Image titleIcon;
    [Ui] public QelText titleName;
    [Ui(itemCount)] public BadgeSlotItem[] items;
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

    void IDesigned.Design()
    {
        const float Plate = 64, Gap = 8;
        Looks.Panel(SceneObject, "inset");
        titleIcon.Put(SceneObject, Alignment.MiddleLeft, 12, 0, 44, 44);
        Looks.Show(titleIcon, Theme.Icon("star"));
        Looks.Write(titleName, TextRole.Label, 18, Alignment.MiddleLeft).Fill(SceneObject, 68, 4, itemCount * (Plate + Gap) + 12, 4);
        for (int i = 0; i < items.Length; i++) items[i].Put(SceneObject, Alignment.MiddleRight, -8 - (itemCount - 1 - i) * (Plate + Gap), 0, Plate, 52);
    }
}
