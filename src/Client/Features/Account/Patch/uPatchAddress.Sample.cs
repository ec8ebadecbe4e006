using QelNotify.Login;

public partial class uPatchAddress : ISample
{
    void ISample.Fill()
    {
        var news = Patch_Address.TempInstance;
        (news.title, news.address, news.curVersion, news.newVersion) = ("Data", "http://127.0.0.1:8080/patch", 3, 4);
        text_.Enabled = true;
        OnNotify_PatchAddress(news);
    }
}
