public partial class uBattleGuide_Pad
{
    /// <summary>
    /// Stopping the pad is handled by the same call as moving it.
    /// </summary>
    public static void OnStopPad() => OnMovePad();
}
