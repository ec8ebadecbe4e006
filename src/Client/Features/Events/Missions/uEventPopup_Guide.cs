/*
 * Shows a chain of missions as markers on a road, with the chosen one's deed, progress and reward
 * below. One number, from GetProgressAchievement, orders the chain: missions before it are taken,
 * the one at it can be done or claimed, and later ones can only be looked at. Init selects that
 * mission, or the last one when all are taken, and SelectAchievement draws the road and the
 * details together. Each marker gets SelectAchievement as its callback, so a tap comes back with
 * the marker's position.
 */
using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Achievement = Qel.Logics.Achievement;
using MarkerState = uEventPopup_Guide_MissionSlot.State;
using Notification = Qel.Logics.Notification;

/// <summary>A chain of first missions. Any of them can be looked at, but they are claimed in their order.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_guidemission"), Window(eUIType.lobby_EventPopup_GuideMission)]
public class uEventPopup_Guide : EventWindow, ILook
{
    private const float RoadHeight = 190, PictureWidth = 236, PictureHeight = 250, SignSize = 76;

    /// <summary>
    /// AllTaken has to stay above every position on the road, because comparing with it is what
    /// makes each mission count as completed. HostSkin also steps in when the leading hero has no
    /// skin to show.
    /// </summary>
    private const int MissionText = 1300101, AllDoneText = 1300103, TakenText = 1423, HostSkin = 101, AllTaken = 9999;

    [Ui] private Transform contents_;
    [Ui] private FestivalHost host_;
    [Ui] private Image missionIcon_, line_, deed_, place_;
    [Ui] private QelText subTitle_, missionTitle_, missionDesc_, missionCount_;
    [Ui] private UIProgressbar missionProgress_;
    [Ui] private uItemCard rewardItemSlot_;
    [Ui] private uNotification notification_;
    [Ui] private SceneObject completedButton_, rewardButton_, gotoButton_, inactiveDesc_;

    private readonly List<uEventPopup_Guide_MissionSlot> missionSlots_ = [];
    /// <summary>
    /// A position in Missions, from zero. The claim and go buttons act on it, so SelectAchievement
    /// sets it before it draws them.
    /// </summary>
    private int selected_;

    /// <summary>
    /// Looked up anew at each use. A missing table gives an empty list, for which Init selects
    /// nothing.
    /// </summary>
    private static List<AchievementTable> Missions =>
        Achievement.instance.GetTableList(AchievementType.GuideMission)?.Values.FirstOrDefault() ?? [];

    protected override string Colour => "moss";
    protected override string Crest => "flag";

    protected override string Scenery => "meadow_office";

    /// <summary>
    /// The road, line_, is the ground of contents_, so it covers the same area in which the markers
    /// are placed. The last column holds three buttons and a label for the same spot, of which
    /// SelectAchievement shows one.
    /// </summary>
    Box ILook.Look() => EventPopup(PopupSize.Full, Title("title"), Row(Widget(out host_).Width(FestivalHost.Width), Column(
        Column(Place(out contents_).On("trail").As(out line_))
            .Before("meadow_green", Looks.Undimmed, PictureKinds.LandmarkAtRight).Height(RoadHeight),
        Row(
            StepsOut(out deed_, out place_, PictureWidth, PictureHeight, PictureHeight * 1.2f)
                .Over(Sign(), Alignment.LowerLeft, inset: -12),
            Column(
                Space(),
                Row(Tag(Label(out subTitle_)), Space()),
                Heading(out missionTitle_).Sized(36).Tint(Parchment.Ink), Paragraph(out missionDesc_).Tint(Parchment.Faded),
                Row(Gauge(out missionProgress_).Height(30), Value(out missionCount_).Tint(Parchment.Ink)), Space()).Left().Grow(),
            Column(
                Space(),
                Row(Widget(out rewardItemSlot_).Size(140).WithDot(out notification_)).Center(),
                Space(),
                Button(OnReward, "Events.claim").Main().Height(64).As(out rewardButton_),
                Button(OnGoToContent, "Events.go").Main().Height(64).As(out gotoButton_).Hidden(),
                Button(OnCompleted, "Events.done").State().As(out completedButton_).Hidden(),
                Label("later").Tint(Parchment.Faded).Center().As(out inactiveDesc_).Hidden()
            ).Center().Width(206)
        ).Loose().On("tip").Pad(30, 26).Grow())));

