using Host;
using QelNotify.Lobby;

/// <summary>One page of a chapter.</summary>
[Template("uis/kor/lobby/guide_popup_menuslot", Frame.Bare, Width = 260, Height = GuideLooks.PageHeight)]
public class uGuidePopup_MenuSlot : QelScenelet, IDesigned
{
    [Ui] private Toggle toggle_;
    [Ui(In = nameof(toggle_))] private QelText title_;

    private HelpUrlTable? helpUrlTable_;

    public void Init(ToggleGroup toggleGroup, HelpUrlTable helpUrlTable)
    {
        toggle_.Group = toggleGroup;
        helpUrlTable_ = helpUrlTable;
        title_.SetSystemString(helpUrlTable.Title);
    }

    public void Choose() => toggle_.IsOn = true;

    [Click(nameof(toggle_))]
    public void OnToggle(bool isOn)
    {
        GuideLooks.Write(title_, isOn);
        if (isOn && helpUrlTable_ is not null) SelectMainCategory.OnSelectCategory(helpUrlTable_.Index);
    }

    void IDesigned.Design()
    {
        SceneObject.AddComponent<LayoutElement>().PreferredHeight = GuideLooks.PageHeight;
        toggle_.Fill(SceneObject);
        GuideLooks.Entry(toggle_, title_, 17, left: 16);
        // Quieter than the chapters.
        toggle_.GetComponent<Image>()!.Alpha = 0.5f;
    }
}
