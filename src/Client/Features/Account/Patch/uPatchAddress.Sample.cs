/*
 * Fills the window with made-up patch data by calling its own message handler directly, without
 * any broadcast.
 */
using QelNotify.Login;

public partial class uPatchAddress : ISample
{
    void ISample.Fill()
    {
        var news = Patch_Address.TempInstance;
        news.title = "Data";
        news.address = "http://127.0.0.1:8080/patch";
        news.curVersion = 3;
        news.newVersion = 4;
        text_.Enabled = true;
        OnNotify_PatchAddress(news);
    }
}
