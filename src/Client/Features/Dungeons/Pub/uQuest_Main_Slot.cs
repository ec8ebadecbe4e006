/*
 * Draws one slot of the pub and handles its two buttons. Look stacks four faces: the mission, the
 * empty slot, the cash slot and the locked one. Init picks one of them and, for a mission, fills
 * in what doesn't change with time. SetTimer, called by Init and then on each second's tick,
 * settles whether the mission waits, runs or is done, and switches buttons, stamp, paper and
 * walkers accordingly. The mission object isn't kept, only its index and slot.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>One slot of the pub: locked, empty, or a mission that waits, runs or is done.</summary>
[Template("uis/kor/lobby/quest_main_slot")]
public partial class uQuest_Main_Slot : QelUIScenelet, ILook
{
    private const int AcceptText = 1982, OpensAtText = 1972, AtOnceText = 1122, AtOnceQuestion = 1976;

    private const float NoteHeight = 274, PictureWidth = 192, PictureHeight = 122, HeroSize = 62, ButtonWidth = 300, FinishWidth = 194;
    private const float PinSize = 30, SealSize = 132;

    /// <summary>How large somebody is who walks along the bar of the time, and how far he is from the next.</summary>
    private const float WalkerSize = 114, WalkerStep = 50, RoadWidth = MissionRewards.Size * PubMission.MaxHeroesCount + 8;

    /// <summary>
    /// The wax colours both the pin and the seal; the ink belongs to the stamp on a finished
    /// mission.
    /// </summary>
    private static readonly Color wax = Color.Hex("C23A3E"), stampInk = Color.Hex("2C8A3E");

    /// <summary>Nobody pins a note quite straight.</summary>
    private static readonly float[] askew = [0.7f, -0.6f, -0.8f, 0.6f];

    [Ui] private Image asker_, home_;
    [Ui] private MissionHead head_;
    [Ui] private MissionRewards rewards_;
    [Ui] private QelText textTime_, textLeft_, textRequire_, textExpGain_, textLock_, textButton_;
    [Ui] private PriceTag textImmediatelyCost_;
    [Ui] private SceneObject objProgress_, objNoProgress_, objLocked_, objCash_, buttonAccept_, buttonImmediately_;
    [Ui] private SceneObject sheet_, duration_, heroes_, road_, stamp_;
    [Ui] private UIProgressbar way_;
    [Ui] private Transform[] listHeroesPos_;
    [Ui] private Image[] walkers_;
    [Ui] private SceneObject[] places_;

    /// <summary>
    /// Empty until SetHeroes first runs, then one card for each place, used again for every later
    /// mission.
    /// </summary>
    private readonly List<uItemCard> listHeroes_ = [];
    private readonly SwitchedEffect complete_fx_ = new(GlintManager.eEffectTag.QuestCompleted);
    /// <summary>
    /// Before Init there is neither a slot nor a mission.
    /// </summary>
    private int slotIndex_ = -1, missionIndex_;

    /// <summary>
    /// Looked up by index and slot at each use, so the buttons and the clock work on the current
    /// state. It is null if nothing is found.
    /// </summary>
    private Mission? Mission => PubMission.instance.GetMissionByIndex(missionIndex_, slotIndex_);

    Box ILook.Look()
    {
        const int Most = PubMission.MaxHeroesCount;
        // Free writes the cards' transforms into this array while the layout is built, so it must
        // exist by then.
        listHeroesPos_ = new Transform[Most];
        // All four faces lie on top of each other. Three start hidden, and from then on Init
        // decides which is seen.
        var look = Layers(
        Column(
                Row(
                    HeroAtHome.Look(out asker_, out home_, PictureWidth, PictureHeight)
                        .Over(Stamp().As(out stamp_).Hidden(), Alignment.LowerRight, inset: 4),
                    Column(
                            Widget(out head_),
                            Row(
                                    Row(Picture("hourglass", 20), Label(out textTime_).Tint(Theme.Ink)).Tight().Hug().As(out duration_),
                                    Label(out textExpGain_).Tint(Theme.Ink)
                                )
                                .Gap(12),
                            Note(out textRequire_).Tint(Theme.Ink)
                        )
                        .Tight()
                        .Top()
                        .Grow()
                ).Gap(14).Top().Height(PictureHeight),
                // Who goes, and what that brings.
                Row(
                    Layers(
                        Row([.. Several(out places_, Most, Free), Space()]).Tight().As(out heroes_),
                        Place(Several(out walkers_, Most, Walker)).As(out road_).Hidden()).Width(RoadWidth).Height(HeroSize),
                    Space(),
                    Widget(out rewards_)
                ).Flush().Top().Height(HeroSize),
                Row(
                    Gauge(out way_).Height(30).Over(Value(out textLeft_).Tint(Theme.Cream).Center().Edged()).Width(RoadWidth),
                    Button(OnAccpetButton, out textButton_, AcceptText).Main().Width(ButtonWidth).Height(48).As(out buttonAccept_),
                    CostButton(out textImmediatelyCost_, OnImmediatelyButton)
                        .Neutral()
                        .Width(FinishWidth)
                        .Height(48)
                        .As(out buttonImmediately_)).Gap(15).Center()
            )
            .Gap(8)
            .Pad(14, 12)
            .Over(Pin(), Alignment.UpperCenter, inset: -18)
            .As(out objProgress_),
        Bare(Picture("scroll", 96), Label("empty"), Label("emptyHint")).As(out objNoProgress_).Hidden(),
        Bare(Seal(), Label("cash"), Label("cashHint")).As(out objCash_).Hidden(),
        Bare(Picture("lock", 96), Label(out textLock_), Label("lockHint")).As(out objLocked_).Hidden()).Height(NoteHeight);
        // Only the paper hangs askew; what is written on it is read more easily when it is straight.
        sheet_ = new SceneObject(nameof(sheet_), objProgress_, ui: true);
        sheet_.Rect.Fill();
        // The paper must not take part in the column's layout, or it would push the texts down.
        sheet_.AddComponent<LayoutElement>().IgnoresLayout = true;
        // As the first sibling it is drawn beneath everything written on the note.
        sheet_.Transform.SetAsFirstSibling();
        Looks.Panel(sheet_, "pinned");
        return look;
    }

    /// <summary>
    /// May be called again at any time with another mission, or with null to empty the slot. The
    /// slot index must not be negative, as it also selects an angle.
    /// </summary>
    public void Init(int slotIndex, Mission? mission)
    {
        // The angles repeat after four slots: slot 5 takes the one at index 1, -0.6 degrees.
        sheet_.Transform.LocalAngles = new(0, 0, askew[slotIndex % askew.Length]);
        var row = PubMission.GetPubTable(mission?.Id ?? 0);
        (slotIndex_, missionIndex_) = (slotIndex, row?.Index ?? 0);
        bool isOpen = PubMission.CheckUserLevel(slotIndex, out int level), isCash = slotIndex == PubRules.CashSlot;
        // Exactly one of the four faces is switched on. A mission wins over all else, then comes
        // the cash slot, whatever the level, and only the remaining slots are split into open and
        // locked.
        objProgress_.SetActive(row is not null);
        objCash_.SetActive(row is null && isCash);
        objNoProgress_.SetActive(row is null && !isCash && isOpen);
        objLocked_.SetActive(row is null && !isCash && !isOpen);
        textLock_.text = string.Format(OpensAtText.zorSystemString(), level);
        // Switched off before the return below, so that the glow doesn't stay on a slot whose
        // mission is gone. SetTimer turns it on again if the new one is done.
        complete_fx_.Set(false, buttonAccept_.Transform);
        if (row is null || mission is null) return;

        int asker = DialogueManager.FirstSpeaker($"quest/{row.Index}");
        if (UnitSkinTable.table_.FindData(asker) is not null) HeroAtHome.Show(asker, asker_, home_);
        head_.Show(row, isOnPaper: true);
        rewards_.Show(row.Pay());
        (textRequire_.text, textExpGain_.text) = (MissionTexts.Requirement(row), MissionTexts.Exp(row));
        // Mission without a condition leaves this line out instead of showing the text for none.
        textRequire_.SceneObject.SetActive(row.eCondition != Condition.None);
        // Heroes who are picked but not yet sent off aren't drawn here; a waiting mission shows
        // only free places.
        SetHeroes(row, mission.Started ? mission.Heroes ?? [] : []);
        SetTimer(row, mission);
        // Only a mission that still runs gets a notice for its end. One that is already over has a
        // negative rest and is passed by.
        if (mission.Started && PubRules.SecondsLeft(row, mission, TimeHelper.GetUtcNow()) is >= 0 and var left)
            PushNoti.instance.SetQuestLocalPush(slotIndex, TimeSpan.FromSeconds(left));
    }

    /// <summary>
    /// One button for two states. It is hidden while the mission runs, so Started means here that
    /// the pay can be claimed; otherwise the details open to pick heroes.
    /// </summary>
    public void OnAccpetButton()
    {
        if (Mission is { Started: true }) PubMission.RequestMissionEnd(missionIndex_, slotIndex_, instant: false);
        else uQuest_Main.OpenQuestDetails(slotIndex_);
    }

    public void OnImmediatelyButton()
    {
        // Copied before the popup opens, because Init may give this slot another mission while the
        // question is still on screen. The answer then still concerns the mission that was asked
        // about.
        var (mission, slot, cost) = (missionIndex_, slotIndex_, PubMission.GetImmediatelyCost(Mission));
        // Without enough of the resource the question isn't asked at all.
        if (!ItemHelper.CheckEnoughResource(ItemCode.Dia, cost))
        {
            ContentHelper.NeedMoreResources(eResrouceType.Dia);
            return;
        }
        // The cost given here is only the starting value; the contents renew it with the clock and
        // cancel the popup when it reaches zero.
        uPopupCommon.OpenUI<uPub_PopupContents>(
            PopupType.CostContentsTitleConfirm,
            resource: eResrouceType.Dia,
            cost: cost,
            title: AtOnceText,
            contents: contents => contents.Init(mission, slot, AtOnceQuestion),
            callback: confirmed =>
            {
                if (confirmed)
                    PubMission.RequestMissionEnd(mission, slot, instant: true);
            }
        );
    }

    /// <summary>
    /// Ticks are heard only while the slot is enabled.
    /// </summary>
    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // This is how a running mission turns into a finished one without a new Init: the same
        // SetTimer finds the time gone and switches the note over.
        if (tick.interval == 1 && Mission is { } mission && PubMission.GetPubTable(mission.Id) is { } row) SetTimer(row, mission);
    }

    /// <summary>A place of the board without an errand.</summary>
    private static Box Bare(Box sign, Box words, Box hint) =>
        Column(
                Space(),
                Row(sign).Center(),
                Row(
                        Column(words.Sized(Letters.Heading).Inked().Center(), hint.Inked().Center())
                            .Flush()
                            .On("paper")
                            .Pad(22, 8)
                            .Hug()
                    )
                    .Center(),
                Space()
            )
            .On("pinned-free")
            .Pad(24, 12);

    private static Box Pin() => new Box("pin").On("pin").Tint(wax).Size(PinSize);

    /// <summary>What the notes have on them that fit there.</summary>
    private static Box Seal() =>
        Layers(new Box("wax").On("seal").Tint(wax).Size(SealSize), Row(Picture("star", SealSize * 0.42f)).Center()).Size(SealSize);

    private static Box Stamp()
    {
        var stamp = Row(Heading("done").Tint(Theme.Cream)).On("inkstamp").Tint(stampInk).Pad(14, 4).Center().Hug();
        // The stamp is turned as a whole, so its word leans with it.
        stamp.Element.Transform.LocalAngles = new(0, 0, 8);
        return stamp;
    }

    /// <summary>Where a hero's head will lie.</summary>
    private Box Free(out SceneObject place, int i) =>
        Column(Card(out listHeroesPos_[i], HeroSize).On("frame").Over(Picture("plus", 30).Tint(Theme.Gold))).Hug().As(out place);

    /// <summary>
    /// The width follows from the height by the ratio 704 to 640: for 114 it is 125.4. LeadAlong
    /// sets the same size again when it places him.
    /// </summary>
    private static Box Walker(out Image walker, int i) =>
        Picture(out walker).At(Alignment.LowerLeft, 0, 0, WalkerSize * 704 / 640, WalkerSize);

    /// <summary>
    /// Settles all that depends on the clock, and sets each part in every state, so it doesn't
    /// matter which state came before.
    /// </summary>
    private void SetTimer(PubTable row, Mission mission)
    {
        // A mission that hasn't started has its full time left.
        float left = mission.Started ? PubRules.SecondsLeft(row, mission, TimeHelper.GetUtcNow()) : row.time;
        // Zero seconds still count as running; only a negative rest makes the mission done.
        bool runs = mission.Started && left >= 0, isDone = mission.Started && !runs;
        textTime_.text = Utill.DateTime(row.time);
        textButton_.text = (mission.Started ? Texts.Claim : AcceptText).zorSystemString();
        Looks.Panel(sheet_, isDone ? "pinned-due" : "pinned");
        duration_.SetActive(!mission.Started);
        stamp_.SetActive(isDone);
        buttonAccept_.SetActive(!runs);
        // The price button, the bar and the walkers belong to a running mission. The claim button
        // and the row of heads take their places otherwise, so the two sets are never seen
        // together.
        foreach (var part in new[] { buttonImmediately_, way_.SceneObject, road_ }) part.SetActive(runs);
        heroes_.SetActive(!runs);
        if (runs)
        {
            // The bar fills as time passes: with 900 of 3600 seconds left its value is 1 - 0.25 =
            // 0.75. Math.Max keeps a mission with a time of 0 from dividing by zero.
            textImmediatelyCost_.Show(eResrouceType.Dia, PubMission.GetImmediatelyCost(mission));
            (textLeft_.text, way_.Value) = (Utill.DateTime((int)left), 1 - left / Math.Max(1, row.time));
            LeadAlong(way_.Value, row.Heroes);
        }
        // Needs the state worked out above; the glow lies on the button that claims the pay.
        complete_fx_.Set(isDone, buttonAccept_.Transform);
    }

    /// <summary>The first of them is always where the bar ends.</summary>
    private void LeadAlong(float share, int count)
    {
        const float Wide = WalkerSize * 704 / 640;
        // At the start the first walker stands so far in that the last is at the left end: with
        // three heroes at 100, 50 and 0. At the end he is one step short of the road's width.
        // Pictures are wider than a step, so half the excess, (125.4 - 50) / 2 = 37.7, is taken
        // off to centre each on his step.
        float first = float.Lerp((count - 1) * WalkerStep, RoadWidth - WalkerStep, share) - (Wide - WalkerStep) / 2;
        // Each further walker follows one step behind. Hidden ones are placed as well, which
        // changes nothing on screen.
        foreach (var (place, walker) in walkers_.Index())
            walker.SceneObject.Put(road_, Alignment.LowerLeft, first - place * WalkerStep, -34, Wide, WalkerSize);
    }

    /// <summary>
    /// Expects the heroes who are away, in the order of their places; an empty list leaves only the
    /// free frames.
    /// </summary>
    private void SetHeroes(PubTable row, List<long> away)
    {
        // The cards are made on first use, as children of the places that Look laid out.
        if (listHeroes_.Count == 0)
            listHeroes_.AddRange(listHeroesPos_.Select(static place => uItemCard.CreateUI(place, uItemCard.Size.Small)!));
        foreach (var (place, card) in listHeroes_.Index())
        {
            places_[place].SetActive(place < row.Heroes);
            // Beyond the end of the list the id is 0. Where no hero is found, card and walker are
            // hidden and the frame with its plus remains.
            var hero = Qel.Logics.Hero.instance.GetHero(away.ElementAtOrDefault(place));
            card.SceneObject.SetActive(hero is not null);
            // This says only who would walk; whether the road is seen at all is up to SetTimer.
            walkers_[place].SceneObject.SetActive(hero is not null);
            if (hero is null) continue;
            uItemCardFunc.InitHero(card, hero, false);
            // Takes for granted that a hero who was found has a skin row.
            Looks.Show(walkers_[place], PictureKinds.WholePresenter.Of("strolling", hero.SkinTable!.Index));
        }
    }
}
