using Host;
using static Kit;

/// <summary>The terms that a player agrees to, each with its text. Nothing asks for them at present.</summary>
[Template("UI/kor/popup_loginservice")]
public partial class uLoginService : QelScenelet, ILook
{
    internal const int ServiceTitle = 5019, ServiceText = 5020, PrivacyTitle = 5021, PrivacyText = 5022;

    [Ui] private SceneObject serviceTermCheck;
    [Ui] private SceneObject privacyTermCheck;

    public void OnCheckServiceTerm() => serviceTermCheck.SetActive(!serviceTermCheck.ActiveSelf);

    public void OnPrivacyTerm() => privacyTermCheck.SetActive(!privacyTermCheck.ActiveSelf);

    public void OnShowServiceTerm() => Show(ServiceTitle, ServiceText);

    public void OnShowPrivacyTerm() => Show(PrivacyTitle, PrivacyText);

    private static void Show(int title, int text) =>
        uPopupCommon.OpenUI<uTermOfUse>(
            PopupType.ContentsTitleMulti,
            title.zorLoginString(),
            terms => terms.SetDescription(text.zorLoginString())
        );

    Box ILook.Look() => Column(
        Term(OnCheckServiceTerm, out serviceTermCheck, OnShowServiceTerm),
        Term(OnPrivacyTerm, out privacyTermCheck, OnShowPrivacyTerm)).Pad(10, 0);

    // A line to tick, and a button for the text.
    private static Box Term(Action tick, out SceneObject check, Action show) => Row(
        Row(Place(Picture("check").As(out check).Inside(2, 2, 2, 2).Hidden()).On("gauge").Size(38), Label(tick.Method.Name).Grow())
            .On("inset")
            .Padded(10)
            .Grow()
            .OnClick(tick),
        Button(show).Width(120));
}
