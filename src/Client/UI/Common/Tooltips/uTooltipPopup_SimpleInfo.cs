using Host;
using static Kit;

/// <summary>A title and a text of the caller's own.</summary>
[Template("uis/kor/common/common_info_popup_simple")]
public partial class uTooltipPopup_SimpleInfo : QelUIScenelet, ILook
{
    /// <summary>Has read the rules of everything.</summary>
    private const int Reader = 352;

    [Ui] private Image figure_, home_;
    [Ui] private QelText title_;
    [Ui] private QelText desc_;

    /// <param name="about">Whom it is about; nobody where it explains something.</param>
    public void Init(string? title, string? desc, UnitTable? about = null)
    {
        HeroAtHome.Show(about?.Skin ?? Reader, figure_, home_, PictureKinds.TallLandmark);
        if (!string.IsNullOrEmpty(title)) title_.text = title;
        if (!string.IsNullOrEmpty(desc)) desc_.text = desc;
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    Box ILook.Look() => TooltipLooks.Remark(
        640,
        OnClose,
        HeroAtHome.Look(out figure_, out home_, 132, 140),
        Heading(out title_).Sized(Letters.Title),
        Paragraph(out desc_).Sized(Letters.Large)
    );
}
