using Host;

/// <summary>The same beside the finger.</summary>
[Template("uis/kor/common/common_info_popup_simpledark", Frame.Bare, Width = 400, Height = 140)]
public class uTooltipPopup_SimpleInfoDark : TouchPanel, IDesigned, ISample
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

    [Click(ClickAttribute.Self)]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    void IDesigned.Design()
    {
        selfRectTrans_ = SceneObject.Rect;
        TooltipLooks.TitleAndText(SceneObject, title_, desc_);
    }

    void ISample.Fill() => ShowTooltip(1014.zorLoginString(), 1015.zorLoginString());
}
