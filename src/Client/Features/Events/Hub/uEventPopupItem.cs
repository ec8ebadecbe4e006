using Host;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>The panel of an event in the hub. Its template is "event/kor/NAME/NAME", with the name that the event's row gives.</summary>
public abstract class uEventPopupItem : QelUIScenelet
{
    /// <summary>The button that leads to the event, at the panel's lower left.</summary>
    internal const float WayWidth = 210, WayHeight = 64, Padding = 18;

    protected const float PanelWidth = 820, PanelHeight = 476;

    private const float HostWidth = 582, HostHeight = 424, HostPlace = 142, Foot = 270;

    /// <summary>The place among the panel's parts: after the place's picture and before its frame. The host follows.</summary>
    private const int UnderContent = 2;

    [Ui] private Image sign_, place_;
    [Ui] private QelText title_, desc_, period_;
    [Ui] private SceneObject periodTag_;

    public EventAdminTable? Table { get; private set; }

    public static Sprite? SignOf(EventData kind) => "icons/ui/" + EventKind.Of(kind).Sign;

    /// <summary>Stays empty unless that event is shown.</summary>
    public void Init(int adminIndex)
    {
        if (Event.instance.GetEventInfo(adminIndex) is null) return;
        var row = Table = EventAdminTable.GetData(adminIndex);
        (title_.text, desc_.text) = (row.EventTitle.zorMissionString(), row.EventSubTitle.zorMissionString());
        Looks.Show(sign_, SignOf(row.eEventData));
        Looks.ShowPlace(place_, EventScenes.Of(row).Place, Looks.Undimmed, PictureKinds.LandmarkOverCards);
        Fill(row);
    }

    /// <param name="left">Nothing for an event whose end says nothing to the player.</param>
    public void ShowPeriod(string left)
    {
        periodTag_.SetActive(left.Length > 0);
        period_.text = left;
    }

    public virtual void OnGoToContents() => Event.GoToContents(Table);

    public virtual void OnShowDetailInfo() { }

    protected abstract void Fill(EventAdminTable row);

    protected Box Head() =>
        Column(
                Row(
                    Row(Picture(out sign_, "star", 42), Title(out title_).Tint(Theme.Brown).Hug())
                        .On("ribbon")
                        .Pad(50, 4)
                        .Hug()
                        .Height(62),
                    Space(),
                    Row(Picture("hourglass", 24), Label(out period_)).On("pill").Pad(14, 6).Hug().As(out periodTag_).Hidden()
                ),
                Row(new Box("indent").Width(6), Row(Label(out desc_).Hug()).On("glass").Pad(16, 6).Hug(), Space())
            )
            .Gap(10)
            .Left();

    protected Box Ground(Box content)
    {
        content.On("well").Padded(Padding).Width(PanelWidth).Height(PanelHeight).Before(out place_);
        // Only where the cards lie, so that the picture keeps its colours.
        var dusk = Looks.Dusk(content.Element, Foot, 0.6f);
        dusk.AddComponent<LayoutElement>().IgnoresLayout = true;
        dusk.Transform.SiblingIndex = UnderContent;
        return content;
    }

    /// <summary>Who presents the event, at the panel's right and behind what can be pressed.</summary>
    /// <param name="size">1 leaves the middle to the place. Who is larger stands in the light.</param>
    protected static Box Presented(Box panel, out Image heroImage_, float size = 1)
    {
        var stage = Place(
                ShopLooks
                    .Rays(HostWidth * size, strength: size > 1 ? 0.55f : 0)
                    .At(Alignment.MiddleCenter, (HostWidth / 4 - HostPlace / 2) * size, 0, HostWidth * size, HostWidth * size),
                Picture(out heroImage_)
                    .At(Alignment.LowerRight, (HostWidth / 2 - HostPlace) * size, 0, HostWidth * size, HostHeight * size)
            )
            .As(out RectMask _)
            .Width((HostWidth / 2 + HostPlace) * size)
            .Height(HostHeight * size);
        panel.Over(stage, Alignment.LowerRight, inset: 4);
        stage.Element.Transform.Parent!.SiblingIndex = UnderContent + 1;
        return panel;
    }
}
