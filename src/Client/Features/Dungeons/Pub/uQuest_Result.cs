/*
 * Shows the outcome of a pub mission: who asked for it, the heroes with the experience they gain,
 * and the rewards. Look builds the widgets that Init then fills from the mission's table row. Init
 * hands every hero slot an id, the row's experience and its place; the slot works out how far its
 * bar has to run and reacts to the bar through OnLevel and OnFilled. Window and slots share the
 * flag quest_on_levelup, which Init clears before the slots start, so that several heroes rising
 * together give one level-up sound.
 */
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What a mission has brought. It is filled before the heroes have their experience, and their bars catch up.</summary>
[Template("uis/kor/lobby/quest_result"), Window(eUIType.lobby_QuestResult)]
public partial class uQuest_Result : UIBase, ILook
{
    private const float NoteWidth = 320, NotePad = 14, PictureHeight = 160;

    /// <summary>The scale of the rewards, so that they are as wide as the picture above them.</summary>
    private const float Larger = 1.42f;

    /// <summary>Who had asked for the mission, and says thank you.</summary>
    [Ui] private Image asker_, home_;
    [Ui] private MissionHead head_;
    [Ui] private MissionRewards rewards_;
    [Ui] private uPubMission_HeroSlot[] listHeroes_;

    /// <summary>
    /// Keyed by the reward's place, so that a second Init restarts the effect a place already has
    /// instead of adding another to it.
    /// </summary>
    private readonly Dictionary<Transform, SwitchedEffect> effects_ = [];

    public uQuest_Result() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var rewards = Widget(out rewards_);
        // The row that holds the rewards multiplies its height by the same factor; change both
        // together, or the enlarged rewards no longer fit their row.
        rewards_.Transform.LocalScale = new(Larger);
        // Beside those who are back hangs the note from the board.
        return ResultSheet(PopupSize.Wide, Title("title"), OnConfirm, Row(
                Row(Several(out listHeroes_, PubMission.MaxHeroesCount)).Tight().Center().Grow(),
                Column(
                        HeroAtHome.Look(out asker_, out home_, NoteWidth - 2 * NotePad, PictureHeight),
                        Widget(out head_),
                        Space(),
                        PaperLooks.Rule(),
                        Label("brought").Sized(Letters.Heading).Tint(Parchment.Ink).Center(),
                        Row(rewards).Center().Height(MissionRewards.Size * Larger),
                        Space()
                    )
                    .On("paper")
                    .Pad(NotePad)
                    .Width(NoteWidth)))
            .BeforePlace("meadow_green", 0.86f);
    }

    /// <summary>
    /// Needs a mission whose Id has a row in PubTable. Null rewards are treated as an empty
    /// Rewards, and a null hero list leaves each slot with id 0.
    /// </summary>
    public void Init(Mission mission, Qel.Shared.Rewards? rewards)
    {
        QelUISoundPlayer.PlaySound(eUISound.Quest_Complete, false);
        QelUISoundPlayer.PlaySound(eUISound.Progress, false);
        // Has to come before the slots are filled: their bars set this flag at the first level-up,
        // and a flag left on from the last result would keep the sound silent.
        Flag.Off(eFlag.quest_on_levelup);
        var row = PubTable.GetData(mission.Id);
        head_.Show(row, isOnPaper: true);
        int asker = DialogueManager.FirstSpeaker($"quest/{row.Index}");
        // A speaker without a skin row has no figure to show, so the picture is then left as Look
        // built it.
        if (UnitSkinTable.table_.FindData(asker) is not null) HeroAtHome.Show(asker, asker_, home_);
        // Places beyond the row's hero count, or beyond the ids in the mission, get id 0. With a
        // count of 3 and two ids, places 0 and 1 get heroes, and place 2 and those after it get 0;
        // a slot whose id finds no hero hides itself.
        foreach (var (place, slot) in listHeroes_.Index())
            slot.Init(place < row.Heroes ? mission.Heroes?.ElementAtOrDefault(place) ?? 0 : 0, row.RewardEXP, place);
        rewards_.Show(
            Entries(rewards ?? new()).Where(static entry => entry.Count > 0).Select(static entry => (entry.Item, entry.Count, 1f))
        );
        // Runs after rewards_.Show, because that call decides which places are active; inactive
        // ones get no glint.
        foreach (var place in rewards_.Places.Where(static place => place.SceneObject.ActiveSelf))
        {
            effects_.TryAdd(place, new(GlintManager.eEffectTag.ItemRewardEffect));
            // Restart forgets that the effect was on, so it plays again even for a place that
            // already glows.
            effects_[place].Restart(place);
        }
    }

    public void OnConfirm() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnConfirm();
        return eUIBackProcess.done;
    }

    /// <summary>
    /// Flattens the currencies and item lists into pairs of item code and count. Null lists count
    /// as empty, and zero amounts stay in, since Init filters them. Equipment has no count of its
    /// own: two pieces with the same Id become two entries of 1, while a stack of 5 stays one entry
    /// of 5.
    /// </summary>
    private static IEnumerable<(int Item, int Count)> Entries(Qel.Shared.Rewards got) =>
        [
            (ItemCode.Dia, got.Dia),
            (ItemCode.Gold, (int)got.GameMoney),
            (ItemCode.Energy, got.Engergy),
            (ItemCode.KnightMedal, got.KnightMedal),
            (ItemCode.BlueDia, got.BlueDia),
            (ItemCode.GreenDia, got.GreenDia),
            (ItemCode.HeroCoin, got.HeroCoin),
            (ItemCode.FriendCoin, got.FriendCoin),
            (ItemCode.FreeBlueDia, got.FreeBlueDia),
            .. (got.EquipItems ?? []).Concat(got.SubEquipItems ?? []).Select(static piece => (piece.Id, 1)),
            .. (got.Items ?? []).Concat(got.SubItems ?? []).Select(static stack => (stack.Id, stack.Count)),
        ];
}

