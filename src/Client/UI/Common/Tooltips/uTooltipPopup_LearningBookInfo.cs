using Host;
using static Kit;

/// <summary>The keepsake that a hero's story gives.</summary>
[Template("uis/kor/common/common_info_popup_learning")]
public partial class uTooltipPopup_LearningBookInfo : QelUIScenelet, ILook
{
    private const int TitleText = 91001, DescText = 91110;

    [Ui] private Transform slotTrans_;
    [Ui] private QelText title_;
    [Ui] private QelText desc_;

    private uItemCard? heroSlot_;

    public void Init(int unit)
    {
        var row = UnitTable.GetData(unit);
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(slotTrans_, uItemCard.Size.Small);
        if (heroSlot_ != null)
        {
            UnitTooltips.Fill(heroSlot_, row, 0);
            heroSlot_.SetLearningBookObject(true);
        }
        string name = row.Name.zorLevelString();
        title_.text = string.Format(TitleText.zorLevelString(), name);
        desc_.text = string.Format(DescText.zorLevelString(), name);
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => heroSlot_ = null;

    Box ILook.Look() =>
        TooltipLooks.Remark(
        600,
        OnClose,
        Card(out slotTrans_, 132),
        Heading(out title_).Sized(Letters.Title),
        Paragraph(out desc_).Sized(Letters.Large)
    );
}
