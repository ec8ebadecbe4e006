/*
 * Offers one picture card for each entry of TextLanguage.Written and changes
 * GlobalDataConfig.Language. The index of a toggle is the index of its language, and OnShowUI,
 * OnClick and Look all rely on that order. OnClick asks first, and only a yes stores the language
 * and restarts.
 */
using DesignConfig;
using Host;
using static Kit;

/// <summary>Lets the player choose the language of the texts; the game starts again with it.</summary>
[Template("uis/kor/lobby/language_change_new"), Window(eUIType.common_LanguageChange)]
public class uLanguageChange : UIBase, ILook
{
    private const int Question = 1020026;
    private const float CardHeight = 312, BetweenCards = 20, NameSize = 27;

    /// <summary>
    /// Look takes one for each language by index, so Written must not have more entries than this.
    /// </summary>
    private static readonly string[] stories = ["meadow_lamps/m_ranger_fire_504", "meadow_tea/m_rogue_fire_203"];

    /// <summary>One for each language that is written.</summary>
    [Ui] private List<Toggle> languageToggles;

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Gives -1 when the current language is not among the written ones; then no toggle is
        // touched.
        int own = Array.FindIndex(TextLanguage.Written, static language => language.Number == GlobalDataConfig.Language);
        if (own >= 0) languageToggles[own].IsOn = true;
    }

    public void OnClick()
    {
        // No toggle on gives -1, for which ElementAtOrDefault returns null; that ends like
        // choosing the current language, by closing without a question.
        var selected = TextLanguage.Written.ElementAtOrDefault(languageToggles.FindIndex(static t => t.IsOn));
        if (selected is null || selected.Number == GlobalDataConfig.Language)
        {
            OnClose();
            return;
        }
        Dialog.Ask(Question, () =>
        {
            // Stored before the restart, so that the game starts with it.
            GlobalDataConfig.Language = selected.Number;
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
        // Ten above the options while they are open, whatever order is asked for: options at 30
        // put this window at 40.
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
            Pills(out languageToggles, null, [.. TextLanguage.Written.Select(static _ => default(Words))])
                .Gap(BetweenCards)
                .Height(CardHeight),
            new Box("room").Height(2),
            Buttons(Button(OnClick).WithIcon("check").Main())
        );
        // The pills are made with empty words; their pictures and the names of the languages are
        // put in here.
        foreach (var (i, choice) in languageToggles.Index())
        {
            PictureCards.Illustrate(choice, stories[i], CardHeight);
            foreach (var text in choice.GetComponentsInChildren<Text>(includeInactive: true))
                (text.Caption, text.Content, text.FontSize) = (null, TextLanguage.Written[i].Name, NameSize);
        }
        return look;
    }
}
