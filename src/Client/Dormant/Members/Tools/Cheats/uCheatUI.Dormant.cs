public partial class uCheatUI
{
    /// <summary>
    /// Has an empty body, so a call changes nothing.
    /// </summary>
    public void SendInputCheat() { }
}