    private static readonly Color wax = Color.Hex("F0B43C");

    /// <summary>The drawing of the deed, on a seal.</summary>
    private Box Sign() =>
        Row(Picture(out missionIcon_, "none", SignSize * 0.6f)).Center().On("seal").Tint(wax).Size(SignSize);

    /// <summary>Where such a deed is done, and how somebody does it.</summary>
    private static (string Place, string Pose) SceneOf(AchievementContents deed) => deed switch
    {
        AchievementContents.G_HeroSummon_AllCount or AchievementContents.G_GearSummon_AllCount => ("hall_tales", "conjuring"),
        AchievementContents.G_MonInfoRecord_AllCount => ("hall_ink", "telling"),
        AchievementContents.G_GuildAttendance_AllCount => ("hall_kings", "greeting"),
        >= AchievementContents.G_EquipEnchant_AllCount and <= AchievementContents.G_BeyondStoneCombine_AllCount => ("forge", "proud"),
        _ => ("meadow_targets", "rejoicing"),
    };

    /// <summary>The position of the first mission whose reward isn't taken.</summary>
    public static int GetProgressAchievement() =>
        Missions.FindIndex(static row => !Achievement.instance.GetAchievementComplete().GetValueOrDefault(row.Index)) is >= 0 and var first
            ? first
            : AllTaken;

    public void OnCompleted() => Dialog.Note(TakenText);

    /// <summary>
    /// Redraw is the claim's callback, so the window isn't drawn again before the claim was
    /// answered.
    /// </summary>
    public void OnReward() => EventLooks.ClaimAchievement(Missions[selected_], Redraw);

    public void OnGoToContent()
    {
        // The ranges rest on the numeric order of AchievementContents, so a new member inside one
        // of them is sent to the same place. As "and" binds tighter than "or", the HeroInfo case
        // is two separate ranges.
        var place = Missions[selected_].eAchievementContents switch
        {
            AchievementContents.G_HeroSummon_AllCount or AchievementContents.G_GearSummon_AllCount => TownContents.Gacha,
            >= AchievementContents.G_HeroLevelUp_AllCount
            and <= AchievementContents.G_HeroDecomposition_AllCount
            or >= AchievementContents.G_HeroEnchant_AllCount
            and <= AchievementContents.G_HeroTierCombine_AllCount => TownContents.HeroInfo,
            AchievementContents.G_MonInfoRecord_AllCount => TownContents.Collection,
            AchievementContents.G_GuildAttendance_AllCount => TownContents.Guild,
            >= AchievementContents.G_EquipEnchant_AllCount and <= AchievementContents.G_BeyondStoneCombine_AllCount =>
                TownContents.Inventory,
            _ => TownContents.None,
        };
        // A deed without a place leaves the window open, because closing comes after this check.
        if (place == TownContents.None) return;
        // Only the collection is given a parameter, which opens it at the LearningBook. For other
        // places page stays null and the assignment below is skipped.
        var page = place == TownContents.Collection ? uIllustratedBook.Param.Pop() : null;
        page?.type = uIllustratedBook.eIllustratedBookType.LearningBook;
        OnClose();
        ContentHelper.OpenContens(place, page);
    }

    /// <summary>
    /// Renews the notification dots and leaves the window's own contents as they are.
    /// </summary>
    protected override void RegistEvent() => Listen<AchievementUpdateState>(static _ =>
    {
        Notification.BroadNotificationUpdate(eNotificationType.GuideMission_ExistReward);
        Notification.BroadNotificationUpdate(eNotificationType.GuideMission_ExistRewardSlot);
    });

    protected override void Init()
    {
        host_.Show(new EventScenes.Scene(Scenery, HostSkin, "akimbo", "flag"));
        // The road joins several missions.
        line_.Enabled = Missions.Count > 1;
        // When all is taken, GetProgressAchievement gives 9999, and Math.Min turns that into the
        // last position, 9 for ten missions.
        if (Missions.Count > 0) SelectAchievement(Math.Min(GetProgressAchievement(), Missions.Count - 1));
    }

