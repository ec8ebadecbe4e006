public partial class EquipResultWindow : ISample
{
    void ISample.Fill()
    {
        StopTask(presentation);
        shown_.Init(heroId_, serial_);
        Arrive();
    }
}
