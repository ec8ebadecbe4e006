public partial class uShopMain : ISample
{
    /// <summary>
    /// Goes straight to SetContent, without the requests that SelectContentsType makes.
    /// </summary>
    void ISample.Fill() => SetContent();
}
