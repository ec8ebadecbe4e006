/*
 * Shows whether one town content is open and, if it is closed, how long until it opens. Init asks
 * for the state, switches between the open and closed halves and fills the texts. While the card
 * is enabled it listens to time events, which run Init again as long as the content is closed.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using TimeEvent = QelNotify.TimeEvent;
using static Kit;

/// <summary>A card for a content that has hours: it is open, or opens in so much time.</summary>
public class uContentCheckItem : QelUIScenelet, ILook
{
    [Set] public TownContents eTownContents_;
    [Ui] public SceneObject openObj_;
    [Ui] public SceneObject closeObj_;
    [Ui] public Image icon_;
    [Ui] public QelText openTitleText_;
    [Ui] public QelText closeTitleText_;
    [Ui] public QelText closeTimeText_;

    /// <summary>
    /// hasIcon is set once the table row is found, so that later refreshes don't ask for the icon
    /// again.
    /// </summary>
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
        // Without a row hasIcon stays false, and the next Init tries again.
        if (!hasIcon && Content.instance.GetTownContentsTable(eTownContents_) is { } row)
        {
            hasIcon = true;
            QelIcon?.GetIcon(row.IconFolder, row.Icon, icon_);
        }
        // Text numbers for the open and the closed title; other contents get 0 for both.
        var (openTitle, closedTitle) = eTownContents_ switch
        {
            TownContents.Raid => (1300144, 1300143),
            TownContents.Competition => (1300142, 1300141),
            _ => (0, 0),
        };
        // An open card needs no remaining time, so the closed texts are left alone; their half is
        // hidden.
        if (isOpen_)
        {
            openTitleText_.SetSystemString(openTitle);
            return;
        }
        closeTitleText_.SetSystemString(closedTitle);
        // With no next schedule, or one whose start is "-1", there is no time to count to and the
        // line is emptied.
        closeTimeText_.text = ContentHelper.GetNextDailyScheduleTable(eTownContents_) is { StartSchedule: not "-1" } next
            ? string.Format(1020031.zorSystemString(), TimeHelper.GetRemainText(Content.GetNextScheduleTable(next)))
            : "";
    }

    public void RegistEvent() => TimeEvent.Regist(OnTime);
    public void UnRegistEvent() => TimeEvent.UnRegist(OnTime);

    /// <summary>
    /// Paired with OnDisabled, so a disabled card doesn't stay registered.
    /// </summary>
    protected override void OnEnabled() => RegistEvent();
    protected override void OnDisabled() => UnRegistEvent();

    private void OnTime(IMessenger message)
    {
        // Only a closed card has a countdown to refresh, and this is also how it notices that it
        // has opened.
        if (!isOpen_ && message is TimeEvent { interval: 1 }) Init();
    }

    Box ILook.Look()
    {
        // Both halves lie in the same place, so Init has to show exactly one of them. The open
        // half starts hidden.
        var look = Row(
                Picture(out icon_, "hourglass", 56),
                Layers(
                    Row(Label(out openTitleText_).Tint(QelColor.levelTextColor).Grow()).As(out openObj_).Hidden(),
                    Column(Label(out closeTitleText_), Note(out closeTimeText_)).Flush().Left().As(out closeObj_)
                )
            )
            .On("glass")
            .Pad(12, 8)
            .Height(82)
            .As(out Image ground);
        ground.RaycastTarget = true;
        return look;
    }
}
