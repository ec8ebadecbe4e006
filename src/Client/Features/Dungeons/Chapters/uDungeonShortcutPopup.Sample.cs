public partial class uDungeonShortcutPopup : ISample
{
    /// <summary>
    /// Lists the stages where monster 2003 is met.
    /// </summary>
    void ISample.Fill() => Init(2003);
}
