using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using TimeEvent = QelNotify.TimeEvent;

/// <summary>A card for a content that has hours: it is open, or opens in so much time.</summary>
public class uContentCheckItem : QelUIScenelet, IDesigned
{
    [Set] public TownContents eTownContents_;
    [Ui] public SceneObject openObj_;
    [Ui] public SceneObject closeObj_;
    [Ui] public Image icon_;
    [Ui(In = nameof(openObj_))] public QelText openTitleText_;
    [Ui(In = nameof(closeObj_))] public QelText closeTitleText_;
    [Ui(In = nameof(closeObj_))] public QelText closeTimeText_;

    private bool isOpen_, hasIcon;

    public void Show()
    {
        SetActive(true);
        Init();
    }

    public void Hide() => SetActive(false);

    public void SetActive(bool isActive) => gameObject.SetActive(isActive);

    public void Init()
    {
        isOpen_ = ContentHelper.CheckOpenTimeContents(eTownContents_, false);
        openObj_.SetActive(isOpen_);
        closeObj_.SetActive(!isOpen_);
        if (!hasIcon && Content.instance.GetTownContentsTable(eTownContents_) is { } row)
        {
            hasIcon = true;
            QelIcon?.GetIcon(row.IconFolder, row.Icon, icon_);
        }
        var (openTitle, closedTitle) = eTownContents_ switch
        {
            TownContents.Raid => (1300144, 1300143),
            TownContents.Competition => (1300142, 1300141),
            _ => (0, 0),
        };
        if (isOpen_)
        {
            openTitleText_.SetSystemString(openTitle);
            return;
        }
        closeTitleText_.SetSystemString(closedTitle);
        closeTimeText_.text = ContentHelper.GetNextDailyScheduleTable(eTownContents_) is { StartSchedule: not "-1" } next
            ? string.Format(1020031.zorSystemString(), TimeHelper.GetRemainText(Content.GetNextScheduleTable(next)))
            : "";
    }

    public void RegistEvent() => TimeEvent.Regist(OnTime);
    public void UnRegistEvent() => TimeEvent.UnRegist(OnTime);

    protected override void OnEnabled() => RegistEvent();
    protected override void OnDisabled() => UnRegistEvent();

    private void OnTime(IMessenger message)
    {
        if (!isOpen_ && message is TimeEvent { interval: 1 }) Init();
    }

    void IDesigned.Design()
    {
        var back = Looks.Panel(SceneObject, "glass");
        back.RaycastTarget = true;
        icon_.Put(SceneObject, Alignment.MiddleLeft, 12, 0, 56, 56);
        Looks.Show(icon_, Theme.Icon("hourglass"));
        openObj_.Fill(SceneObject, 80, 0, 12, 0);
        openObj_.SetActive(false);
        closeObj_.Fill(SceneObject, 80, 0, 12, 0);
        Looks.Write(openTitleText_, TextRole.Label, 18, Alignment.MiddleLeft, QelColor.levelTextColor).Fill(openObj_);
        Looks.Write(closeTitleText_, TextRole.Label, 18, Alignment.LowerLeft).Fill(closeObj_, 0, 10, 0, 40);
        Looks.Write(closeTimeText_, TextRole.Note, 15, Alignment.UpperLeft).Fill(closeObj_, 0, 46, 0, 8);
    }
}
