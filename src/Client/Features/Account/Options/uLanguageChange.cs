using DesignConfig;
using Host;
using static Kit;

/// <summary>Lets the player choose the language of the texts; the game starts again with it.</summary>
[Template("uis/kor/lobby/language_change_new")]
public class uLanguageChange : UIBase, ILook
{
    private const int Question = 1020026;
    private const float CardHeight = 312, BetweenCards = 20, NameSize = 27;

    // Each in its own words.
    private static readonly string[] names = ["한국어", "English"];
    private static readonly string[] stories = ["meadow_lamps/m_ranger_fire_504", "meadow_tea/m_rogue_fire_203"];

    /// <summary>By the number of the language. Texts in the others aren't written yet.</summary>
    [Ui] private List<Toggle> languageToggles;

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (languageToggles.ElementAtOrDefault((int)GlobalDataConfig.Language) is { } own) own.IsOn = true;
    }

    public void OnClick()
    {
        int selected = languageToggles.FindIndex(static t => t.IsOn);
        if (selected < 0 || selected == (int)GlobalDataConfig.Language)
        {
            OnClose();
            return;
        }
        Dialog.Ask(Question, () =>
        {
            GlobalDataConfig.Language = (eLocalize)selected;
            Utill.Restart();
        });
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public override void OnSortingOrder(int order)
    {
        var options = UIManager.GetUI(eUIType.common_GameOption);
        SortingOrder = options != null && options.IsOpen ? options.SortingOrder + 10 : order;
    }

    public uLanguageChange() => layer_ = eUILayer.layer_popup;

    /// <summary>Each language stands below a story that is told in it.</summary>
    Box ILook.Look()
    {
        var look = Popup(
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Pills(out languageToggles, null, [.. names.Select(static _ => default(Words))])
                .Gap(BetweenCards)
                .Height(CardHeight),
            new Box("room").Height(2),
            Buttons(Button(OnClick).WithIcon("check").Main())
        );
        foreach (var (i, choice) in languageToggles.Index())
        {
            PictureCards.Illustrate(choice, stories[i], CardHeight);
            foreach (var text in choice.GetComponentsInChildren<Text>(includeInactive: true))
                (text.Caption, text.Content, text.FontSize) = (null, names[i], NameSize);
        }
        return look;
    }
}
