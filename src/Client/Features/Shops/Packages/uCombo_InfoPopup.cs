using System.Collections;
using Host;
using static Kit;
using Param = uPackageItem_InfoPopup.Param;

/// <summary>What each step of a combo brings.</summary>
[Template("uis/kor/lobby/combo_info_popup")]
public partial class uCombo_InfoPopup : UIBase, ILook
{
    private const int NameLevelText = 92019, WarningText = 1050126, MostSteps = 5;

    [Ui] private uPackageItem_comboInfo[] combo_list_;

    Box ILook.Look() => Popup(PopupSize.Medium, Title(Words.Of(eZorStringType.Level, NameLevelText)), OnClose,
        Scroll(Several(out combo_list_, MostSteps)).Height(466),
        Note(WarningText).Center());

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is not Param about) yield break;
        if (!about.isCombo) QelDebug.LogError("param isCombo is false!");
        foreach (var (i, block) in combo_list_.Index()) block.Init(i, about.tableInfoes);
        if (about.IsUsing) about.PushSelf();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}

public class uPackageItem_comboInfo : QelUIScenelet, ILook
{
    [Ui] private QelText number_;
    [Ui] private uPackageItem_InfoSlot infoSlot_;

    Box ILook.Look() => Strip(Title(out number_).Width(48), Widget(out infoSlot_).Grow());

    public void Init(int step, List<Param.TableInfo> steps)
    {
        SceneObject.SetActive(step < steps.Count);
        number_.text = Utill.GetNumericString(step + 1);
        if (step < steps.Count) infoSlot_.Init(steps[step].index, steps[step]);
    }
}
