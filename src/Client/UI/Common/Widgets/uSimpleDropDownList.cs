using Host;
using static Kit;

/// <summary>A menu that appears at an element: texts, each with what it does.</summary>
[Template("uis/kor/common/simple_dropdown"), Window(eUIType.common_SimpleDropDown, UILoadInfo.ParamFlag.main)]
public partial class uSimpleDropDownList : UIBase, ILook
{
    private const int HeaderText = 1377;

    [Ui] private Dropdown dropdown_;

    private readonly List<string> strings_ = [];
    private readonly List<Action?> actions_ = [];

    /// <summary>The header is shown again after a choice.</summary>
    [Set] public bool isRecoverSelect_ = true;

    public void ClearDropDownItem()
    {
        strings_.Clear();
        actions_.Clear();
        AddDropDownItem(HeaderText.zorSystemString(), null);
        dropdown_.SetOptions((string[])[]);
        dropdown_.SetSilently(0);
    }

    public void AddDropDownItem(string text, Action? action)
    {
        strings_.Add(text);
        actions_.Add(action);
    }

    public void InitDropDownItem()
    {
        dropdown_.OnValueChanged.Remove(OnClickItem);
        dropdown_.OnValueChanged.Add(OnClickItem);
        dropdown_.SetOptions(strings_);
    }

    public void OnClickItem(int index)
    {
        if (index < 0 || index >= actions_.Count) return;
        actions_[index]?.Invoke();
        if (index != 0 && isRecoverSelect_) dropdown_.Value = 0;
    }

    public void OnClose()
    {
        dropdown_.Close();
        UIManager.CloseUI(this);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    // A touch beside the menu closes it.
    Box ILook.Look() => Place(Cover(OnClose).Inside(), Widget(out dropdown_).At(Alignment.MiddleCenter, 0, 0, 240, 50));
}
