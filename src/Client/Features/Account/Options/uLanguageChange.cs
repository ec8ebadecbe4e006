using DesignConfig;
using Host;

/// <summary>Lets the player choose the language of the texts; the game starts again with it.</summary>
[Template("uis/kor/lobby/language_change_new", Frame.Popup, Width = 520, Height = 300)]
public class uLanguageChange : UIBase, IDesigned
{
    private const int Notice = 1132, Question = 1020026;

    // Each in its own words.
    private static readonly string[] names = ["한국어", "English"];

    [Ui(Sheet = true)] private SceneObject sheet_;

    /// <summary>By the number of the language. Texts in the others aren't written yet.</summary>
    [Ui(2)] private List<Toggle> languageToggles = [];

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (languageToggles.ElementAtOrDefault((int)GlobalDataConfig.Language) is { } own) own.IsOn = true;
    }

    [Click]
    public void OnClick()
    {
        int selected = languageToggles.FindIndex(static t => t.IsOn);
        if (selected < 0 || selected == (int)GlobalDataConfig.Language)
        {
            OnClose();
            return;
        }
        uPopupCommon.OpenUI(PopupType.TitleConfirmMulti, Question.zorSystemString(), Notice.zorSystemString(), confirmed =>
        {
            if (!confirmed) return;
            GlobalDataConfig.Language = (eLocalize)selected;
            Utill.Restart();
        });
    }

    [Click] public void OnClose() => UIManager.CloseUI(this);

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

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        var group = languageToggles[0].Transform.Parent!.SceneObject;
        group.Put(sheet_, Alignment.UpperCenter, 0, -96, 430, 74);
        for (int i = 0; i < languageToggles.Count; i++)
        {
            languageToggles[i].Put(group, Alignment.MiddleLeft, i * 220, 0, 210, 70);
            foreach (var text in languageToggles[i].GetComponentsInChildren<Text>(includeInactive: true)) (text.Caption, text.Content, text.FontSize) = (null, names[i], 20);
        }
        var confirm = Looks.ButtonOf(sheet_, nameof(OnClick));
        confirm.Put(sheet_, Alignment.LowerCenter, 0, 26, 220, 58);
        Theme.Dress(confirm, ButtonTone.Main);
    }
}
