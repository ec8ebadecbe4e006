public partial class Vrekmoor
{
    /// <summary>
    /// Cancelling does not lead back to the previous screen; it restarts through Utill.
    /// </summary>
    public void OnCancelUI()
    {
        QelDebug.Log("Vrekmoor OnCancelUI");
        Utill.Restart();
    }
}
