/*
 * Shows how much damage a party dealt to a hero dungeon's boss and which coins it brought.
 * OnCreateUI prepares the boss icon, and Init, which needs it, loads damage and rewards into the
 * value fields, shows the boss and resets the display. With damage to show, processDamage counts
 * the score up and drains the life bar before ShowOutcome adds time, percentage and coins; without
 * any, ShowOutcome runs at once. Init ends by waiting for a repeated battle or opening the reward
 * popup.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>How much of the boss's life the party took, and the coins for it.</summary>
[Template("uis/kor/battle/battleresult_herodungeon"), Window(eUIType.battle_Result_HeroDungeon)]
public partial class uBattleResult_HeroDungeon : ClosingWindow, ILook
{
    private const int DamageText = 3184, CoinsText = 3185, EntriesText = 1128, BuyText = 1370;
    /// <summary>
    /// valueAniLength_ is the length of the count-up in seconds, measured with QelTime.DeltaTime.
    /// </summary>
    private const float valueAniLength_ = 1, ScoreSize = 76, SheetWidth = 660, PrizeHeight = 146;

    [Ui] private Transform transMonsterIcon_;
    [Ui] private QelText textDungeonDiff_, textDungeonTitle_, textElapsedTime_, textDamage_, textMonsterHp_, textScore_;
    [Ui] private QelText textBtnPurchase_, bossName_;
    [Ui] private Image field_;
    [Ui] private ItemRow coins_;
    [Ui] private ToggleBG beaten_;
    [Ui] private UIProgressbar progressMonsterHp_;
    [Ui] private SceneObject objectBtnRetry_, objectBtnPurchase_;

    /// <summary>
    /// Holds null until OnCreateUI has run, so ShowBoss must not be called earlier.
    /// </summary>
    private uBattleEntry_MonsterSlot bossIcon_ = null!;
    /// <summary>
    /// Set by Init and read by the methods that show boss, life and outcome. The rate is a
    /// percentage, where 100 or more means beaten.
    /// </summary>
    private int valueDamage_, valueDamageRate_, valueGainCoin_;

    // The left stays free for the boss.
    Box ILook.Look()
    {
        field_ = PartyField.Lay();
        return uBattleResult.Whole(Column(
            Row(
                    Space(),
                    Column(
                            Space(),
                            Row(Either(out beaten_, ResultHeading.Won("title"), ResultHeading.Plain("title")).Width(ResultHeading.Width))
                                .Center()
                                .Height(ResultHeading.Height),
                            Board()
                        )
                        .Width(SheetWidth)
                )
                .Grow(),
            Row(Button(OnStatistics).WithIcon("list").Neutral(), Space(), Button(OnClose).Neutral().Width(170),
                Button(OnRetry).Main().As(out objectBtnRetry_).Width(210),
                Button(OnPurchase, out textBtnPurchase_).As(out objectBtnPurchase_).Width(210).Hidden()).Height(56)));
    }

    private Box Board() => Column(
        Row(Column(Note(out textDungeonDiff_), Heading(out textDungeonTitle_)).Flush().Left().Grow(),
            Row(Picture("hourglass", 26), Label(out textElapsedTime_)).On("pill").Padded().Hug()),
        Panel(Row(
            Card(out transMonsterIcon_, 104),
            Column(
                    Row(Value(out bossName_).Grow(), Label(out textDamage_).Right()),
                    Note("healthLeft"),
                    Gauge(out progressMonsterHp_).Height(36).Over(Value(out textMonsterHp_).Center().Edged().Width(120))
                )
                .Tight()
                .Grow()).Loose()),
        Row(
            Panel(Label("score").Tint(Theme.Muted).Center(), Title(out textScore_).Sized(ScoreSize).Center().Edged())
                .Flush()
                .Center()
                .Grow()
                .Height(PrizeHeight),
            Panel(Note(CoinsText).Center(), Rewards(out coins_, 96)).Tight().Center().Width(190).Height(PrizeHeight)
        )).On("window").Padded(20).As(out PopIn _);

    public override IEnumerator OnCreateUI(object? param)
    {
        // The monster slot is added as a component to the small card's own object, so that
        // ShowBoss can fill the card through it.
        bossIcon_ = uItemCard.CreateUI(transMonsterIcon_, uItemCard.Size.Small)!.SceneObject.AddComponent<uBattleEntry_MonsterSlot>();
        progressMonsterHp_.SetProgressColor(Color.Hex("F2566B"));
        yield return null;
    }

    public override void OnHideUI()
    {
        // Ends the count-up and the waiting for a repeated battle, both started by Init.
        StopAllTasks();
        base.OnHideUI();
    }

    /// <summary>
    /// The order matters: damage is fetched before ShowBoss and ShowWhetherBeaten, which judge by
    /// the rate, and the coins before ShowOutcome displays them.
    /// </summary>
    public void Init()
    {
        QelDebug.Log("<color=aqua>uBattleResult_HeroDungeon</color>.Init()");
        int index = Dungeon.instance.BattleDungeonIndex;
        // For an unknown index it logs and returns, leaving the controls as they are and opening
        // no reward popup.
        if (DungeonTable.table_.FindData(index) is not { } dungeon)
        {
            QelDebug.LogError($"DungeonTable is null! [ dungeonIndex : {index} ]");
            return;
        }
        textBtnPurchase_.text = $"{EntriesText.zorSystemString()} {BuyText.zorSystemString()}";
        objectBtnRetry_.SetActive(true);
        objectBtnPurchase_.SetActive(false);
        Qel.Logics.Battle.instance.ClearRewards();
        // Saved rewards may be missing; an empty set then stands in, so that the coins and the
        // popup still have something to read.
        var rewards = BattleRewardsSave.instance.Rewards ?? new();
        BattleObjectEventManager.instance!.GetHeroDungeonDamage(out valueDamageRate_, out valueDamage_);
        ShowBoss(dungeon);
        ShowWhetherBeaten();
        valueGainCoin_ = rewards.HeroCoin;
        // Time, damage and coins stay blank until ShowOutcome, so nothing from an earlier display
        // is visible during the count-up.
        textScore_.text = textElapsedTime_.text = textDamage_.text = "";
        coins_.ShowRewards();
        (progressMonsterHp_.Value, textMonsterHp_.text) = (1, ResultTexts.Format(Texts.Percent, 100));
        // Without damage there is nothing to count: the score is written directly, and the bar
        // keeps the full life set above.
        if (valueDamage_ > 0) StartTask(processDamage());
        else
        {
            textScore_.text = Utill.GetNumericString(valueDamage_);
            ShowOutcome("{0} :  {1:F0}%");
        }

        // While battles repeat, the waiting for the next one replaces the reward popup, which
        // would otherwise stand in its way.
        if (uBattleEnd.IsRepeating)
            StartTask(ContinuousBattle.instance.CoContinuousBattle(uBattleEnd.RepeatWait));
        else UIManager.OpenUI(eUIType.battle_ResultRewardPopup, ResultRewardInfo.Of(rewards, [], null));
    }

    public void OnStatistics() => uBattleStatistic_Mono.OpenForParty();

    public void OnRetry() => CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, true);

    public void OnPurchase() => uPopupCommon.OpenEntryRestriction();

    public override void OnClose() => uBattleEnd.OnGotoLobbyScene(false);

    private void ShowBoss(DungeonTable dungeon)
    {
        var level = BattleHelper.GetBattleLevelTable(dungeon);
        bossIcon_.InitSimple(
            level.MonIdx1,
            BattleHelper.GetMonsterEvolve(level, level.MonIdx1),
            BattleHelper.GetMonsterLevel(level, level.MonIdx1)
        );
        // The boss stands in his land, or sits there beaten.
        int skin = UnitTable.GetData(level.MonIdx1).Skin;
        bossName_.text = UnitSkinTable.GetData(skin).Name.zorLevelString();
        // Picks the background: the beaten picture from a rate of 100, the poster below it. Both
        // are looked up by the dungeon's place and the boss's skin.
        bool isBeaten = valueDamageRate_ >= 100;
        string place = dungeon.DungeonResources;
        PartyField.Show(field_, isBeaten ? PictureKinds.BeatenParty.At(place, skin) : PictureKinds.Poster.At(place, skin), isGrey: false);
        // The grade is lowered by one for the lookup: grade 1 asks for difficulty 0.
        textDungeonDiff_.text = $"[{Dungeon.GetDifficultyString(dungeon.DungeonGrade - 1, false)}]";
        textDungeonTitle_.SetLevelString(dungeon.DungeonName);
    }

    /// <summary>Only a boss with no life left is celebrated.</summary>
    private void ShowWhetherBeaten() => beaten_.OnToggle(valueDamageRate_ >= 100);

    /// <summary>
    /// Raises score and life loss evenly over the animation's length, one step a frame, then shows
    /// the outcome.
    /// </summary>
    private IEnumerator processDamage()
    {
        for (float left = valueAniLength_; left > 0;)
        {
            yield return null;
            // Stopping at 0 makes the last share exactly 1, so the count ends on the true damage
            // however long the last frame took.
            left = MathF.Max(0, left - QelTime.DeltaTime);
            float share = 1 - left / valueAniLength_;
            // At left = 0.25 the share is 0.75, and 1000 damage reads 750. The double keeps large
            // numbers exact, since a float can't hold every whole number above 16,777,216.
            textScore_.text = Utill.GetNumericString((int)((double)share * valueDamage_));
            ShowLifeLeft(share);
        }
        ShowOutcome("{0} : {1:F0}%");
    }

    /// <summary>
    /// The share scales how much of the damage the bar has lost so far: at a rate of 40, share 0.5
    /// puts it at 0.8 and share 1 at 0.6.
    /// </summary>
    private void ShowLifeLeft(float share) =>
        (progressMonsterHp_.Value, textMonsterHp_.text) = (1 - share * valueDamageRate_ / 100, $"{100 - valueDamageRate_}%");

    /// <summary>
    /// The format takes the damage label as {0} and the rate as {1}; F0 writes the rate without
    /// decimals, so 37 becomes 37%.
    /// </summary>
    private void ShowOutcome(string damageFormat)
    {
        textElapsedTime_.text = ResultTexts.ClearTime(ResultTexts.ClearSeconds);
        textDamage_.text = string.Format(damageFormat, DamageText.zorSystemString(), valueDamageRate_);
        coins_.ShowRewards((ItemHelper.GetResourceIndex(eResrouceType.HeroCoin), valueGainCoin_));
    }
}
