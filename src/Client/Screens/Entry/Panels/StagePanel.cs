using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>What the panels of the dungeons beside the story share: the stage with its enemies and drops, and the two buttons
/// below.</summary>
public abstract class StagePanel : QelUIScenelet, IEntryPanel
{
    protected const int RulesTitle = 3362;
    private const float RoomForOffer = 4;

    [Ui] private QelText caption_, dungeonName_, cost_;
    [Ui] private Button continuousButton_, startButton_;
    [Ui] private PowerCheck power_;
    [Ui] private Image place_;
    [Ui] private DropCards rewards_;

    protected int dungeonIndex_;

    protected DungeonTable Stage => DungeonTable.GetData(dungeonIndex_);

    protected bool IsCleared => Dungeon.instance.IsCleared(dungeonIndex_);

    protected virtual int EnemyKinds => GameConsts.MaxPartyMembers;

    protected virtual (string Text, bool Suffices) Cost => ($"{Stage.NeedEnergy}", Qel.Logics.User.instance.Energy >= Stage.NeedEnergy);

    public abstract void Init(DungeonType dungeonType, int dungeonIndex);

    public abstract void OnGameStart();

    public virtual void OnContinuousBattle()
    {
        if (IsCleared) EntryStart.OpenRepeatSettings(ContinuousBattle.instance.StartContinuousBattle);
        else Dialog.Note(Texts.ClearToRepeat);
    }

    /// <param name="text">What the content asks of a party.</param>
    public static void ExplainRules(int text) => uTooltipPopup.OpenUI(
        uTooltipPopup.MakeTooltipPopupData(
            uTooltipPopup.eTooltipContentsType.SimpleInfo,
            RulesTitle.zorSystemString(),
            text.zorLevelString()
        ), false);

    protected static List<Qel.Objects.Hero> Members(DungeonType content) =>
        [.. Party.instance.GetPartyHeroes(content).Select(Qel.Logics.Hero.instance.GetHero).OfType<Qel.Objects.Hero>()];

    /// <param name="own">What only this content has, below the stage's name.</param>
    /// <param name="offer">Lies below all that belongs to the battle.</param>
    protected Box Frame(
        Box? own,
        eResrouceType pays = eResrouceType.Energy,
        Box? before = null,
        Box? after = null,
        Box? offer = null,
        float placeHeight = EntryPanels.LandmarkHeight
    ) =>
        Sheet(
            EntryPanels.Landmark(
                out place_,
                Row(before, Column(Label(out caption_).Edged(), Heading(out dungeonName_).Edged()).Flush().Left(), after),
                placeHeight
            ),
            own,
            pays,
            offer
        );

    /// <summary>The panel of a boss, who is seen from near.</summary>
    /// <param name="more">Tells more about him.</param>
    protected Box BossFrame(Box? own, Box more) =>
        Sheet(
            EntryPanels.Boss(
                out place_,
                Column(Note(out caption_), Heading(out dungeonName_).Tint(Theme.Gold).Sized(24f)).Flush().Left(),
                more
            ),
            own,
            eResrouceType.Energy,
            null
        );

    protected virtual void ShowPlace(Image place, DungeonTable stage) => EntryPanels.ShowGround(place, stage);

    private Box Sheet(Box head, Box? own, eResrouceType pays, Box? offer)
    {
        var start = EntryPanels.StartButton(OnGameStart, pays, out cost_).As(out startButton_);
        return EntryPanels.Sheet(
            head,
            own,
            Widget(out power_),
            Column(Note("StagePanel.drops"), Widget(out rewards_)).Gap(12),
            // What is offered below may reach over its frame.
            Row(Button(OnContinuousBattle, "StagePanel.repeat").Height(EntryPanels.ButtonHeight).As(out continuousButton_), start)
                .Top()
                .Height(EntryPanels.ButtonHeight + (offer is null ? 0 : RoomForOffer)),
            offer);
    }

    /// <param name="limit">The party must stay below it.</param>
    protected void Show(
        DungeonTable stage,
        string caption,
        string name,
        int? power = null,
        int? limit = null,
        IEnumerable<Foe>? foes = null,
        bool isStory = false
    )
    {
        dungeonIndex_ = stage.Index;
        (caption_.text, dungeonName_.text) = (caption, name);
        ShowPlace(place_, stage);
        BattleOutlook.Show(stage, foes ?? Foe.In(stage.Index, isStory, EnemyKinds));
        if (limit is { } most) power_.Show(Dungeon.instance.BattleDungeonType, most, "limit", isLimit: true);
        else power_.Show(Dungeon.instance.BattleDungeonType, power ?? stage.StandardBattlePower);
        rewards_.Show(stage, line: DropCards.InWideLine);
        ShowCost();
    }

    /// <summary>Grey buttons can still be pressed, and say what is in the way.</summary>
    /// <param name="repeats">Nothing for a content without that button.</param>
    /// <param name="barrier">Why the stage can't be entered; stands on the button in place of the price.</param>
    protected void SetEnterButton(bool starts, bool? repeats, string? barrier = null)
    {
        var label = startButton_.Transform.Find("text")!.GetComponent<QelText>()!;
        label.Caption = barrier ?? ((Words)Texts.Start).Key();
        // Why it is closed matters less than what waits there.
        if (barrier is not null) label.FontSize = (float)Letters.Large;
        bool isHigh = Qel.Logics.User.instance.Level < Stage.NeedLevel, isClosed = barrier is not null || isHigh;
        if (barrier is null && isHigh) label.text = Qel.Helpers.HeroHelper.GetLevelText(Stage.NeedLevel);
        cost_.Transform.Parent!.SceneObject.SetActive(!isClosed);
        if (startButton_.Transform.Find("deed") is { } deed) deed.GetComponent<Image>()!.Sprite = Theme.Icon(isClosed ? "lock" : "sword");
        Theme.Dress(startButton_, isClosed ? ButtonTone.State : starts ? ButtonTone.Main : ButtonTone.Neutral);
        Theme.Dress(continuousButton_, repeats == true ? ButtonTone.Second : ButtonTone.Neutral);
        continuousButton_.SceneObject.SetActive(repeats is not null);
        ShowCost();
    }

    protected void ShowRules(RuleMarks marks, List<RuleMarks.Rule> rules)
    {
        marks.Show(rules);
        power_.SetObstacle(rules.Find(static rule => !rule.IsKept).Name);
    }

    protected void SetCaption(string caption) => caption_.text = caption;

    protected override void OnEnabled() => Listen<UserInforefresh>(OnUserInforefresh);

    protected override void OnDisabled() => ListenNoMore();

    private void OnUserInforefresh(UserInforefresh _) => ShowCost();

    private void ShowCost()
    {
        (cost_.text, bool suffices) = Cost;
        cost_.Color = cost_.originalColor_ = suffices ? Theme.Cream : QelColor.notEnoughTextColor;
    }
}
