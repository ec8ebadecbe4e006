using Host;

/// <summary>A title and a text of the caller's own.</summary>
[Template("uis/kor/common/common_info_popup_simple", Frame.Bare, Width = 560, Height = 240)]
public class uTooltipPopup_SimpleInfo : QelUIScenelet, IDesigned, ISample
{
    [Ui] private QelText title_;
    [Ui] private QelText desc_;

    public void Init(string? title, string? desc)
    {
        if (!string.IsNullOrEmpty(title)) title_.text = title;
        if (!string.IsNullOrEmpty(desc)) desc_.text = desc;
    }

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        TooltipLooks.Column(SceneObject, 14, new(40, 40, 30, 34));
        TooltipLooks.Row(Looks.Write(title_, TextRole.Title, 25, color: Theme.Gold), SceneObject);
        TooltipLooks.Row(Looks.Write(desc_, TextRole.Label, 19), SceneObject);
        Looks.ButtonOf(SceneObject, nameof(OnClose)).SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
    }

    void ISample.Fill() => Init(1014.zorLoginString(), 1015.zorLoginString());
}
