public partial class uUserBaseInfo_Resources
{
    /// <summary>
    /// The body is empty, so a click here changes nothing.
    /// </summary>
    public void OnPlayerInfoClick() { }
}
