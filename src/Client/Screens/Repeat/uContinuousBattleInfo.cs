/*
 * Fills the summary of a run: the player's progress, the battles, the party and the rewards. Init
 * does it in one pass from User, ContinuousBattle, Party and Dungeon, and nothing here listens for
 * changes, so the figures are those of the moment it was called. Rewards are first gathered into a
 * flat list of ContinuousRewardInfo, and the scroll list then asks for them by index. RewardStrip
 * and ShowRewards are static and take what they work on from the caller, so they don't depend on
 * this popup's fields.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The contents of the popup that says what a run of stages has brought so far.</summary>
[Template("uis/kor/common/continuousbattleinfo")]
public partial class uContinuousBattleInfo : QelUIScenelet, ILook
{
    /// <summary>One entry of the rewards of a run.</summary>
    /// <param name="Id">The code of an item or monster, or the serial of anything else.</param>
    public record struct ContinuousRewardInfo(ContinuousRewardInfo.Type eType, long Id, long Count = 0)
    {
        /// <summary>
        /// A new kind needs a case in Fill too; a kind without one, such as None, leaves the card
        /// as it is.
        /// </summary>
        public enum Type { None, Gold, Item, EquipItem, Hero, Spirit, CatalogMonster }

        /// <summary>
        /// The order here is the order of the cards: gold, coins, items, equipment, heroes,
        /// spirits, monsters, then maze boxes. Of the resource rewards only the first is looked at,
        /// because Take comes before Where; if its count is 0, no later one takes its place.
        /// Equipment, heroes and spirits get one entry each and keep the default count of 0, which
        /// Fill doesn't use for them.
        /// </summary>
        public static List<ContinuousRewardInfo> OfRun()
        {
            var run = ContinuousBattle.instance;
            // Gold is the difference from the start of the run, not a sum of rewards: from 1000 to
            // 1500 gives 500. If the player now has no more than at the start, there is no gold
            // entry.
            long gold = User.instance.Gold - run.StartGold;
            return
            [
                .. gold > 0 ? [new(Type.Gold, ItemCode.Gold, gold)] : (ContinuousRewardInfo[])[],
                .. run.GetResourceRewards().Take(1).Where(static coins => coins.Count > 0).Concat(run.GetItemRewards()).Select(OfItem),
                .. run.GetEquipItemRewards().Select(static serial => new ContinuousRewardInfo(Type.EquipItem, serial)),
                .. run.GetHeroRewards().Select(static id => new ContinuousRewardInfo(Type.Hero, id)),
                .. run.GetSpiritRewards().Select(static id => new ContinuousRewardInfo(Type.Spirit, id)),
                .. run.GetCatalogMonsterRewards()
                    .Select(static caught => new ContinuousRewardInfo(Type.CatalogMonster, caught.id, caught.count)),
                .. run.GetMazeBoxReward().Select(OfItem),
            ];
        }

        public readonly void Fill(uBattleResult_RewardSlot slot)
        {
            switch (eType)
            {
                // Id and Count are long because serials share the field; only item and monster
                // codes are narrowed to int.
                case Type.Gold or Type.Item: slot.InitNormalItem((int)Id, (int)Count); break;
                case Type.EquipItem: slot.InitEquipItem(Id); break;
                case Type.Hero: slot.InitHero(Id); break;
                case Type.Spirit: slot.InitSpirit(Id); break;
                case Type.CatalogMonster: slot.InitCatalogMonster((int)Id, (int)Count); break;
            }
        }

        private static ContinuousRewardInfo OfItem(Qel.Shared.Item item) => new(Type.Item, item.Id, item.Count);
    }

    /// <summary>
    /// MostHeroes is the number of slots that Look builds; ShowHeroes drops any hero beyond it.
    /// </summary>
    private const int MazeMovesText = 11063, MostHeroes = 5;

    [Ui] private QelText userNameLevel_, userExp_, levelUpView_, knightageExp_, heroesExp_, battleCount_, useEnergy_, currentEnergy_;
    [Ui] private QelText useEnergyText_;
    [Ui] private UIProgressbar expGauge_;
    [Ui] private Image field_;
    [Ui] private SceneObject useEnergyIcon_, currentEnergyIcon_, rewards_, levelPlace_;
    [Ui] private List<uContinuousBattleHeroSlot> partyList_;
    [Ui] private InfiniteScroll<uBattleResult_RewardSlot> rewardScroll_;

    /// <summary>
    /// Read by OnCallback_ScrollItemSetup whenever the list fills a card, so it must match the
    /// count last given to ShowRewards.
    /// </summary>
    private List<ContinuousRewardInfo> rewardIndices_ = [];

    Box ILook.Look() => Column(
        // The party where it fights, below what it has done.
        Column(
                Row(
                        Picture("cup", 44),
                        Heading(out battleCount_).Sized(Letters.Title).Edged().Grow(),
                        Total(
                            Label(out useEnergyText_).Says("used"),
                            Picture("bolt", 26).As(out useEnergyIcon_),
                            Value(out useEnergy_)
                        ),
                        Total(Label("left"), Picture("bolt", 26).As(out currentEnergyIcon_), Value(out currentEnergy_))
                    )
                    .Gap(12),
                Row(Several(out partyList_, MostHeroes)).Gap(28).Center()
            )
            .Gap(14)
            .Pad(20, 14)
            .Before(out field_, dusk: 0.4f, duskShare: 0.5f),
        Row(
            RewardStrip(out rewards_, out rewardScroll_).Grow(),
            Panel(
                    Row(
                        Heading(out userNameLevel_).Tint(Theme.Cream).Hug(),
                        Row(Picture("up", 20).Tint(QelColor.UpDeltaColor), Value(out levelUpView_).Tint(QelColor.UpDeltaColor))
                            .Tight()
                            .Hug()
                            .As(out levelPlace_),
                        Label(out userExp_).Tint(Theme.Muted).Right().Grow()
                    ),
                    Gauge(out expGauge_).Height(20),
                    Gain("playerExp", out knightageExp_, nameof(knightageExp_)),
                    Gain("heroExp", out heroesExp_, nameof(heroesExp_))
                )
                .Gap(8)
                .Width(380)
        ).Gap(12)).Gap(12).Width(900);

    private static Box Total(Box name, Box sign, Box value) =>
        Row(name.Sized(Letters.Large).Tint(Theme.Muted), sign, value).Gap(6).On("pill").Pad(16, 7).Hug();

    private static Box Gain(Words words, out QelText value, string name) =>
        Row(Label(words).Sized(Letters.Large).Tint(Theme.Muted).Grow(), Value(out value, name).Tint(QelColor.UpDeltaColor).Right());

    public void Init()
    {
        ShowPlayer();
        ShowBattles();
        ShowHeroes(Party.instance.GetPartyHeroes(Dungeon.instance.BattleDungeonType));
        // Replaced before ShowRewards, whose Refresh may ask for cards from the new list.
        rewardIndices_ = ContinuousRewardInfo.OfRun();
        ShowRewards(rewards_, rewardScroll_, rewardIndices_.Count, OnCallback_ScrollItemSetup);
    }

    /// <summary>Cards side by side, in the middle while they are few.</summary>
    internal static Box RewardStrip(out SceneObject whole, out InfiniteScroll<uBattleResult_RewardSlot> list)
    {
        const float Cards = 104;
        // Under a card there is room for words that a summary doesn't need.
        var strip = Place(ListOf(out list, nameof(rewardScroll_)).Inside()).Inside(bottom: Cards - uBattleResult_RewardSlot.Size.Y);
        CardRow.Design(list.scrollRect!);
        return Panel(Heading(Texts.Rewards).Center(), Place(strip).Height(Cards)).Tight().As(out whole, nameof(rewards_));
    }

    /// <summary>
    /// Shows the strip with the given number of cards, or hides it whole when there are none. The
    /// list is set up at the first call that has something to show and reused afterwards. Setup
    /// receives fill only then, so a caller that shows other rewards later must pass a method that
    /// looks up its current data, as OnCallback_ScrollItemSetup does with rewardIndices_.
    /// </summary>
    internal static void ShowRewards(
        SceneObject whole,
        InfiniteScroll<uBattleResult_RewardSlot> list,
        int count,
        Action<int, uBattleResult_RewardSlot> fill
    )
    {
        whole.SetActive(count > 0);
        // Returns before the setup, so an empty run creates no card.
        if (count == 0) return;
        if (!list.IsReady)
        {
            var model = uBattleResult_RewardSlot.Create(list.scrollGrid!.Transform, true)!;
            // The model serves as the pattern for the list's cards and is not a reward itself, so
            // it is switched off.
            model.SceneObject.SetActive(false);
            list.Setup(model, fill.Invoke);
        }
        // The last argument is how many whole cards fit side by side: a width of 500 with cells of
        // 120 gives 4.
        CardRow.Fit(list.scrollRect!, list.scrollGrid!, count, (int)(list.scrollRect!.Rect.Width / list.scrollGrid!.CellSize.X));
        list.SetScrollSize(count, false);
        list.Refresh();
    }

    public void OnCallback_ScrollItemSetup(int index, uBattleResult_RewardSlot item)
    {
        // An index past the end leaves the card untouched instead of throwing.
        if (index < rewardIndices_.Count) rewardIndices_[index].Fill(item);
    }

    private void ShowPlayer()
    {
        var (user, run) = (User.instance, ContinuousBattle.instance);
        userNameLevel_.text = ResultTexts.Format(ResultTexts.LevelText, user.Level);
        // A needed amount below 1 means there is no next level to count towards: the text becomes
        // ResultTexts.Top and the gauge is full. Otherwise 250 of 1000 is written as both numbers,
        // with fill for the gauge.
        ContentHelper.CalCulateUserLevelProgress(user.Level, user.Exp, out long within, out long needed, out float fill);
        (userExp_.text, expGauge_.Value) =
            needed < 1 ? (ResultTexts.Top, 1) : ($"{Utill.GetNumericString(within)} / {Utill.GetNumericString(needed)}", fill);
        // Levels since the run began; the badge is hidden when there are none.
        ShowLevels(user.Level - run.StartUserLevel);
        knightageExp_.text = Utill.GetNumericString(run.GetRewardsUserExp());
        heroesExp_.text = Utill.GetNumericString(run.GetRewardsHeroExp());
    }

    private void ShowBattles()
    {
        // What was spent depends on the content. Weekly and Maze count the wins alone, against the
        // entries or moves that are left. Everything else multiplies the stage's energy price by
        // the battles: at a price of 6, with 3 wins, 1 loss and the current battle, that is 6 * 5
        // = 30.
        var (run, content) = (ContinuousBattle.instance, Dungeon.instance.BattleDungeonType);
        battleCount_.text = ResultTexts.Format(Texts.WonAndLost, run.Win, run.Lose);
        (int used, int left) = content switch
        {
            DungeonType.Weekly => (run.Win, User.instance.GetRemainCountOfWeeklyDungeon()),
            DungeonType.Maze => (run.Win, Qel.Logics.Maze.instance.MoveCount),
            // The battle that is going on was paid for too.
            _ => (DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).NeedEnergy * (run.Win + run.Lose + 1), User.instance.Energy),
        };
        (useEnergy_.text, currentEnergy_.text) = (Utill.GetNumericString(used), Utill.GetNumericString(left));
        // The bolt stands for energy, which Weekly and Maze don't count here.
        useEnergyIcon_.SetActive(content is not (DungeonType.Weekly or DungeonType.Maze));
        currentEnergyIcon_.SetActive(useEnergyIcon_.ActiveSelf);
        // Other contents keep the word that Look gave the label.
        if (content == DungeonType.Maze) useEnergyText_.SetSystemString(MazeMovesText);
    }

    private void ShowHeroes(List<long> places)
    {
        // All slots are hidden first, since Init of a slot switches on just those that get a hero.
        // Places with an id of 0 or less are empty and skipped, so the heroes close up: 7, 0, 9
        // fills the first two slots and leaves three hidden.
        partyList_.ForEach(static slot => slot.SceneObject.SetActive(false));
        foreach (var (slot, id) in partyList_.Zip(places.Where(static id => id > 0))) slot.Init(id);
        Looks.ShowPlace(
            field_,
            DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).DungeonResources,
            Looks.Undimmed,
            PictureKinds.LandmarkOverCards
        );
    }

    private void ShowLevels(int gained) => uContinuousBattleHeroSlot.ShowLevelsGained(levelPlace_, levelUpView_, gained);
}