    /// <summary>
    /// With current at 2, positions 0 and 1 are Completed and those from 3 on Inactive, whatever
    /// their counts. Only position 2 looks at its count: with a DataValue2 of 5, a count of 5 is
    /// RewardReady and 4 is Progress.
    /// </summary>
    private static MarkerState StateOf(AchievementTable mission, int position, int current) =>
        position < current ? MarkerState.Completed
        : position > current ? MarkerState.Inactive
        : Achievement.instance.GetAchievement(mission) >= mission.DataValue2 ? MarkerState.RewardReady : MarkerState.Progress;

    /// <summary>
    /// Needs a position that lies within Missions. It runs for the first drawing and again for each
    /// tapped marker, and reads the progress afresh each time.
    /// </summary>
    private void SelectAchievement(int position)
    {
        var row = Missions[selected_ = position];
        // The count is capped at the goal, so 7 of 5 reads as 5/5.
        int current = GetProgressAchievement(), done = Math.Min(row.DataValue2, Achievement.instance.GetAchievement(row));
        // A later mission may have reached its goal already, but isn't due before its turn.
        bool isDue = position == current && done >= row.DataValue2;
        missionSlots_.Show(
            contents_,
            Missions,
            (marker, mission, i) =>
            {
                var state = StateOf(mission, i, current);
                marker.Stand(contents_.SceneObject, i, Missions.Count);
                // Has to come before ShowPrize and ShowGift: it sets the sign of the state and a
                // scale of 1, which those two then replace.
                marker.Init(i, state, i == position, SelectAchievement);
                // The whole way leads to what waits in the gate.
                bool isLast = i == Missions.Count - 1;
                // The last mission shows its prize in place of a flag or a gift until it is
                // Completed. Other missions that lie ahead show a small gift, and the rest keep
                // the sign from Init.
                if (isLast && state != MarkerState.Completed) marker.ShowPrize(ItemTable.GetData(mission.RewardIndex), Icon);
                else if (state == MarkerState.Inactive) marker.ShowGift(ItemTable.GetData(mission.RewardIndex), Icon);
            }
        );
        // Names the mission whose turn it is and not the one being looked at: a current of 2 reads
        // as mission 3.
        subTitle_.text = current == AllTaken ? AllDoneText.zorSystemString() : EventLooks.Say(MissionText, current + 1);
        missionTitle_.text = row.AchievementTilte.zorMissionString();
        missionDesc_.text = EventLooks.Mission(row.AchievementDes, row.DataValue1, row.DataValue2);
        // Hidden where the description would only repeat the title.
        missionDesc_.SceneObject.SetActive(missionDesc_.text != missionTitle_.text);
        (missionCount_.text, missionProgress_.Value) = ($"{done}/{row.DataValue2}", (float)done / Math.Max(1, row.DataValue2));
        Icon?.GetIcon(row.IconFolder, row.Icon, missionIcon_);
        var (place, pose) = SceneOf(row.eAchievementContents);
        var leader = Qel.Logics.Hero.instance.GetHero(Qel.Logics.User.instance.LeaderHeroId);
        // The leading hero acts out the deed; without a leader or a skin, HostSkin takes the part.
        Looks.Show(deed_, PictureKinds.Presenter.Of(pose, leader?.SkinTable?.Index ?? HostSkin));
        Looks.ShowPlace(place_, place, Looks.Undimmed);
        rewardItemSlot_.ShowReward(row.RewardIndex, row.RewardNum, position < current);
        rewardItemSlot_.Glow(isDue);
        notification_.SetCheckData(eNotificationType.GuideMission_ExistRewardSlot, row.Index);
        // These four conditions exclude each other and cover every position: due, current but not
        // due, before, and after. A change to one has to keep that, or two of them show at once,
        // or none.
        rewardButton_.SetActive(isDue);
        gotoButton_.SetActive(position == current && !isDue);
        completedButton_.SetActive(position < current);
        inactiveDesc_.SetActive(position > current);
    }
}

/// <summary>A milestone at the road; the last one stands in the gate, before the prize.</summary>
[Template("uis/kor/lobby/eventpopup_guide_missionslot")]
public class uEventPopup_Guide_MissionSlot : Component, ILook
{
    /// <summary>
    /// At PrizeScale the sign measures 50 * 1.75 = 87.5, just within the Width of 88; a larger
    /// factor would reach beyond the marker.
    /// </summary>
    private const float Width = 88, Height = 116, SignSize = 50, PrizeScale = 1.75f, GiftScale = 0.8f;

