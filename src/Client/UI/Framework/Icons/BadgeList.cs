using Host;
using Qel.Logics;

/// <summary>A board with a plate for each level. Those that the player has reached are lit.</summary>
public class BadgeList : QelScenelet, IDesigned
{
    private const int Rows = 4;
    private const float RowHeight = 76;

    [Ui(Rows)] public BadgeSlot[] slots;

    public void Refresh()
    {
        for (int i = 0; i < slots.Length; i++) slots[i].SetUp(i, User.instance.Level);
    }

    void IDesigned.Design()
    {
        for (int i = 0; i < slots.Length; i++) slots[i].Band(SceneObject, i * RowHeight, RowHeight - 8);
    }
}
