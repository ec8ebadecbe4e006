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
        Scroll(Column(Several(out combo_list_, MostSteps)).Pad(4, 2)).Height(470),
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
    private static readonly Color[] metals = [Color.Hex("D08A5A"), Color.Hex("DCE4F6"), Theme.Gold];

    [Ui] private QelText number_;
    [Ui] private Image medal_, shine_;
    [Ui] private uPackageItem_InfoSlot infoSlot_;

    Box ILook.Look()
    {
        var step = Strip(
                Layers(
                        Place(Picture(out medal_, "star").At(Alignment.MiddleCenter, 0, 3, 84, 84)),
                        Title(out number_).Tint(Theme.Brown).Center()
                    )
                    .Width(84),
                Widget(out infoSlot_).Grow()
            )
            .Pad(10, 6)
            .Covered(new Box("shine").On("stripe-left").As(out shine_));
        shine_.Transform.SetAsFirstSibling();
        shine_.RaycastTarget = false;
        infoSlot_.GetComponentInChildren<GridLayout>(includeInactive: true)!.ChildAlignment = Alignment.UpperLeft;
        return step;
    }

    public void Init(int step, List<Param.TableInfo> steps)
    {
        SceneObject.SetActive(step < steps.Count);
        number_.text = Utill.GetNumericString(step + 1);
        // The last step is the best.
        medal_.Color = metals[Math.Clamp(metals.Length - steps.Count + step, 0, metals.Length - 1)];
        medal_.Grey = medal_.Color == metals[1] ? 1 : 0;
        shine_.Color = medal_.Color with { A = 0.4f };
        if (step < steps.Count) infoSlot_.Init(steps[step].index, steps[step]);
    }
}
