/*
 * Shows one mission with its pay and lets the player pick heroes for it from a list. Init binds
 * the window to a mission and slot, draws the facts and fills the list. A click on a hero card
 * raises a PubMissionEvent; the window hears it, changes the mission's heroes through PubMission
 * and redraws places and list. OnAccept sends the request, and the MissionStart event that answers
 * it closes the window.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using Hero = Qel.Objects.Hero;

/// <summary>Picks the heroes for a mission and sends them off. The choice stands in the mission itself.</summary>
[Template("uis/kor/lobby/quest_details"), Window(eUIType.lobby_QuestDetails)]
public partial class uQuest_Details : UIBase, ILook
{
    private const int TooFewText = 1970;

    /// <summary>The scale of the rewards, so that they are as wide as what lies above and below them.</summary>
    private const float Larger = 1.35f, RewardGap = 4;

    [Ui] private Image asker_, home_;
    [Ui] private MissionHead head_;
    [Ui] private MissionRewards rewards_;
    [Ui] private QelText textTime_, textRequire_, textExpGain_;
    [Ui] private QelText[] listRewardNames_;
    [Ui] private uQuest_PickedSlot[] listHeroes_;
    [Ui] private SceneObject[] listHeroesPos_;
    [Ui] private UIProgressbar[] expProgress_;
    [Ui] private QelText[] exps_;
    [Ui] private InfiniteScroll<uQuest_HeroSlot> scroll_;
    [Ui] private SceneObject noHeroes_;

    /// <summary>
    /// The scroll's cards read this list by index, so it has to be complete before the scroll gets
    /// its size.
    /// </summary>
    private List<Hero> heroes_ = [];
    private int missionIndex_, slotIndex_;

    public uQuest_Details() => layer_ = eUILayer.layer_popup;

    /// <summary>
    /// Looked up afresh at each use, so the window keeps no mission object of its own. It can be
    /// null, and callers have to allow for that.
    /// </summary>
    private Mission? Mission => PubMission.instance.GetMissionByIndex(missionIndex_, slotIndex_);

    Box ILook.Look()
    {
        // The three arrays are made before the layout because HeroPlace writes into them by index
        // while the row is built.
        const int Places = PubMission.MaxHeroesCount;
        // A notice fits between the title and the cards.
        const float RoomForNotice = 30, Tall = 624;
        (listHeroes_, expProgress_, exps_) = (new uQuest_PickedSlot[Places], new UIProgressbar[Places], new QelText[Places]);
        var rewards = Widget(out rewards_);
        // The cards are enlarged by scaling their transform, so the row around them is given its
        // height by hand: 62 × 1.35 = 83.7.
        rewards_.Transform.LocalScale = new(Larger);
        return Popup(PopupSize.Full, Title("title"), OnClose, Row(
            Column(
                Row(
                        HeroAtHome.Look(out asker_, out home_, 150, 118),
                        Column(
                                Widget(out head_),
                                Fact("time", out textTime_),
                                Fact("condition", out textRequire_),
                                Fact("exp", out textExpGain_)
                            )
                            .Tight()
                            .Grow()
                    )
                    .On("inset")
                    .Padded(),
                Column(
                        Row(rewards).Center().Height(MissionRewards.Size * Larger),
                        Row(Several(out listRewardNames_, PubMission.MaxRewardsCount, RewardName)).Gap(RewardGap).Center()
                    )
                    .Gap(7)
                    .On("inset")
                    .Pad(10, 10),
                Row(Several(out listHeroesPos_, Places, HeroPlace)).Center().Pad(10, 6).On("inset").Grow(),
                Row(Button(ShowDialogue).Neutral().Height(56), Button(OnAccept).Main().Height(56).Grow())).Width(440),
            ListOf(out scroll_).OrEmpty(out noHeroes_, "none", "helmet")).Loose().Grow()).Gap(RoomForNotice).Height(Tall);
    }

    /// <summary>
    /// The lambda reads the field when a card is filled, not when it is set up, so Init may replace
    /// the list with a new one.
    /// </summary>
    public override IEnumerator OnCreateUI(object? param) =>
        scroll_.SetupAsync((index, card) => card.Init(heroes_[index].HeroId, isInven: true));

    /// <summary>
    /// Returns false if the mission has no table row; uQuest_Main then closes the window. The
    /// mission and slot are stored before that check, with index 0 for a missing row.
    /// </summary>
    public bool Init(Mission? mission, int slotIndex)
    {
        // Comes before SetHeroes, which draws the places from the heroes that stand in the
        // mission.
        PubMission.ClearMissionMember();
        var row = PubMission.GetPubTable(mission?.Id ?? 0);
        (missionIndex_, slotIndex_) = (row?.Index ?? 0, slotIndex);
        if (row is null) return false;
        int asker = DialogueManager.FirstSpeaker($"quest/{row.Index}");
        // A speaker without a skin leaves the picture as it is.
        if (UnitSkinTable.table_.FindData(asker) is not null) HeroAtHome.Show(asker, asker_, home_);
        head_.Show(row);
        rewards_.Show(row.Pay());
        textTime_.text = Utill.DateTime(row.time);
        textRequire_.text = MissionTexts.Requirement(row);
        // With the words before it.
        textRequire_.Transform.Parent!.SceneObject.SetActive(row.eCondition != Condition.None);
        textExpGain_.text = MissionTexts.Exp(row);
        foreach (var (i, name) in listRewardNames_.Index())
        {
            // Names lie in a row of their own, so they are hidden by the same test on the item as
            // the cards above them.
            int item = row.Pay().ElementAtOrDefault(i).Item;
            name.SceneObject.SetActive(item > 0);
            if (item > 0) name.text = ItemTable.GetData(item).ItemName.zorLevelString();
        }
        SetHeroes();

        PubMission.instance.GetHeroes(row, heroes_);
        // OrderBy is stable and false sorts before true: sealed heroes move to the end, and within
        // both groups the order by battle points stays.
        heroes_ = [.. HeroHelper.SortHeroByStandardBattlePoint(heroes_, true).OrderBy(static hero => hero.Seal)];
        noHeroes_.SetActive(heroes_.Count == 0);
        // The old cards go first, then the new count makes the scroll ask for cards from the new
        // list.
        scroll_.Clear();
        scroll_.SetScrollSize(heroes_.Count, false);
        return true;
    }

    /// <summary>
    /// Does nothing if the mission is gone, has already started or has no list of heroes.
    /// </summary>
    public void OnAccept()
    {
        if (Mission is not { Started: false, Heroes: { } picked }) return;
        // The number must match exactly: a mission for three heroes is refused with two. A missing
        // row gives null, which equals no count, and ends in the note as well.
        if (picked.Count == PubMission.GetPubTable(missionIndex_)?.Heroes)
            PubMission.RequestMissionStart(missionIndex_, slotIndex_, picked);
        else
            Dialog.Note(TooFewText);
    }

    public void ShowDialogue() => DialogueManager.PlayDialogue($"quest/{missionIndex_}", null, isVeiled: true);

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    /// <summary>
    /// The window listens only while it is shown; OnHideUI is the counterpart.
    /// </summary>
    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<PubMissionEvent>(OnPubMissionEvent);
    }

    /// <summary>
    /// The picks stand in the mission and not in the window, so they would outlive it if they
    /// weren't cleared here.
    /// </summary>
    public override void OnHideUI()
    {
        ListenNoMore();
        PubMission.ClearMissionMember();
        base.OnHideUI();
    }

    /// <summary>
    /// Hero clicks carry no mission and go to the one shown here, while a start closes the window
    /// only if it is for this mission.
    /// </summary>
    private void OnPubMissionEvent(PubMissionEvent message)
    {
        if (message.eventType == PubMissionEvent.EventType.MissionHeroSlot) JoinToQuest(message.heroId);
        else if (message.eventType == PubMissionEvent.EventType.MissionStart && message.mission == missionIndex_) OnClose();
    }

    /// <summary>
    /// Works as a toggle: a hero of this mission is taken out, one who is away on another gets a
    /// note, and anyone else is added. The check against this mission must come first, since the
    /// second one asks about all missions and would also find the heroes picked here.
    /// </summary>
    private void JoinToQuest(long heroId)
    {
        if (PubMission.IsJoinedHero(Mission, heroId)) PubMission.RemoveToMission(Mission, heroId);
        else if (PubMission.instance.IsJoinedHero(heroId)) Dialog.Note(Texts.OnErrand);
        else PubMission.AddToMission(Mission, heroId);
        // Both sides have to be redrawn, the places for the hero himself and the list for his
        // check mark.
        SetHeroes();
        scroll_.Refresh();
    }

    private void SetHeroes()
    {
        foreach (var (place, card) in listHeroes_.Index())
        {
            // Without a table row the comparison with null is false, and all places are hidden.
            listHeroesPos_[place].SetActive(place < PubMission.GetPubTable(missionIndex_)?.Heroes);
            // A place beyond the picked heroes gets id 0, for which the card shows its free face.
            card.Init(Mission?.Heroes?.ElementAtOrDefault(place) ?? 0, isInven: false);
            // Init has just set HeroId to 0 if the hero wasn't found, so the id is read back from
            // the card.
            var hero = Qel.Logics.Hero.instance.GetHero(card.HeroId);
            (expProgress_[place].Value, exps_[place].text) = hero is null ? (0, "") : MissionTexts.LevelOf(hero);
            expProgress_[place].SceneObject.SetActive(hero is not null);
        }
    }

    private static Box RewardName(out QelText name, int i) =>
        Label(out name).KeepSize().Center().Width(MissionRewards.Size * Larger + RewardGap);

    /// <summary>
    /// Makes both the frame and what lies in it; the card, bar and text go into the arrays by
    /// place, so that SetHeroes can address them together.
    /// </summary>
    private Box HeroPlace(out SceneObject frame, int i) =>
        Column(Widget(out listHeroes_[i], "hero"),
                Gauge(out expProgress_[i], "bar").Height(30).Over(Note(out exps_[i], "exp").Tint(Theme.Cream).Center().Edged()))
            .On("well")
            .Pad(4, 6)
            .Tight()
            .Center()
            .Width(134)
            .As(out frame);
}

/// <summary>A hero who is picked for the mission.</summary>
public class uQuest_PickedSlot : uQuest_HeroSlot
{
    /// <summary>
    /// Look reads Size while it builds, so this one override shrinks the card, the free sign and
    /// the plus together.
    /// </summary>
    protected override float Size => 100;
}

/// <summary>A hero on offer for a mission.</summary>
public class uQuest_HeroSlot : Component, ILook
{
    [Ui] private uItemCard itemSlot;
    [Ui] private SceneObject free_;

    /// <summary>
    /// True for a card in the list on offer, false for a picked place. Only the former show a check
    /// mark, since a filled place already says as much.
    /// </summary>
    private bool isInven_;

    /// <summary>
    /// 0 while no hero lies here.
    /// </summary>
    public long HeroId { get; private set; }

    protected virtual float Size => 148;

    Box ILook.Look() => Layers(
            Row(Picture("someone", Size * 0.9f).Tint(Color.White with { A = 0.7f })
                    .Over(Picture("plus", Size * 0.4f), Alignment.LowerRight))
                .Center()
                .As(out free_),
            Widget(out itemSlot).Size(Size)).Size(Size);

    public void Init(long heroId, bool isInven)
    {
        var hero = Qel.Logics.Hero.instance.GetHero(heroId);
        (HeroId, isInven_) = (hero?.HeroId ?? 0, isInven);
        // Exactly one of the two faces is visible, the card or the sign for a free place.
        itemSlot.SceneObject.SetActive(hero is not null);
        free_.SetActive(hero is null);
        if (hero is null) return;
        uItemCardFunc.InitHero(itemSlot, hero, false);
        // A sealed hero is shown disabled and without the marks for leader, party and lock,
        // whatever else holds for him.
        itemSlot.SetEnable(!hero.Seal);
        itemSlot.SetLeader(!hero.Seal && Qel.Logics.User.instance.LeaderHeroId == HeroId);
        itemSlot.SetParty(!hero.Seal && Qel.Logics.Party.instance.IsExistHero(HeroId, false));
        itemSlot.SetLock(!hero.Seal && hero.Lock);
        itemSlot.onClick_ = OnClick;
        CheckSelected();
    }

    /// <summary>
    /// Asks about all missions, so heroes who are away on another one are checked in the list too.
    /// </summary>
    public void CheckSelected()
    {
        bool isPicked = isInven_ && PubMission.instance.IsJoinedHero(HeroId);
        itemSlot.SetCheck(isPicked);
        itemSlot.SetSelectEffect(isPicked);
    }

    /// <summary>
    /// The card changes nothing itself. It raises an event, and the window decides whether the hero
    /// joins or leaves, which is why a click on a picked place takes him out.
    /// </summary>
    public void OnClick()
    {
        if (Qel.Logics.Hero.instance.GetHero(HeroId) is not { } hero) return;
        if (hero.Seal) Dialog.Note(Texts.HeroSealed);
        else PubMissionEvent.OnEvent_MissionHeroSlot(HeroId);
    }
}