/// <summary>A hero who is back from a mission, with the experience that it gave him.</summary>
public class uPubMission_HeroSlot : Component, ILook
{
    private const float FigureSize = 296, Width = 194, CardSize = 70;

    /// <summary>Each is glad in his own way.</summary>
    private static readonly string[] poses = ["content", "rejoicing", "waving"];

    /// <summary>The hero, who cheers on the meadow where he has helped.</summary>
    [Ui] private Image figure_;
    [Ui] private UIProgressbar expProgress_;
    [Ui] private QelText name_, exp_, gain_;
    [Ui] private uItemCard detailSlot_;
    [Ui] private SceneObject levelUpObject_;

    private readonly SwitchedEffect levelUpEffect_ = new(GlintManager.eEffectTag.QuestResultLevelUp);
    /// <summary>
    /// Level-ups still to be celebrated while the bar runs; Init sets it and OnLevel counts it
    /// down.
    /// </summary>
    private int levelsLeft;

    public long HeroId { get; private set; }

    /// <summary>
    /// Looked up at each use, so that Refresh shows the hero as he is at that moment and not as he
    /// was in Init.
    /// </summary>
    private Qel.Objects.Hero? Hero => Qel.Logics.Hero.instance.GetHero(HeroId);

    Box ILook.Look() =>
        Column(
                Place(
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 0, 150, 36),
                        Picture(out figure_).At(Alignment.LowerCenter, 0, 2, FigureSize * 1.1f, FigureSize)
                    )
                    .Height(FigureSize),
                Column(
                        Value(out name_).KeepSize().Center().Height(24),
                        Row(
                                Widget(out detailSlot_).Size(CardSize),
                                Column(
                                        Space(),
                                        Label(out gain_).Tint(QelColor.UpDeltaColor).Center(),
                                        Gauge(out expProgress_).Height(30).Over(Label(out exp_).Tint(Theme.Cream).Center().Edged()),
                                        Space()
                                    )
                                    .Tight()
                                    .Grow()
                            )
                            .Gap(8)
                    )
                    .On("glass")
                    .Pad(10, 8)
                    .Tight()
            )
            .Tight()
            .Center()
            .Width(Width)
            .Over(Tag(Note("levelUp")).As(out levelUpObject_).Hidden(), Alignment.UpperCenter, inset: -8);

    /// <summary>
    /// Hides the slot if the id finds no hero. Otherwise it shows the gain and starts the bar from
    /// the hero's present experience, which must not yet contain gainExp, or the gain would be
    /// counted twice.
    /// </summary>
    public void Init(long heroId, int gainExp, int place)
    {
        HeroId = heroId;
        SceneObject.SetActive(Hero is not null);
        levelUpObject_.SetActive(false);
        if (Hero is not { } hero) return;
        string empty = IconAtlases.ModelOf($"{hero.SkinTable!.Index}") + "?carries=none";
        // The poses repeat after three places: place 0 and place 3 both get "content".
        figure_.ShowPicture(PictureKinds.WholePresenter.Of(poses[place % poses.Length], empty));
        name_.text = hero.GetName();
        gain_.text = $"+{Utill.GetNumericString(gainExp)} {Texts.Exp.zorSystemString()}";
        ContentHelper.CalculateHeroLevelProgress(hero.Evolve, hero.Level, hero.Upgrade, hero.Exp, gainExp, out float start, out float end);
        // The whole part of end is the number of levels gained: an end of 2.3 gives 2. A hero at
        // his highest level gets 0, so nothing is celebrated for him.
        levelsLeft = hero.IsMaxLevel() ? 0 : (int)end;
        // The callbacks are handed over before SetValue gives the bar its range, so that they are
        // in place when it starts to run.
        expProgress_.SetProgressInterp(EaseType.OutCubic, 1, OnFilled, OnLevel);
        expProgress_.SetValue(start, end);
        Refresh();
    }

    private void OnLevel()
    {
        Refresh();
        // The text and card are refreshed on each call, but only the counted levels are
        // celebrated: with levelsLeft at 2, the first two calls pass and a third stops here.
        if (levelsLeft-- <= 0) return;
        levelUpEffect_.Restart(figure_.Transform);
        levelUpObject_.SetActive(true);
        // The effect and the tag belong to this hero, the sound to the whole window; whichever
        // slot comes first sets the flag and plays it.
        if (Flag.IsOn(eFlag.quest_on_levelup)) return;
        Flag.On(eFlag.quest_on_levelup);
        QelUISoundPlayer.PlaySound(eUISound.Hero_LevelUp, false);
    }

    private void OnFilled()
    {
        // At the highest level there is no next one to fill towards, so the bar is shown full
        // wherever the run ended.
        if (Hero?.IsMaxLevel() == true) expProgress_.Value = 1;
        Refresh();
    }

    private void Refresh()
    {
        if (Hero is not { } hero) return;
        uItemCardFunc.InitHero(detailSlot_, hero, false);
        exp_.text = MissionTexts.LevelOf(hero).Text;
    }
}
