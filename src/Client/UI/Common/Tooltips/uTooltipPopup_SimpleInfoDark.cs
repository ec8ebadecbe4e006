using Host;

/// <summary>A title and a few words beside the finger.</summary>
[Template("uis/kor/common/common_info_popup_simpledark")]
public partial class uTooltipPopup_SimpleInfoDark : TouchPanel, ILook
{
    public const int kFingerSize = 10;

    [Ui] private QelText title_;
    [Ui] private QelText desc_;

    protected override float FingerSize => kFingerSize;
    protected override float EdgeDistance => 20;

    public void ShowTooltip(string? title, string? desc)
    {
        (title_.text, desc_.text) = (title ?? "", desc ?? "");
        isShow_ = true;
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    Box ILook.Look() => TitleAndText(Kit.Picture("scroll", SignSize - 8), out title_, out desc_, OnClose);
}
