/*
 * Lets the player choose the rules of a run before it starts. The rules are bits in condition_,
 * and the boxes only mirror them. Init picks the rules on offer and the highest count for the
 * content, then loads the stored choice. Each tick or change of the count alters condition_ or
 * maxCount and ends in Refresh, which redraws all controls from these fields. Nothing reaches
 * ContinuousBattle until SaveCondition is called, and that needs an earlier Init.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Rule = Qel.Logics.ContinuousBattle.Rule;

/// <summary>The contents of the question before a run of battles: when it shall stop, and whom it shall pick.</summary>
[Template("uis/kor/common/continuousbattlesetting")]
public partial class uContinuousBattleSetting : QelScenelet, ILook
{
    /// <summary>Usual combinations of the rules.</summary>
    public static class Condition
    {
        /// <summary>
        /// Each of these is a mask of Rule bits. Init uses them both for the boxes on offer and for
        /// the rules set at first.
        /// </summary>
        public const int Standard = (int)(Rule.StopAtLevelCap | Rule.StopAtLoss | Rule.StopAtWealthCap | Rule.UseSpiritActiveSkill);
        public const int Default = Standard | (int)Rule.StopAtCount;
        public const int CompetitionPvP = (int)(Rule.StopAtPvPLoss | Rule.StopAtCount);
        public const int OccupyPvP = CompetitionPvP | (int)Rule.LastOccupyOpponent;
        public const int GrandArena = CompetitionPvP | (int)Rule.LastArenaOpponent;
        public const int Maze = (int)Rule.SeekMazePlayers;
    }

    /// <summary>What each box stands for. Of two with the same rule, the second is ticked while the rule doesn't hold.</summary>
    private static readonly (Rule Rule, bool Holds, string Words)[] choices =
    [
        (Rule.StopAtLevelCap, true, "levelCap"),
        (Rule.StopAtLoss, true, "loss"),
        (Rule.StopAtWealthCap, true, "wealthCap"),
        (Rule.UseSpiritActiveSkill, true, "spirit"),
        (Rule.StopAtPvPLoss, true, "loss"),
        (Rule.LastOccupyOpponent, true, "lowerRank"),
        (Rule.LastOccupyOpponent, false, "higherRank"),
        (Rule.LastArenaOpponent, true, "lowerScore"),
        (Rule.LastArenaOpponent, false, "higherScore"),
        (Rule.SeekMazePlayers, true, "meetPlayers"),
        (Rule.SeekMazePlayers, false, "avoidPlayers"),
        (Rule.StopAtCount, true, "count"),
    ];

    /// <summary>
    /// Runs parallel to choices: the box at an index stands for the choice at the same index.
    /// </summary>
    [Ui] private Toggle[] toggles_;
    [Ui] private CanvasGroup maxCountObj_;
    [Ui] private SceneObject countPanel_;
    [Ui] private Slider maxCountSlider_;
    [Ui] private QelText maxCountText_;

    private const float SheetHeight = 384;

    /// <summary>
    /// Once Init has run, maxCount stays between 1 and limitMaxCount.
    /// </summary>
    private int condition_ = Condition.Default, maxCount = 1, limitMaxCount = 1;

    Box ILook.Look()
    {
        // One box for each choice, hidden until Init knows the content. The last one goes into the
        // count panel below, so StopAtCount must stay the last entry of choices.
        var ticks = Several(out toggles_, choices.Length, static (out box, i) => Tick(out box, choices[i].Words).Hidden());
        // The boxes are still hidden, so inactive children have to be included.
        foreach (var text in ticks.SelectMany(static tick => tick.Element.GetComponentsInChildren<Text>(includeInactive: true)))
            text.FontSize = (float)Letters.Large;
        return Row(
            Bystander("meadow_lanterns", "m_knight_fire_101", 204, SheetHeight),
            Column(
                Panel([.. ticks.SkipLast(1)]).Tight().Left().Grow(),
                Panel(
                        ticks[^1],
                        Row(
                                IconButton("minus", OnMinusMaxCount),
                                Widget(out maxCountSlider_).Grow(),
                                IconButton("plus", OnPlusMaxCount),
                                Value(out maxCountText_).Right().Width(120)
                            )
                            .As(out maxCountObj_)
                    )
                    .Left()
                    .As(out countPanel_)).Grow()).Gap(16).Width(784).Height(SheetHeight);
    }

    public void Init()
    {
        var user = Qel.Logics.User.instance;
        var content = Dungeon.instance.BattleDungeonType;
        var scene = Qel.Scene.SceneManager.instance == null ? null : Qel.Scene.SceneManager.instance.currentScene;
        // Masks out the count rule. The three duel contents offer it, but it is off there unless a
        // stored choice has it on.
        const int Unlimited = ~(int)Rule.StopAtCount;
        (int offered, int usual, int limit) = content switch
        {
            DungeonType.GrandArena => (Condition.GrandArena, Condition.GrandArena & Unlimited, user.GrandArenaTicket),
            DungeonType.Competition => (Condition.CompetitionPvP, Condition.CompetitionPvP & Unlimited, user.CompetitionTicket),
            DungeonType.PVP => (Condition.OccupyPvP, Condition.OccupyPvP & Unlimited, user.OccupyTicket),
            _ when scene != null && scene.currentView == eMainViewType.MazeView => (Condition.Maze, Condition.Maze, 1),
            _ => (Condition.Default, Condition.Default, StagesAtMost(content)),
        };
        // A stored choice of 0 is valid and means no rule at all; only a negative result falls
        // back to the usual rules.
        condition_ = ContinuousBattle.instance.LoadCondition(usual) is >= 0 and int stored ? stored : usual;
        // At least 1, even when tickets or energy don't suffice for a battle, so that the slider
        // and the clamp keep a valid range. The count starts at this limit; no stored count is
        // read.
        maxCount = limitMaxCount = Math.Max(1, limit);
        countPanel_.SetActive((offered & (int)Rule.StopAtCount) != 0);
        // Cleared so that a second Init doesn't add a second handler, and before Max is set, so
        // that a value moved by the new limit can't reach SetCount and switch the count rule on.
        maxCountSlider_.OnValueChanged.Clear();
        (maxCountSlider_.WholeNumbers, maxCountSlider_.Max) = (true, limitMaxCount);
        maxCountSlider_.OnValueChanged.Add(_ => OnValidateMaxCountSlide());
        foreach (var (index, box) in toggles_.Index())
        {
            // Two boxes with the same rule appear or stay hidden together.
            box.SceneObject.SetActive((offered & (int)choices[index].Rule) != 0);
            box.OnValueChanged.Clear();
            box.OnValueChanged.Add(ticked => OnChoice(index, ticked));
        }
        Refresh();
    }

    public void SaveCondition()
    {
        ContinuousBattle.instance.SaveCondition(condition_);
        // The count is handed over only while it is in force; otherwise the run's own maximum is
        // left alone.
        if (Has(Rule.StopAtCount)) ContinuousBattle.instance.ResetMaxCount(maxCount);
    }

    public void OnPlusMaxCount() => SetCount(maxCount + 1);

    public void OnMinusMaxCount() => SetCount(maxCount - 1);

    public void OnValidateMaxCountSlide() => SetCount((int)maxCountSlider_.Value);

    /// <summary>
    /// Only dims the row. It still takes input, and touching it switches the rule back on through
    /// SetCount.
    /// </summary>
    public void SetSliderColor(bool isTrue) => maxCountObj_.Alpha = isTrue ? 1 : 0.45f;

    private static int StagesAtMost(DungeonType content)
    {
        if (content == DungeonType.Weekly) return Qel.Consts.ItemConst.WeekDailyLimit;
        int price = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).NeedEnergy;
        // Whole battles only: 50 energy at a price of 6 gives 8. A free stage gives 0, which Init
        // raises to 1.
        return price > 0 ? Qel.Logics.User.instance.Energy / price : 0;
    }

    private bool Has(Rule rule) => (condition_ & (int)rule) != 0;

    private void OnChoice(int index, bool ticked)
    {
        var (rule, holds, _) = choices[index];
        // Sets the bit when the tick agrees with Holds and clears it otherwise. Ticking
        // "higherRank", whose Holds is false, clears LastOccupyOpponent; unticking it sets the bit
        // again.
        condition_ = ticked == holds ? condition_ | (int)rule : condition_ & ~(int)rule;
        // Also flips the other box of a pair, so that exactly one of the two stays ticked.
        Refresh();
    }

    /// <summary>Whoever touches the count wants it to count.</summary>
    private void SetCount(int count)
    {
        // With a limit of 8, plus at 8 stays at 8 and minus at 1 stays at 1.
        maxCount = Math.Clamp(count, 1, limitMaxCount);
        condition_ |= (int)Rule.StopAtCount;
        Refresh();
    }

    private void Refresh()
    {
        // Set silently because Refresh itself runs from the handlers of these controls; a raised
        // change would lead back into OnChoice or SetCount.
        foreach (var (box, choice) in toggles_.Zip(choices)) box.SetSilently(Has(choice.Rule) == choice.Holds);
        maxCountSlider_.SetSilently(maxCount);
        maxCountText_.text = ResultTexts.Format(Texts.Battles, maxCount);
        SetSliderColor(Has(Rule.StopAtCount));
    }
}
