using Host;
using Qel.Shared;
using static Kit;

/// <summary>The day on which the next trials begin, and new goods with them.</summary>
public class uContentsShop_HeroDungeonPreparing : Component, ILook
{
    private const int NewGoodsText = 2005;

    [Ui] private QelText time_;

    Box ILook.Look() => Panel(Picture("hourglass", 72), Value(out time_)).Center();

    public void Init()
    {
        var day = Qel.Logics.Dungeon.instance.NextHeroDungeonStartTime;
        time_.SetSystemString(NewGoodsText, day.Month, day.Day);
    }
}

/// <summary>Room for what a piece of goods does. No goods fill it.</summary>
public class uContentsShop_ItemBuffInfo : Component, ILook
{
    [Ui] public Transform slotTrans_;
    [Ui] public QelText buffName_, buffDesc_;

    Box ILook.Look() => Strip(Card(out slotTrans_, 64), Column(Value(out buffName_), Note(out buffDesc_)).Tight().Left());
}
