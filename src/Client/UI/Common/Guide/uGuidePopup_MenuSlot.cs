/*
 * Shows one page below its chapter and, when its toggle goes on, reports the page's table index
 * through SelectMainCategory, which makes the guide load it.
 */
using Host;
using QelNotify.Lobby;
using static Kit;

/// <summary>One page of a chapter.</summary>
[Template("uis/kor/lobby/guide_popup_menuslot")]
public class uGuidePopup_MenuSlot : QelScenelet, ILook
{
    [Ui] private Toggle toggle_;
    [Ui] private QelText title_;

    private HelpUrlTable? helpUrlTable_;

    public void Init(ToggleGroup toggleGroup, HelpUrlTable helpUrlTable)
    {
        toggle_.Group = toggleGroup;
        helpUrlTable_ = helpUrlTable;
        title_.SetSystemString(helpUrlTable.Title);
    }

    public void Choose() => toggle_.IsOn = true;

    public void OnToggle(bool isOn)
    {
        // Going off reports nothing, so clearing the group before a choice loads no page. Before
        // Init there is no row to report.
        if (isOn && helpUrlTable_ is not null) SelectMainCategory.OnSelectCategory(helpUrlTable_.Index);
    }

    Box ILook.Look()
    {
        var look = GuideLooks.Entry(out toggle_, out title_, Letters.Body).Height(44).OnChange(OnToggle);
        // Quieter than the chapters.
        toggle_.GetComponent<Image>()!.Alpha = 0.5f;
        return look;
    }
}
