using Host;
using static Kit;

/// <summary>A title and a text of the caller's own.</summary>
[Template("uis/kor/common/common_info_popup_simple")]
public partial class uTooltipPopup_SimpleInfo : QelUIScenelet, ILook
{
    [Ui] private QelText title_;
    [Ui] private QelText desc_;

    public void Init(string? title, string? desc)
    {
        if (!string.IsNullOrEmpty(title)) title_.text = title;
        if (!string.IsNullOrEmpty(desc)) desc_.text = desc;
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    Box ILook.Look() => TooltipLooks.Remark(
        640,
        OnClose,
        TooltipLooks.Sage(),
        Heading(out title_).Sized(Letters.Title),
        Paragraph(out desc_).Sized(Letters.Large)
    );
}
