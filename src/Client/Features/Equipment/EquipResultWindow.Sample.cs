public partial class EquipResultWindow : ISample
{
    void ISample.Fill()
    {
        // Stopped first, since Play would otherwise go on moving the icon after Arrive has placed
        // it.
        StopTask(presentation);
        itemSlot_.Init(heroId_, serial_);
        Arrive();
    }
}
