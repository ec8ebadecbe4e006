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

    private const float NoteHeight = 268, PictureWidth = 112, PictureHeight = 98, SealSize = 30;
    private const float HeroSize = 66, RankHeight = 20, ButtonWidth = 320;
    private const string Wax = "C23A3E";

    [Ui] private Image asker_, home_;
    [Ui] private MissionHead head_;
    [Ui] private MissionRewards rewards_;
    [Ui] private QelText textTime_, textRequire_, textExpGain_, textLock_, textButton_;
    [Ui] private PriceTag textImmediatelyCost_;
    [Ui] private SceneObject objProgress_, objNoProgress_, objLocked_, objCash_, buttonAccept_, buttonImmediately_;
    [Ui] private Transform[] listHeroesPos_;
    [Ui] private SceneObject[] places_, ranks_;
    [Ui] private QelText[] stars_, levels_;

    private readonly List<uItemCard> listHeroes_ = [];
    private readonly Gleam complete_fx_ = new(GlintManager.eEffectTag.QuestCompleted);
    private int slotIndex_ = -1, missionIndex_;

    private Mission? Mission => PubMission.instance.GetMissionByIndex(missionIndex_, slotIndex_);

    Box ILook.Look()
    {
        const int Most = PubMission.MaxHeroesCount;
        (listHeroesPos_, ranks_, stars_, levels_) = (new Transform[Most], new SceneObject[Most], new QelText[Most], new QelText[Most]);
        return Layers(
        Column(
                Row(
                    AtHome.Look(out asker_, out home_, PictureWidth, PictureHeight),
                    Column(
                            Widget(out head_),
                            Row(
                                    Picture("hourglass", 22),
                                    Label(out textTime_).Tint(Theme.Ink),
                                    new Box("gap").Width(14),
                                    Label(out textExpGain_).Tint(Theme.Ink)
                                )
                                .Tight(),
                            Note(out textRequire_).Tint(Theme.Ink)
                        )
                        .Tight()
                        .Left()
                        .Grow()
                ).Gap(14),
                // Who goes, and what that brings.
                Row(
                    Row(Several(out places_, Most, Free)).Tight().Hug(),
                    Space(),
                    Divider().Tint(Theme.Ink with { A = 0.25f }).Width(2).Height(HeroSize),
                    new Box("gap").Width(16),
                    Widget(out rewards_)
                ).Flush().Top().Height(HeroSize + RankHeight),
                Row(
                    Button(OnAccpetButton, out textButton_, AcceptText).Main().Width(ButtonWidth).Height(48).As(out buttonAccept_),
                    CostButton(out textImmediatelyCost_, OnImmediatelyButton)
                        .Neutral()
                        .Width(ButtonWidth)
                        .Height(48)
                        .As(out buttonImmediately_)).Center()
            )
            .Gap(6)
            .On("paper")
            .Pad(14, 8)
            .Over(Seal(), Alignment.UpperRight, inset: 7)
            .As(out objProgress_),
        Bare("scroll", Label("empty"), Label("emptyHint")).As(out objNoProgress_).Hidden(),
        Bare("gem", Label("cash"), Label("cashHint")).As(out objCash_).Hidden(),
        Bare("lock", Label(out textLock_), Label("lockHint")).As(out objLocked_).Hidden()).Height(NoteHeight);
    }

    public void Init(int slotIndex, Mission? mission)
    {
        var row = PubMission.GetPubTable(mission?.Id ?? 0);
        (slotIndex_, missionIndex_) = (slotIndex, row?.Index ?? 0);
        bool isOpen = PubMission.CheckUserLevel(slotIndex, out int level), isCash = slotIndex == PubRules.CashSlot;
        objProgress_.SetActive(row is not null);
        objCash_.SetActive(row is null && isCash);
        objNoProgress_.SetActive(row is null && !isCash && isOpen);
        objLocked_.SetActive(row is null && !isCash && !isOpen);
        textLock_.text = string.Format(OpensAtText.zorSystemString(), level);
        complete_fx_.Set(false, buttonAccept_.Transform);
        if (row is null || mission is null) return;

        int asker = DialogueManager.FirstSpeaker($"quest/{row.Index}");
        if (UnitSkinTable.table_.FindData(asker) is not null) AtHome.Show(asker, asker_, home_);
        head_.Show(row, isOnPaper: true);
        rewards_.Show(row.Pay());
        (textRequire_.text, textExpGain_.text) = (MissionTexts.Requirement(row), MissionTexts.Exp(row));
        textRequire_.SceneObject.SetActive(row.eCondition != Condition.None);
        SetHeroes(row, mission.Started ? mission.Heroes ?? [] : []);
        SetTimer(row, mission);
        if (mission.Started && PubRules.SecondsLeft(row, mission, TimeHelper.GetUtcNow()) is >= 0 and var left)
            PushNoti.instance.SetQuestLocalPush(slotIndex, TimeSpan.FromSeconds(left));
    }

    public void OnAccpetButton()
    {
        if (Mission is { Started: true }) PubMission.RequestMissionEnd(missionIndex_, slotIndex_, instant: false);
        else uQuest_Main.OpenQuestDetails(slotIndex_);
    }

    public void OnImmediatelyButton()
    {
        var (mission, slot, cost) = (missionIndex_, slotIndex_, PubMission.GetImmediatelyCost(Mission));
        if (!ItemHelper.CheckEnoughResource(ItemCode.Dia, cost))
        {
            ContentHelper.NeedMoreResources(eResrouceType.Dia);
            return;
        }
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

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval == 1 && Mission is { } mission && PubMission.GetPubTable(mission.Id) is { } row) SetTimer(row, mission);
    }

    /// <summary>A place of the board without an errand.</summary>
    private static Box Bare(string icon, Box words, Box hint)
    {
        var place = Column(
                Space(),
                Row(Picture(icon, 96)).Center(),
                words.Sized(Letters.Large).Tint(Theme.Gold).Center(),
                hint.Tint(Theme.Cream).Center(),
                Space()
            )
            .On("frame")
            .Pad(24, 12)
            .Over(Seal(), Alignment.UpperRight, inset: 7);
        return place;
    }

    private static Box Seal() => new Box("pin").On("seal").Tint(Color.Hex(Wax)).Size(SealSize);

    /// <summary>Where a hero's head will lie; his stars and his level stand below it.</summary>
    private Box Free(out SceneObject place, int i) => Column(
        Card(out listHeroesPos_[i], HeroSize).On("frame").Over(Picture("plus", 30).Tint(Theme.Gold)),
        Row(Picture("star", 13), Note(out stars_[i], "stars").Tint(Theme.Ink), Note(out levels_[i], "level").Tint(Theme.Ink))
            .Gap(2)
            .Center()
            .Height(RankHeight)
            .As(out ranks_[i])).Flush().Width(HeroSize).As(out place);

    private void SetTimer(PubTable row, Mission mission)
    {
        float left = mission.Started ? PubRules.SecondsLeft(row, mission, TimeHelper.GetUtcNow()) : row.time;
        bool runs = mission.Started && left >= 0;
        textTime_.text = Utill.DateTime(Math.Max(0, (int)left));
        textButton_.text = (mission.Started ? Texts.Claim : AcceptText).zorSystemString();
        buttonAccept_.SetActive(!runs);
        buttonImmediately_.SetActive(runs);
        if (runs) textImmediatelyCost_.Show(eResrouceType.Dia, PubMission.GetImmediatelyCost(mission));
        complete_fx_.Set(left < 0, buttonAccept_.Transform);
    }

    private void SetHeroes(PubTable row, List<long> away)
    {
        if (listHeroes_.Count == 0)
            listHeroes_.AddRange(listHeroesPos_.Select(static place => uItemCard.CreateUI(place, uItemCard.Size.Small)!));
        foreach (var (place, card) in listHeroes_.Index())
        {
            places_[place].SetActive(place < row.Heroes);
            var hero = Qel.Logics.Hero.instance.GetHero(away.ElementAtOrDefault(place));
            card.SceneObject.SetActive(hero is not null);
            ranks_[place].SetActive(hero is not null);
            if (hero is null) continue;
            uItemCardFunc.InitHero(card, hero, false);
            card.SetBottomObject(false);
            card.SetLevelTextObject(false);
            stars_[place].text = NumberTexts.Of(hero.Evolve);
            levels_[place].text = NumberTexts.Of(hero.Level, Texts.Level.zorSystemString());
        }
    }
}
