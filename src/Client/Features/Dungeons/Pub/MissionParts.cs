/*
 * Builds the pieces that the pub's screens share to show a mission: its head, the cards of its
 * pay, and its texts. Each of the two components makes its elements in Look and only fills or
 * switches them in Show, so Show needs a finished Look and may be called again for another
 * mission. MissionTexts keeps no state and turns table rows and heroes into strings.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Name, stars and grade of a mission.</summary>
public class MissionHead : Component, ILook
{
    /// <summary>
    /// This many stars are made once and Show merely switches them, so a higher Evolve still lights
    /// six.
    /// </summary>
    private const int MostStars = 6;

    private static readonly Color ink = Color.Hex("8A3A1E");

    [Ui] private QelText textTitle_, textGrade_;
    [Ui] private SceneObject[] imgRank_;

    Box ILook.Look() => Column(
        Value(out textTitle_).KeepSize().Tint(Theme.Gold),
        Row([Label(out textGrade_), .. Several(out imgRank_, MostStars, static (out star, _) => Picture("star", 20).As(out star))])
            .Tight()).Tight();

    /// <summary>
    /// Without isOnPaper the title keeps the colour it has at that moment; only the grade is
    /// coloured on each call.
    /// </summary>
    public void Show(PubTable row, string? title = null, bool isOnPaper = false)
    {
        textTitle_.text = title ?? row.Name.zorMissionString();
        textGrade_.text = PubMission.GetGradeStringCode(row.Grade).zorSystemString();
        var grade = PubMission.GetGradeColor(row.Grade);
        // OnPaper squares and halves each channel, so 0.8 becomes 0.32.
        textGrade_.Color = textGrade_.originalColor_ = isOnPaper ? OnPaper(grade) : grade;
        if (isOnPaper) textTitle_.Color = textTitle_.originalColor_ = ink;
        // Places count from 0, so an Evolve of 3 lights places 0, 1 and 2.
        foreach (var (place, star) in imgRank_.Index()) star.SetActive(place < row.Evolve);
    }

    /// <summary>The grades' colours were chosen for dark ground.</summary>
    private static Color OnPaper(Color light) => new(light.R * light.R / 2, light.G * light.G / 2, light.B * light.B / 2);
}

/// <summary>The cards of what a mission pays. On a reward that depends on luck lies its chance.</summary>
public class MissionRewards : Component, ILook
{
    public const float Size = 62;

    [Ui] private Transform[] listRewardsPos_;
    [Ui] private QelText[] chances_;
    [Ui] private SceneObject[] places_, plates_;

    /// <summary>
    /// Stays empty until the first Show, which makes one card for each place; later calls fill the
    /// same cards again.
    /// </summary>
    private readonly List<uBattleEntry_RewardSlot> listRewards_ = [];

    public IEnumerable<Transform> Places => listRewardsPos_;

    Box ILook.Look()
    {
        // The arrays must exist before the row is built, because the lambda below writes its
        // elements into them by index.
        const int Most = PubMission.MaxRewardsCount;
        (listRewardsPos_, chances_, plates_) = (new Transform[Most], new QelText[Most], new SceneObject[Most]);
        return Row(Several(out places_, Most, (out place, i) => Place(
                Card(out listRewardsPos_[i], Size).At(Alignment.LowerCenter, 0, 0, Size, Size),
                Place(Note(out chances_[i], "chance").KeepSize().Center().Tint(Theme.Gold).Inside())
                    .On("tooltip").As(out plates_[i]).At(Alignment.UpperRight, -2, -2, 40, 22))
            .Width(Size).Height(Size).As(out place)))
            .Tight()
            .Center()
            .Hug();
    }

    /// <summary>
    /// Rewards beyond the last place are not shown. The sequence is walked anew for each place, so
    /// it has to give the same result each time.
    /// </summary>
    public void Show(IEnumerable<(int Item, int Count, float Chance)> rewards)
    {
        if (listRewards_.Count == 0) listRewards_.AddRange(listRewardsPos_.Select(EntryCard.Make<uBattleEntry_RewardSlot>));
        foreach (var (place, card) in listRewards_.Index())
        {
            // Past the end this is (0, 0, 0), and item 0 hides the whole place along with its card
            // and plate.
            var (item, count, chance) = rewards.ElementAtOrDefault(place);
            places_[place].SetActive(item > 0);
            listRewardsPos_[place].SceneObject.SetActive(item > 0);
            card.Init(item, count);
            // A chance of 0.25 reads "25%"; from 1 upwards the reward is certain, so the text is
            // empty and its plate hidden.
            chances_[place].text = chance < 1 ? $"{chance * 100:0}%" : "";
            plates_[place].SetActive(chance < 1);
        }
    }
}

internal static class MissionTexts
{
    private const int StarsText = 1963, RankText = 1964, PowerText = 1977, NoneText = 1007;

    public static string Exp(PubTable row) => ResultTexts.Exp(row.RewardEXP);

    /// <summary>
    /// ConditionValue means something else for each condition: stars, a battle type, a rank or a
    /// power. A condition without a case here gets the text for none.
    /// </summary>
    public static string Requirement(PubTable row) => row.eCondition switch
    {
        Condition.Evolve => string.Format(StarsText.zorSystemString(), row.ConditionValue),
        Condition.BattleType => HeroHelper.GetHeroTypeName((BattleType)row.ConditionValue),
        Condition.Rank => string.Format(RankText.zorSystemString(), HeroHelper.GetRankText(row.ConditionValue)),
        Condition.Power => string.Format(PowerText.zorSystemString(), Utill.GetNumericString(row.ConditionValue)),
        _ => NoneText.zorSystemString(),
    };

    /// <summary>How far a hero has come within his level.</summary>
    public static (float Share, string Text) LevelOf(Qel.Objects.Hero hero)
    {
        HeroHelper.GetExpInfo(hero.Evolve, hero.Level, hero.Exp, out long current, out long need);
        // Testing for the maximum first also keeps a need of 0 out of the division when current is
        // 0. With 30 of 120 the share is 0.25.
        return current >= need
            ? (1, Texts.Max.zorSystemString())
            : ((float)current / need, $"{Utill.GetNumericString(current)}/{Utill.GetNumericString(need)}");
    }
}
