public partial class uMiniGame_Result : ISample
{
    /// <summary>
    /// With null actions the buttons still close the window.
    /// </summary>
    void ISample.Fill() => SetStatus(null, null, 83.25f, true);
}
