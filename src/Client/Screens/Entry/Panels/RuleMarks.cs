using Host;
using Qel.Shared;
using static Kit;

/// <summary>A line with a mark for each thing that a stage asks of the party. Those that it keeps are in colour and have a tick.</summary>
public class RuleMarks : Component, ILook
{
    public const int BrokenText = 1160002;

    private const int Most = 10;

    [Ui] private Image[] marks_;
    [Ui] private SceneObject[] chips_, ticks_;
    [Ui] private QelText[] numbers_;

    public readonly record struct Rule(Sprite? Picture, bool IsKept, string Name, string? Number = null);

    Box ILook.Look()
    {
        (marks_, ticks_, numbers_) = (new Image[Most], new SceneObject[Most], new QelText[Most]);
        return Row(
                Several(
                    out chips_,
                    Most,
                    (out chip, i) =>
                        Row(Picture(out marks_[i], "shield", 26, "mark"), Value(out numbers_[i], "number").Hidden())
                            .On("pill")
                            .Pad(7, 4)
                            .Gap(3)
                            .Hug()
                            .Over(Picture("check", 18).As(out ticks_[i], "tick"), Alignment.LowerRight, inset: -5)
                            .As(out chip)
                            .Hidden()
                )
            )
            .Left()
            .Gap(5);
    }

    public static IEnumerable<Rule> Classes(List<BattleType> asked, List<Qel.Objects.Hero> party) =>
        asked.Zip(
            EntryRules.Match(asked, party.Select(static hero => hero.UnitTable)),
            static (type, isThere) => new Rule(CommonSprites.GetCardBattleType(type), isThere, Qel.Helpers.HeroHelper.GetHeroTypeName(type))
        );

    public void Show(List<Rule> rules)
    {
        foreach (var (place, mark) in marks_.Index())
        {
            chips_[place].SetActive(place < rules.Count);
            if (place >= rules.Count) continue;
            (mark.Sprite, mark.Grey) = (rules[place].Picture, rules[place].IsKept ? 0 : 1);
            if (numbers_[place].ShowIf(rules[place].Number is not null)) numbers_[place].text = rules[place].Number!;
            ticks_[place].SetActive(rules[place].IsKept);
        }
    }
}
