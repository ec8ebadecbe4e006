public partial class EquipResultWindow : ISample
{
    void ISample.Fill()
    {
        StopTask(presentation);
        uItemCardFunc.InitEquipItem(itemSlot_, serial_);
        Arrive();
    }
}