    /// <summary>Where the road of the picture "trail" begins and where its gate stands, and how it winds, from the middle of 828 x
    /// 190.</summary>
    private const float First = -358, Gate = 336, RoadWidth = 828, RoadHeight = 190, Low = 60, Bend = 9, Winding = 0.0152f;

    [Ui] private QelText numberText_;
    [Ui] private Image centerImg_, toryTrans_;
    [Ui] private SceneObject ground_;

    /// <summary>
    /// Counts from zero, while the stone shows one more.
    /// </summary>
    private int number_;
    private Action<int>? onClickEvent_;

    public enum State { Inactive, Progress, Completed, RewardReady }

    Box ILook.Look()
    {
        var marker = Column(
                Picture(out toryTrans_, "down", 22).Tint(Theme.Gold),
                Picture(out centerImg_, "lock", SignSize),
                Row(Heading(out numberText_).Tint(Parchment.Ink).Center().Grow()).On("milestone").Width(58).Height(38).As(out ground_))
            .Flush().Center().Width(Width).Height(Height).As(out Image touched).As(out Button _).OnClick(OnClick);
        // The picture stays in place unseen, so that a tap counts anywhere on the marker and not
        // just on its sign.
        touched.Color = Color.Clear;
        // Whatever is larger grows upwards from its stone.
        centerImg_.Rect.Pivot = new(0.5f, 0);
        return marker;
    }

    /// <summary>Puts a step at its place on the road.</summary>
    public void Stand(SceneObject road, int position, int count)
    {
        // Spreads the steps evenly from First to Gate; foot tells how far below the middle a step
        // stands, swaying by Bend. With five steps, position 2 gives an x of -11 and a foot of
        // about 66.5. Math.Max keeps a lone mission from dividing by zero and puts it at First.
        float x = float.Lerp(First, Gate, (float)position / Math.Max(1, count - 1)), foot = Low + Bend * MathF.Sin(x * Winding) + 8;
        // Turns distances from the middle into shares of the road: an x of -11 becomes about
        // 0.487. The height is taken at the marker's centre, so a foot of 66.5 gives 66.5 - 58 =
        // 8.5 below the middle, or about 0.455.
        SceneObject.Put(road, new Vector2(x / RoadWidth + 0.5f, 0.5f - (foot - Height / 2) / RoadHeight), Width, Height);
    }

    public void Init(int position, State state, bool isSelected, Action<int> chosen)
    {
        (number_, onClickEvent_, numberText_.text) = (position, chosen, $"{position + 1}");
        // A step that lies ahead gets no sign here; SelectAchievement adds its gift or prize
        // afterwards.
        Looks.Show(
            centerImg_,
            Theme.Icon(
                state switch
                {
                    State.Completed => "check",
                    State.RewardReady => "gift",
                    State.Progress => "flag",
                    _ => "none",
                }
            )
        );
        // Undoes the scale that ShowPrize or ShowGift may have left from an earlier drawing.
        centerImg_.Transform.LocalScale = new(1);
        // The arrow turns clear instead of being switched off, so it keeps its room and the stones
        // stay in line.
        toryTrans_.Color = isSelected ? Theme.Gold : Color.Clear;
        Looks.Panel(ground_, isSelected ? "milestone-on" : "milestone");
    }

    public void ShowPrize(ItemTable item, Qel.Icon? icons)
    {
        // A chest picture goes first where ChestOf has one for the item, then the item's own icon.
        // Without icons the sign from Init stays and is merely enlarged.
        if (MainPrize.ChestOf(item) is { } hoard) Looks.Show(centerImg_, hoard);
        else icons?.GetIcon(item.IconFolder, item.Icon, centerImg_);
        centerImg_.Transform.LocalScale = new(PrizeScale);
    }

    /// <summary>What lies ahead, smaller than the flag of the mission that it is now.</summary>
    public void ShowGift(ItemTable item, Qel.Icon? icons)
    {
        icons?.GetIcon(item.IconFolder, item.Icon, centerImg_);
        centerImg_.Transform.LocalScale = new(GiftScale);
    }

    /// <summary>
    /// Hands back the position that Init was given; before Init there is no callback, and a tap
    /// does nothing.
    /// </summary>
    public void OnClick() => onClickEvent_?.Invoke(number_);
}
