using Host;
using Qel.Logics;
using static Kit;

/// <summary>A board with a plate for each level. Those that the player has reached are lit.</summary>
public class BadgeList : QelScenelet, ILook
{
    private const int Rows = 4;

    [Ui] public BadgeSlot[] slots;

    public void Refresh()
    {
        for (int i = 0; i < slots.Length; i++) slots[i].SetUp(i, User.instance.Level);
    }

    Box ILook.Look() => Column(Several(out slots, Rows));
}
