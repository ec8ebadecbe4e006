using Host;

/// <summary>The terms that a player agrees to, each with its text. Nothing asks for them at present.</summary>
[Template("UI/kor/popup_loginservice", Frame.Panel, Width = 620, Height = 150)]
public class uLoginService : QelScenelet, IDesigned
{
    private const int ServiceTitle = 5019, ServiceText = 5020, PrivacyTitle = 5021, PrivacyText = 5022;

    [Ui(Shown = Shown.No)] private SceneObject serviceTermCheck;
    [Ui(Shown = Shown.No)] private SceneObject privacyTermCheck;

    public bool IsAllReady => serviceTermCheck.ActiveSelf && privacyTermCheck.ActiveSelf;

    [Click]
    public void OnCheckServiceTerm() => serviceTermCheck.SetActive(!serviceTermCheck.ActiveSelf);

    [Click]
    public void OnPrivacyTerm() => privacyTermCheck.SetActive(!privacyTermCheck.ActiveSelf);

    [Click]
    public void OnShowServiceTerm() => Show(ServiceTitle, ServiceText);

    [Click]
    public void OnShowPrivacyTerm() => Show(PrivacyTitle, PrivacyText);

    public void ShowWebView(string url) { }

    private static void Show(int title, int text) =>
        uPopupCommon.OpenUI<uTermOfUse>(PopupType.ContentsTitleMulti, title.zorLoginString(), terms => terms.SetDescription(text.zorLoginString()), null);

    void IDesigned.Design()
    {
        Row(0, nameof(OnCheckServiceTerm), serviceTermCheck, nameof(OnShowServiceTerm));
        Row(1, nameof(OnPrivacyTerm), privacyTermCheck, nameof(OnShowPrivacyTerm));
    }

    // A line to tick, and a button for the text.
    private void Row(int number, string tick, SceneObject check, string show)
    {
        var line = Looks.ButtonOf(SceneObject, tick);
        line.Put(SceneObject, Alignment.UpperLeft, 0, -number * 76, 440, 64);
        Theme.Dress(line, ButtonTone.Neutral);
        var box = Looks.Plate(line.SceneObject, "box", "gauge");
        box.Put(line.SceneObject, Alignment.MiddleLeft, 14, 2, 38, 38);
        check.Fill(box, 2, 2, 2, 2);
        Looks.Show(check.GetOrAddComponent<Image>(), Theme.Icon("check"));
        Looks.ButtonOf(SceneObject, show).Put(SceneObject, Alignment.UpperRight, 0, -number * 76, 160, 64);
    }
}
