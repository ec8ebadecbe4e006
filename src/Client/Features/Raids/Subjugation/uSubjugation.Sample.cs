public partial class uSubjugation_Slot : ISample
{
    /// <summary>
    /// Subjugation 1, not chosen, is enough to fill the slot.
    /// </summary>
    void ISample.Fill() => Init(1, false);
}

public partial class uSubjugation_Info : ISample
{
    /// <summary>
    /// Init also makes this subjugation's dungeon ready.
    /// </summary>
    void ISample.Fill() => Init(1);
}
