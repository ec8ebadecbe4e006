using System.Collections;
using Host;
using static Kit;
using Param = uPackageItem_InfoPopup.Param;

/// <summary>What each step of a combo brings.</summary>
[Template("uis/kor/lobby/combo_info_popup")]
public partial class uCombo_InfoPopup : UIBase, ILook
{
    private const int NameLevelText = 92019, WarningText = 1050126, MostSteps = 5;
    private const float PopupHeight = 476;

    [Ui] private uPackageItem_comboInfo[] combo_list_;
    [Ui] private SceneObject tipObj_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(Words.Of(eZorStringType.Level, NameLevelText)), OnClose,
        Row(Several(out combo_list_, MostSteps, uPackageItem_comboInfo.Standing))
            .Pad(14, 12)
            .Aligned(Alignment.LowerCenter)
            .On("well")
            .Before("hall_stairs", Looks.Undimmed, Looks.FairView)
            .Height(PopupHeight),
        Label(uPackageItem_InfoPopup.OneOfText).Tint(Theme.Gold).Center().As(out tipObj_).Hidden(),
        Label(WarningText).Tint(Theme.Muted).Center());

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is not Param about) yield break;
        tipObj_.SetActive(about.showTip);
        if (!about.isCombo) QelDebug.LogError("param isCombo is false!");
        foreach (var (i, block) in combo_list_.Index()) block.Init(i, about.tableInfoes);
        if (about.IsUsing) about.PushSelf();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}

/// <summary>One of the steps, which stand side by side: the further, the higher, and the larger its star.</summary>
public class uPackageItem_comboInfo : QelUIScenelet, ILook
{
    private const float SmallestStar = 64, LargestStar = 128, WidthOfAll = 904, Rim = 10, Gap = 12;
    private const int Rows = 2;

    private static readonly Color[] metals = [Color.Hex("D08A5A"), Color.Hex("DCE4F6"), Theme.Gold];
    private static readonly Color[] grounds = [Color.Hex("8A5040"), Color.Hex("5E6CA8"), Color.Hex("C98A2C")];

    [Ui] private QelText number_;
    [Ui] private Image medal_, ground_;
    [Ui] private SceneObject rays_;
    [Ui] private LayoutElement head_;
    [Ui] private uPackageItem_InfoSlot infoSlot_;

    Box ILook.Look() =>
        Column(
                Layers(
                    Place(ShopLooks.Rays(300, 0.8f).As(out rays_), Picture(out medal_, "star").Inside()),
                    Title(out number_).Tint(Theme.Brown).Center()
                ).Height(SmallestStar).As(out head_),
                Widget(out infoSlot_)
            )
            .On("dyed")
            .As(out ground_)
            .Clipped()
            .Padded(Rim)
            .Tight();

    /// <summary>In a row of them, each has a height of its own.</summary>
    public static Box Standing(out uPackageItem_comboInfo step, int index)
    {
        var box = Widget(out step);
        (box.FillsHeight, box.Stretches) = (false, false);
        return box;
    }

    public void Init(int step, List<Param.TableInfo> steps)
    {
        SceneObject.SetActive(step < steps.Count);
        if (step >= steps.Count) return;
        number_.text = Utill.GetNumericString(step + 1);
        // The last step is the best.
        int metal = Math.Clamp(metals.Length - steps.Count + step, 0, metals.Length - 1);
        (medal_.Color, medal_.Grey, ground_.Color) = (metals[metal], metal == 1 ? 1 : 0, grounds[metal]);
        rays_.SetActive(step == steps.Count - 1);
        head_.MinHeight = head_.PreferredHeight = SmallestStar + (LargestStar - SmallestStar) * step / MathF.Max(1, steps.Count - 1);
        // All things are of one size, so a step with more of them is wider too.
        int across = ColumnsOf(steps[step]);
        SceneObject.GetOrAddComponent<LayoutElement>().FlexibleWidth = across;
        float width = (WidthOfAll - steps.Count * (2 * Rim + Gap)) / steps.Sum(ColumnsOf) - Gap;
        infoSlot_.Init(steps[step].index, steps[step], new(width, PackageThing.High));
        infoSlot_.GetComponentInChildren<GridLayout>(includeInactive: true)!.CentersLastRow = true;
    }

    private static int ColumnsOf(Param.TableInfo step) => (uPackageItem_InfoSlot.ThingsIn(step).Count + Rows - 1) / Rows;
}
