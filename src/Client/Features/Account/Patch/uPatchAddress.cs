/*
 * Shows the title, address and versions of a Patch_Address message in one text, and empties that
 * text when EndTablePatch arrives. Both handlers are registered in OnCreateUI and taken off again
 * in OnDestroyUI, so a handler added to one must be added to the other.
 */
using System.Collections;
using Host;
using QelMessenger;
using QelNotify.Login;
using static Kit;

/// <summary>Tells developers in small letters from where the tables come and in which version.</summary>
[Template("UI/kor/PatchAddress"), Window(eUIType.login_PatchAddress)]
public partial class uPatchAddress : UIBase, ILook
{
    [Ui] private QelText text_;

    public override IEnumerator OnCreateUI(object? param)
    {
        text_.text = "";
        // Only the text is switched here; the handlers are registered for everyone and write it
        // whether it is enabled or not.
        text_.Enabled = Cheat.IsDeveloper;
        Patch_Address.Regist(OnNotify_PatchAddress);
        EndTablePatch.Regist(OnPatched);
        yield return null;
    }

    public override void OnDestroyUI()
    {
        Patch_Address.UnRegist(OnNotify_PatchAddress);
        EndTablePatch.UnRegist(OnPatched);
    }

    /// <summary>The title shows nothing that players don't understand.</summary>
    private void OnPatched(IMessenger message) => text_.text = "";

    public void OnNotify_PatchAddress(IMessenger message)
    {
        // A message of another type leaves the text as it was.
        if (message is Patch_Address news)
            text_.text = $"{news.title}\r\nAddress : {news.address}\r\ncurrent ver : {news.curVersion}\r\nnew ver : {news.newVersion}";
    }

    Box ILook.Look()
    {
        var look = Place(Note(out text_).Sized(13f).Tint(Theme.Cream).Edged().Top().At(Alignment.UpperLeft, 16, -12, 520, 76));
        (text_.Alpha, text_.RaycastTarget) = (0.8f, false);
        return look;
    }
}
